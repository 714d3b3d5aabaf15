import Big from 'big.js';
import { type AccountChecksType } from '../../payment-methods/accounts/accountChecks';
import { type FundingMessage, message } from '../../translations';
import { AccountProductType, type ZelmoAccount, type ZelmoAccountLists } from './zelmoAccount';

export const mergeAccountLists = ({ connect = [], stocks = [], direct = [] }: Partial<ZelmoAccountLists>) => [
  ...connect,
  ...stocks,
  ...direct,
];

function parseBalance({ balance }: ZelmoAccount) {
  try {
    return new Big(balance ?? '');
  } catch {
    return undefined;
  }
}

/** Sorts the accounts by balance, highest first. Accounts without a readable balance come last. */
export const sortAccountsByBalance = (accounts: readonly ZelmoAccount[]) =>
  accounts
    .map((account) => ({ account, balance: parseBalance(account) }))
    .sort(({ balance: a }, { balance: b }) => (a && b ? b.cmp(a) : Number(a === undefined) - Number(b === undefined)))
    .map(({ account }) => account);

/** Returns why an account can't be used, either as a message of this app or as a text from the back end. */
type Check = (account: ZelmoAccount) => FundingMessage | string | false | null | undefined;

const checkDirectProduct: Check = ({ platform }) =>
  platform === AccountProductType.Direct && message('zelmo.accounts.noDeposits');
const checkWithdrawalBlockage: Check = ({ permissions }) => permissions?.withdrawal_blockage_reason;
const checkBalance: Check = (account) =>
  (!account.balance || parseBalance(account)?.lte(0)) && message('accountSelector.insufficientFunds');

const checks: Readonly<Record<AccountChecksType, readonly Check[]>> = {
  deposit: [checkDirectProduct],
  withdrawal: [checkWithdrawalBlockage, checkBalance],
  transferSource: [checkBalance],
  transferDestination: [],
};

/** Returns the first reason why an account can't be used, or null. */
export function getAccountDisabledMessage(account: ZelmoAccount, checksType: AccountChecksType) {
  for (const check of checks[checksType]) {
    const reason = check(account);
    if (reason) return reason;
  }
  return null;
}

/** Returns the account that a flow was opened for. Hosts identify it by its login, and URLs by its name. */
export const findAccountByLoginOrName = (
  accounts: readonly ZelmoAccount[] | undefined,
  name: number | string | null | undefined,
) => accounts?.find(({ login, account_name }) => [String(login), account_name].includes(String(name)));

/**
 * Returns whether to show an account for a deposit. Closed accounts are shown, too, except those of the Direct product.
 */
export const isShownForDeposit = ({ platform, status }: ZelmoAccount) =>
  platform !== AccountProductType.Direct || status === 'OPENED';

export const canTransferFromAccount = ({ permissions }: ZelmoAccount) => !!permissions?.transfer_allowed_to;
export const isOpen = ({ status }: ZelmoAccount) => status === 'OPENED';

/** Returns the account that a flow was opened for, or undefined if no money can leave it. */
export function findSourceAccount(
  accounts: readonly ZelmoAccount[] | undefined,
  name: number | string | null | undefined,
  checksType: 'transferSource' | 'withdrawal',
) {
  const source = findAccountByLoginOrName(accounts, name);
  return source && !getAccountDisabledMessage(source, checksType) ? source : undefined;
}

/** Returns whether the account's balance covers the amount. */
export const hasSufficientFunds = (account: ZelmoAccount | undefined, amount: number | undefined) =>
  !!account && !!amount && amount > 0 && !!parseBalance(account)?.gte(amount);
