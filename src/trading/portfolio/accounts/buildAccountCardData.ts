/*
 * Flattens an account and its live summary into the fields that a card displays. Fields shared by
 * the account types are filled directly, and a function looked up by type adds the amounts
 * specific to it. `getAccountDetails` then reads the result by field name, so a field left
 * undefined here ends up as a dash on the card.
 */
import { type TradingAccountType } from '~/app-shell/trading-config';
import { type AccountSummary } from '../../data/account/AccountSummary';
import { type SelectedUserAccount } from '../../data/account/UserAccount';
import { AccountTypeName, getAccountSubTypes, TradingEngines } from './accountTypes';

/** Content of an account card. Amounts are undefined until they have been loaded. */
export type AccountCardAccount = {
  name: string;
  accountNumber: string;
  accountType?: TradingAccountType;
  accountTypeName: string;
  accountSubTypes?: string[];
  tradingEngineName?: string;
  currency: string;
  balance?: number;
  netAssetValue?: number;
  credit?: number;
  marginUsed?: number;
  marginAvailable?: number;
  /**
   * Holds the margin level for KEL, KGM and ZELMO but the closeout percentage for MARL, so values
   * of different types can't be compared.
   */
  marginPercent?: number;
  marginAlert?: boolean;
  leverage?: number;
  cryptoBalance?: number;
};

const CLOSEOUT_RISK_PERCENT = 80;

type GetAccountAmounts = (summary: AccountSummary) => Partial<AccountCardAccount>;

/**
 * Without used margin, the level is set to 0 whatever the summary says: 0 used with a level of 500
 * gives 0, while 100 used with 153.456 gives 153.456.
 */
const getAmountsWithCredit: GetAccountAmounts = ({ bonus, margin = {} }) => ({
  credit: bonus,
  marginUsed: margin.marginUsed,
  marginAvailable: margin.marginAvailable,
  marginPercent: (margin.marginUsed ?? 0) > 0 ? margin.marginLevel : 0,
});

const amountsByAccountType: Partial<Record<TradingAccountType, GetAccountAmounts>> = {
  KEL: getAmountsWithCredit,
  KGM: getAmountsWithCredit,
  ZELMO: getAmountsWithCredit,
  // A missing closeout percentage counts as 0 for the alert but stays undefined in
  // `marginPercent`.
  MARL: ({ margin = {} }) => ({
    marginUsed: margin.marginUsed,
    marginAvailable: margin.marginAvailable,
    marginPercent: margin.marginCloseoutPercent,
    marginAlert: (margin.marginCloseoutPercent ?? 0) >= CLOSEOUT_RISK_PERCENT,
    leverage: margin.marginLeverage,
  }),
  CRYPTO: ({ netAssetsValue }) => ({ cryptoBalance: netAssetsValue }),
};

/** Combines an account and its live values into the content of its card. */
export function buildAccountCardData(account: Partial<SelectedUserAccount> & AccountSummary): AccountCardAccount {
  const { id = '', displayName = '', type } = account;
  const isCrypto = type === 'CRYPTO';
  // The type's own amounts are spread last, so they would win over a shared field of the same
  // name. PT, KJ and a missing type have no function, and spreading undefined adds nothing.
  return {
    name: isCrypto ? 'SPOT CRYPTO' : displayName,
    accountNumber: isCrypto ? displayName : id,
    accountType: type,
    accountTypeName: type && type !== 'KJ' ? AccountTypeName[type] : '',
    accountSubTypes: getAccountSubTypes(account),
    tradingEngineName: type === 'KGM' ? TradingEngines.MT5 : undefined,
    currency: account.currency ?? '',
    balance: account.balance,
    netAssetValue: account.netAccountValue,
    ...(type && amountsByAccountType[type]?.(account)),
  };
}
