import { type HubAccounts, type HubTradingAccount } from '../../shell/core/accounts/HubAccounts';
import { HubAccountType, toLeverage } from '../../shell/core/accounts/accountDetails';
import { hubMessages } from '../../translations';

// Product names, which aren't translated.
const { primaryTorvekOne, torvekOne } = hubMessages.accounts.table.columns;

/** Account data for reports. Fields that don't apply to the account type are undefined. Invalid amounts are NaN. */
export type AccountCardProps = {
  /** Starts with the platform, followed by features such as hedging. */
  types: readonly HubAccountType[];
  /** Account ID, not `accountNumber`. */
  number: string;
  name: string;
  currency: string;
  /** `accountNumber` for trading accounts, otherwise the position in the list. */
  index: number;
  createdTime: string;
  balance?: number;
  locked?: boolean;
  hedgingEnabled?: boolean;
  /** For example, 30 for 30:1. */
  leverage?: number;
  nav?: number;
  marginUsed?: number;
  marginAvailable?: number;
  marginPercentage?: number;
  profitAndLoss?: number;
  divisionTradingGroupID?: number;
} & Partial<Record<'equity' | 'floating' | 'margin' | 'marginFree' | 'marginLevel', number>> &
  Partial<Record<'cryptoBalance' | 'freeEquity' | 'reservedAmount', number>>;

const parseAmount = (text: string | null | undefined) => Number(text ?? NaN);

/** Launch date of MT5 accounts, used if an account's creation time is missing. */
const FIRST_MT5_ACCOUNTS_DATE = '2023-08-15T00:00:00.000Z';

/** Returns the platform and features of a trading account. */
export function determineAccountType({ properties, hedgingEnabled }: HubTradingAccount): HubAccountType[] {
  const has = (name: string) => !!properties?.some(({ accountPropertyName }) => accountPropertyName === name);
  const { MARL, MT4, HEDGING, SPREAD_BETTING } = HubAccountType;
  return [
    MARL,
    ...(has(MT4) ? [MT4] : []),
    ...(hedgingEnabled ? [HEDGING] : []),
    ...(has(SPREAD_BETTING) ? [SPREAD_BETTING] : []),
  ];
}

/** Returns the used margin as a percentage of the total margin. */
export const calculateMarginPercentage = (marginUsed: number, marginAvailable: number) =>
  (marginUsed / (marginUsed + marginAvailable)) * 100 || 0;

export const mapAccountsToCardProps = ({ marl = [] }: HubAccounts = {}): AccountCardProps[] =>
  marl.map((account) => {
    const [marginUsed, marginAvailable] = [parseAmount(account.marginUsed), parseAmount(account.marginAvailable)];
    return {
      types: determineAccountType(account),
      number: account.accountID,
      name: account.alias ?? '',
      currency: account.currency,
      index: Number(account.accountNumber),
      createdTime: account.createdTime,
      balance: parseAmount(account.balance),
      locked: account.locked,
      hedgingEnabled: account.hedgingEnabled,
      leverage: Number(toLeverage(account.marginRate)),
      nav: parseAmount(account.NAV),
      marginUsed,
      marginAvailable,
      marginPercentage: calculateMarginPercentage(marginUsed, marginAvailable),
      profitAndLoss: parseAmount(account.unrealizedPL),
      divisionTradingGroupID: account.divisionTradingGroupID,
    };
  });

/** Converts the MT5 accounts. The account with the lowest number is the primary one. */
export function mapMT5AccountsToCardProps({ mt5 = [] }: HubAccounts = {}): AccountCardProps[] {
  const lowest = Math.min(...mt5.map(({ accountID }) => Number(accountID)));
  const primary = mt5.findLast(({ accountID }) => Number(accountID) === lowest);
  return mt5.map((account, index) => ({
    types: [HubAccountType.TORVEK_ONE, ...(account.hedgingEnabled ? [HubAccountType.HEDGING] : [])],
    number: account.accountID,
    name: account.accountID === primary?.accountID ? primaryTorvekOne.defaultMessage : torvekOne.defaultMessage,
    currency: account.currency,
    index,
    createdTime: account.createdTime || FIRST_MT5_ACCOUNTS_DATE,
    balance: parseAmount(account.balance),
    locked: account.locked,
    hedgingEnabled: account.hedgingEnabled,
    equity: parseAmount(account.equity),
    floating: parseAmount(account.floating),
    margin: parseAmount(account.margin),
    marginFree: parseAmount(account.marginFree),
    marginLevel: parseAmount(account.marginLevel),
  }));
}

export const mapCryptoAccountsToCardProps = ({ crypto = [] }: HubAccounts, name: string): AccountCardProps[] =>
  crypto.map((account, index) => ({
    types: [HubAccountType.CRYPTO],
    number: account.accountID,
    name,
    currency: account.currency,
    index,
    createdTime: '',
    balance: parseAmount(account.balance),
    locked: account.locked,
    nav: parseAmount(account.NAV),
    cryptoBalance: parseAmount(account.cryptoValue),
    freeEquity: parseAmount(account.freeEquity),
    reservedAmount: parseAmount(account.reservedAmount),
  }));

const mapLegacyAccountsToCardProps = ({ legacy = [] }: HubAccounts): AccountCardProps[] =>
  legacy.map(({ account_id, name, currency }, index) => ({
    types: [HubAccountType.LEGACY],
    number: String(account_id),
    name,
    currency,
    index,
    createdTime: '',
  }));

export const accountMappersByKind = {
  mt5: mapMT5AccountsToCardProps,
  marl: mapAccountsToCardProps,
  legacy: mapLegacyAccountsToCardProps,
};
export type ReportAccountKind = keyof typeof accountMappersByKind;
