import {
  type FundingTradingAccount,
  getAccountByInitialId,
  isCryptoAccount,
  TradingAccountDiscriminator,
} from '../../core/accounts/FundingTradingAccount';
import { type FundingMessage, message } from '../../translations';

/** Intended use of the selected account. */
export const AccountChecksType = {
  Deposit: 'deposit',
  Withdrawal: 'withdrawal',
  TransferSource: 'transferSource',
  TransferDestination: 'transferDestination',
} as const;
export type AccountChecksType = (typeof AccountChecksType)[keyof typeof AccountChecksType];

/** Crypto features that are enabled for the user. Each flag is undefined until the rollouts have loaded. */
export type CryptoRolloutFlags = {
  isCryptoDepositEnabled?: boolean;
  isCryptoWithdrawalEnabled?: boolean;
  isCryptoTransferEnabled?: boolean;
};

/** Shown instead of a reason until it is known whether the account can be used. */
export const pendingReason = message('common.pleaseWait');

/** Returns the reason why an account can't be used, or a falsy value if this check finds none. */
type Check = (account: FundingTradingAccount, flags: CryptoRolloutFlags) => FundingMessage | false | undefined;

const createCryptoCheck =
  (flag: keyof CryptoRolloutFlags, text: FundingMessage): Check =>
  (account, flags) =>
    isCryptoAccount(account) && !flags[flag] && (flags[flag] === undefined ? pendingReason : text);

const checkLocked: Check = ({ locked: isLocked, is_mt5_paxos_disabled: isDisabled }) =>
  (isLocked || isDisabled) && message('accountSelector.lockedAccount');

const parseAmount = (text: string | undefined) => Number(text || 0);

/** Money advanced for an ACH deposit is locked until the deposit has settled. */
const checkPendingAdvance: Check = ({ ach_advances_pending: advance, balance }) =>
  parseAmount(advance) !== 0 &&
  parseAmount(balance) <= parseAmount(advance) &&
  message('accountSelector.pendingAdvanceACH');

const checkEmptyBalance: Check = ({ balance }) =>
  parseAmount(balance) <= 0 && message('accountSelector.insufficientFunds');

const checks: Readonly<Record<AccountChecksType, readonly Check[]>> = {
  deposit: [
    createCryptoCheck('isCryptoDepositEnabled', message('accountSelector.cryptoDepositsDisabled')),
    checkLocked,
  ],
  transferDestination: [
    createCryptoCheck('isCryptoTransferEnabled', message('accountSelector.cryptoTransfersDisabled')),
    checkLocked,
  ],
  withdrawal: [
    createCryptoCheck('isCryptoWithdrawalEnabled', message('accountSelector.comingSoon')),
    checkLocked,
    checkPendingAdvance,
    checkEmptyBalance,
  ],
  transferSource: [checkLocked, checkPendingAdvance, checkEmptyBalance],
};

/** Returns the first reason why an account can't be used, or null. */
export function getAccountDisabledMessage(
  account: FundingTradingAccount,
  checksType: AccountChecksType,
  flags: CryptoRolloutFlags,
): FundingMessage | null {
  for (const check of checks[checksType] ?? []) {
    const reason = check(account, flags);
    if (reason) return reason;
  }
  return null;
}

type AccountSelection = {
  accounts: readonly FundingTradingAccount[];
  selected: FundingTradingAccount | null;
  /** Account ID provided by the host. */
  initialId?: string | null;
};

/**
 * Returns the reason why the flow's initial account can't be used, or `general` if there is no specific reason. Returns
 * undefined if the account can be used.
 */
export function getAccountUnavailableReason(
  { accounts, selected, initialId }: AccountSelection,
  checksType: AccountChecksType,
  flags: CryptoRolloutFlags,
  general: FundingMessage,
): FundingMessage | undefined {
  const matchesInitialId = ({ display_account_id: number, account_identifier: id }: FundingTradingAccount) =>
    number === initialId || String(id) === initialId;
  if (selected && (!initialId || matchesInitialId(selected))) return undefined;
  const initialAccount = getAccountByInitialId(accounts, initialId);
  const reasons = (initialAccount ? [initialAccount] : accounts).map((account) =>
    getAccountDisabledMessage(account, checksType, flags),
  );
  if (reasons.includes(pendingReason)) return pendingReason;
  return (initialAccount && reasons[0]) ?? general;
}

/**
 * Returns the account for a new deposit. Prefers the selected account, then the initial one, then the first one that
 * can receive a deposit.
 */
export function getSelectedAccount(
  accounts: readonly FundingTradingAccount[] | null | undefined,
  selected: FundingTradingAccount | null | undefined,
  flags: CryptoRolloutFlags,
  initialId?: number | string | null,
): FundingTradingAccount | null {
  if (selected) return selected;
  const getDisabledReason = (account: FundingTradingAccount) => getAccountDisabledMessage(account, 'deposit', flags);
  const initialAccount = getAccountByInitialId(accounts, initialId);
  // Don't fall back to another account until it is known whether this one can be used.
  if (initialAccount && getDisabledReason(initialAccount) === pendingReason) return null;
  const eligible = accounts?.filter((account) => !getDisabledReason(account));
  return getAccountByInitialId(eligible, initialId) ?? eligible?.[0] ?? null;
}

/** Returns the name that payment instructions use for the account type. */
export const getSelectedAccountType = ({ discriminator }: Pick<FundingTradingAccount, 'discriminator'>) =>
  discriminator === TradingAccountDiscriminator.TORVEK_ONE ? 'One' : 'marl';
