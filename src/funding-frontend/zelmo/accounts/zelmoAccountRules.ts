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

/** The fullest account comes first, one without a readable balance last. */
export const sortAccountsByBalance = (accounts: readonly ZelmoAccount[]) =>
  accounts
    .map((account) => ({ account, balance: parseBalance(account) }))
    .sort(({ balance: a }, { balance: b }) => (a && b ? b.cmp(a) : Number(a === undefined) - Number(b === undefined)))
    .map(({ account }) => account);

/** Says why an account can't be used, in our words or in those of the back end. */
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

/** Why an account can't be used; the first reason counts. */
export function getAccountDisabledMessage(account: ZelmoAccount, checksType: AccountChecksType) {
  for (const check of checks[checksType]) {
    const reason = check(account);
    if (reason) return reason;
  }
  return null;
}

/** The account that a flow was opened for: hosts name it by its login, addresses by its name. */
export const findAccountByLoginOrName = (
  accounts: readonly ZelmoAccount[] | undefined,
  name: number | string | null | undefined,
) => accounts?.find(({ login, account_name }) => [String(login), account_name].includes(String(name)));

/** Closed accounts show, but for those of the product that closes for good. */
export const isShownForDeposit = ({ platform, status }: ZelmoAccount) =>
  platform !== AccountProductType.Direct || status === 'OPENED';

export const canTransferFromAccount = ({ permissions }: ZelmoAccount) => !!permissions?.transfer_allowed_to;
export const isOpen = ({ status }: ZelmoAccount) => status === 'OPENED';

/** The account that a flow was opened for, if money can leave it. */
export function findSourceAccount(
  accounts: readonly ZelmoAccount[] | undefined,
  name: number | string | null | undefined,
  checksType: 'transferSource' | 'withdrawal',
) {
  const source = findAccountByLoginOrName(accounts, name);
  return source && !getAccountDisabledMessage(source, checksType) ? source : undefined;
}

/** Whether the account holds the amount. */
export const hasSufficientFunds = (account: ZelmoAccount | undefined, amount: number | undefined) =>
  !!account && !!amount && amount > 0 && !!parseBalance(account)?.gte(amount);
