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

/** Sorts accounts by balance, highest first. Accounts without a valid balance come last. */
export const sortAccountsByBalance = (accounts: readonly ZelmoAccount[]) =>
  accounts
    .map((account) => ({ account, balance: parseBalance(account) }))
    .sort(({ balance: a }, { balance: b }) => (a && b ? b.cmp(a) : Number(a === undefined) - Number(b === undefined)))
    .map(({ account }) => account);

/** Returns the reason why an account can't be used, either as an app message or as a string from the back end. */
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

/** Hosts identify accounts by login, and URLs by name. */
export const findAccountByLoginOrName = (
  accounts: readonly ZelmoAccount[] | undefined,
  name: number | string | null | undefined,
) => accounts?.find(({ login, account_name }) => [String(login), account_name].includes(String(name)));

/** Whether to show an account for deposits. Closed accounts are also shown, except for the Direct product. */
export const isShownForDeposit = ({ platform, status }: ZelmoAccount) =>
  platform !== AccountProductType.Direct || status === 'OPENED';

export const canTransferFromAccount = ({ permissions }: ZelmoAccount) => !!permissions?.transfer_allowed_to;
export const isOpen = ({ status }: ZelmoAccount) => status === 'OPENED';

/** Returns the source account, or undefined if no money can be withdrawn or transferred from it. */
export function findSourceAccount(
  accounts: readonly ZelmoAccount[] | undefined,
  name: number | string | null | undefined,
  checksType: 'transferSource' | 'withdrawal',
) {
  const source = findAccountByLoginOrName(accounts, name);
  return source && !getAccountDisabledMessage(source, checksType) ? source : undefined;
}

export const hasSufficientFunds = (account: ZelmoAccount | undefined, amount: number | undefined) =>
  !!account && !!amount && amount > 0 && !!parseBalance(account)?.gte(amount);
