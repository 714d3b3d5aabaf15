import {
  type FundingTradingAccount,
  getAccountByInitialId,
  isCryptoAccount,
  TradingAccountDiscriminator,
} from '../../core/accounts/FundingTradingAccount';
import { type FundingMessage, message } from '../../translations';

/** What an account is chosen for. */
export const AccountChecksType = {
  Deposit: 'deposit',
  Withdrawal: 'withdrawal',
  TransferSource: 'transferSource',
  TransferDestination: 'transferDestination',
} as const;
export type AccountChecksType = (typeof AccountChecksType)[keyof typeof AccountChecksType];

/** Without a value it isn't known yet. */
export type CryptoRolloutFlags = {
  isCryptoDepositEnabled?: boolean;
  isCryptoWithdrawalEnabled?: boolean;
  isCryptoTransferEnabled?: boolean;
};

/** Stands for the reason while it isn't known whether an account can be used. */
export const pendingReason = message('common.pleaseWait');

/** Says why an account can't be used, or nothing. */
type Check = (account: FundingTradingAccount, flags: CryptoRolloutFlags) => FundingMessage | false | undefined;

const createCryptoCheck =
  (flag: keyof CryptoRolloutFlags, text: FundingMessage): Check =>
  (account, flags) =>
    isCryptoAccount(account) && !flags[flag] && (flags[flag] === undefined ? pendingReason : text);

const checkLocked: Check = ({ locked: isLocked, is_mt5_paxos_disabled: isDisabled }) =>
  (isLocked || isDisabled) && message('accountSelector.lockedAccount');

const parseAmount = (text: string | undefined) => Number(text || 0);

/** Money that was credited ahead of an ACH deposit stays until that has settled. */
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

/** Why an account can't be used; the first reason counts. */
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

type Opened = {
  accounts: readonly FundingTradingAccount[];
  selected: FundingTradingAccount | null;
  /** As the host has named it. */
  initialId?: string | null;
};

/** Why the app can't use the account that the flow was opened for. `general` stands for a reason that isn't known. */
export function getAccountUnavailableReason(
  { accounts, selected, initialId }: Opened,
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

/** The account that a deposit begins with: the chosen one, else the one that was named, else the first that can take it. */
export function getSelectedAccount(
  accounts: readonly FundingTradingAccount[] | null | undefined,
  selected: FundingTradingAccount | null | undefined,
  flags: CryptoRolloutFlags,
  initialId?: number | string | null,
): FundingTradingAccount | null {
  if (selected) return selected;
  const getDisabledReason = (account: FundingTradingAccount) => getAccountDisabledMessage(account, 'deposit', flags);
  const initialAccount = getAccountByInitialId(accounts, initialId);
  // No other takes its place before it is known whether it can be used.
  if (initialAccount && getDisabledReason(initialAccount) === pendingReason) return null;
  const eligible = accounts?.filter((account) => !getDisabledReason(account));
  return getAccountByInitialId(eligible, initialId) ?? eligible?.[0] ?? null;
}

/** What instructions call the account. */
export const getSelectedAccountType = ({ discriminator }: Pick<FundingTradingAccount, 'discriminator'>) =>
  discriminator === TradingAccountDiscriminator.TORVEK_ONE ? 'One' : 'marl';
