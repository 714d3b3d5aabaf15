import { checkIsWithdrawalMethodBankTransferType } from '../../bank-accounts/records/bankAccountRules';
import {
  type FundingTradingAccount,
  getAccountByInitialId,
  isCryptoAccount,
} from '../../core/accounts/FundingTradingAccount';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { type FundingDivisionConfig } from '../../core/user/FundingDivisionConfig';
import {
  type CryptoRolloutFlags,
  getAccountDisabledMessage,
  pendingReason,
} from '../../payment-methods/accounts/accountChecks';
import { getAllowedPaymentMethods } from '../../payment-methods/methods/allowedMethods';
import { type AllPaymentMethods, type TransferMethodConfig } from '../../payment-methods/methods/TransferMethodConfig';
import { withdrawalMethods } from '../methods/withdrawalMethods';
import { type WithdrawalDetails } from '../state/withdrawalDetails';

export const checkIsAccountValid = (
  account: FundingTradingAccount | null | undefined,
  rolloutFlags: CryptoRolloutFlags,
) =>
  !!account &&
  Number.parseFloat(account.balance) > 0 &&
  !account.locked &&
  !getAccountDisabledMessage(account, 'withdrawal', rolloutFlags);

/**
 * Returns the account to preselect. Prefers the account in the URL, then the one specified by the host, then the first
 * usable one.
 */
export function getSelectedTradingAccount(
  accounts: readonly FundingTradingAccount[] | null,
  rolloutFlags: CryptoRolloutFlags,
  routeAccountId?: string,
  initialAccountId?: number | string | null,
): FundingTradingAccount | null {
  const findRequested = (candidates: readonly FundingTradingAccount[]) =>
    candidates.find(({ display_account_id: number }) => number === routeAccountId) ??
    getAccountByInitialId(candidates, initialAccountId);
  const requested = findRequested(accounts ?? []);
  // Don't fall back to another account until it is known whether the requested one can be used.
  if (requested && getAccountDisabledMessage(requested, 'withdrawal', rolloutFlags) === pendingReason) return null;
  const valid = accounts?.filter((account) => checkIsAccountValid(account, rolloutFlags)) ?? [];
  return findRequested(valid) ?? valid[0] ?? null;
}

type Config = FundingDivisionConfig | null | undefined;

const getDomesticWireData = (config: Config) => {
  const data = config?.paymentMethods?.wire?.domesticData;
  return data?.isEnabled ? data : undefined;
};

/** Replaces the method "wire" with a domestic and an international one if the division distinguishes them. */
function splitWireMethod({ wire, ...others }: AllPaymentMethods, config: Config): AllPaymentMethods {
  if (!wire || !getDomesticWireData(config)) return { ...others, ...(wire && { wire }) };
  return { ...others, domestic_bank_transfer: wire, international_bank_transfer: wire };
}

/** Returns the methods that are available for the account, in the order of `list`. */
export function getOfferedWithdrawalMethods(
  all: AllPaymentMethods | null,
  list: readonly TransferMethodConfig[],
  account: FundingTradingAccount | null,
  config: Config,
): TransferMethodConfig[] {
  if (!all || !account) return [];
  const domestic = getDomesticWireData(config);
  const isExcluded: Partial<Record<TransferMethod, boolean>> = {
    braintree: isCryptoAccount(account),
    domestic_bank_transfer: !!domestic && !(account.currency in domestic),
  };
  return getAllowedPaymentMethods(splitWireMethod(all, config), list, account.currency).filter(
    ({ method }) => method in withdrawalMethods && !isExcluded[method],
  );
}

/**
 * Whether the user can continue from the first step. For most bank transfers, they can also choose to add a new bank
 * account in the next step.
 */
export function checkIsContinueButtonEnabled(details: WithdrawalDetails) {
  const { selectedAccount, selectedAccountConfirmed, selectedPaymentMethod, selectedBankAccount } = details;
  if (!selectedAccountConfirmed) return !!selectedAccount;
  if (!selectedAccount || !selectedPaymentMethod) return false;
  const { method } = selectedPaymentMethod;
  if (!checkIsWithdrawalMethodBankTransferType(method)) return true;
  return !!selectedBankAccount && (method !== TransferMethod.DBSFast || selectedBankAccount.account_id !== 0);
}
