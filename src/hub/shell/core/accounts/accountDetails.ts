/*
 * Turns account records from three sources into one shape, AccountDetailsData, and tells which
 * kind of account an ID belongs to. Each mapper chooses the account types and passes the amounts
 * through toNumber. The torvekOne and crypto groups are filled by their own mapper and stay absent
 * from the results of the others. The functions share no mutable state and don't change their
 * arguments.
 */
import { type HubAccounts, type HubCryptoAccount, type HubMt5Account, type HubTradingAccount } from './HubAccounts';

export const HubAccountType = {
  MARL: 'marl',
  TORVEK_ONE: 'TORVEK ONE',
  MT4: 'MT4',
  HEDGING: 'HEDGING',
  SPREAD_BETTING: 'SPREAD_BETTING',
  LEGACY: 'LEGACY',
  CRYPTO: 'CRYPTO',
} as const;
export type HubAccountType = (typeof HubAccountType)[keyof typeof HubAccountType];

/** Details for any type of account, with numeric amounts. */
export type AccountDetailsData = {
  userId?: number;
  marlAccountNumber: string;
  name?: string;
  /** Account types as spelled by the back end. Hedging comes last. */
  types: string[];
  nav?: number;
  unrealisedProfitLoss?: number;
  marginUsed?: number;
  marginAvailable?: number;
  leverage?: string;
  balance?: number;
  currency: string;
  /**
   * An empty string if a trading account has no MT4 server or its server ID is 0.
   */
  mt4Server?: string;
  mt4AccountId?: number;
  locked?: boolean;
  torvekOne?: Record<'equity' | 'margin' | 'marginFree' | 'marginLevel' | 'floating', number | undefined>;
  crypto?: Record<'cryptoValue' | 'freeEquity' | 'reservedAmount', number | undefined>;
};

/**
 * Keeps a missing amount apart from a real zero: null gives undefined, but '0' gives 0.
 * Number(null) alone would turn a missing amount into 0.
 */
const toNumber = (amount: string | null | undefined) => (amount == null ? undefined : Number(amount));

/** Converts a margin rate to leverage, for example 0.03 to "33". */
export const toLeverage = (marginRate: string | number | undefined) => {
  // A missing rate gives NaN and a rate of 0 gives Infinity. The finite check turns both into
  // undefined.
  const leverage = Math.round(1 / Number(marginRate));
  return Number.isFinite(leverage) ? String(leverage) : undefined;
};

/**
 * Hedging is decided by the hedgingEnabled flag, so it is taken out of the names that properties
 * may match. Otherwise an account with both would list it twice.
 */
const { HEDGING, ...typesWithoutHedging } = HubAccountType;
const knownAccountTypes: readonly string[] = Object.values(typesWithoutHedging);

/**
 * Matches names in any case but returns them as received. Property names are compared in upper
 * case and accountType in lower case, so 'marl' can match through accountType but not through a
 * property. Properties 'mt4' and 'V20' with accountType 'MARL' give ['mt4', 'MARL'].
 */
const getAccountTypes = ({ properties, accountType, hedgingEnabled }: HubTradingAccount) => [
  ...(properties ?? [])
    .map((property) => property.accountPropertyName)
    .filter((name) => knownAccountTypes.includes(name.toUpperCase())),
  ...(accountType && knownAccountTypes.includes(accountType.toLowerCase()) ? [accountType] : []),
  ...(hedgingEnabled ? [HEDGING] : []),
];

export const mapAccountToAccountDetailsData = (account: HubTradingAccount): AccountDetailsData => ({
  userId: account.userID,
  marlAccountNumber: account.accountID,
  name: account.alias,
  types: getAccountTypes(account),
  nav: toNumber(account.NAV),
  unrealisedProfitLoss: toNumber(account.unrealizedPL),
  marginUsed: toNumber(account.marginUsed),
  marginAvailable: toNumber(account.marginAvailable),
  leverage: toLeverage(account.marginRate),
  balance: toNumber(account.balance),
  currency: account.currency,
  mt4Server: account.mt4ServerID ? String(account.mt4ServerID) : '',
  mt4AccountId: account.mt4AccountID,
  locked: account.locked,
});

export const mapCryptoAccountToAccountDetailsData = (account: HubCryptoAccount): AccountDetailsData => ({
  marlAccountNumber: account.accountID,
  types: [HubAccountType.CRYPTO],
  nav: toNumber(account.NAV),
  balance: toNumber(account.balance),
  currency: account.currency,
  locked: account.locked,
  crypto: {
    cryptoValue: toNumber(account.cryptoValue),
    freeEquity: toNumber(account.freeEquity),
    reservedAmount: toNumber(account.reservedAmount),
  },
});

/**
 * Leaves the general nav, margin and leverage fields unset, because the MT5 figures go into the
 * torvekOne group.
 */
export const mapTorvekOneAccountToAccountDetailsData = (account: HubMt5Account): AccountDetailsData => ({
  marlAccountNumber: account.accountID,
  types: account.hedgingEnabled ? [HubAccountType.TORVEK_ONE, HEDGING] : [HubAccountType.TORVEK_ONE],
  balance: toNumber(account.balance),
  currency: account.currency,
  locked: account.locked,
  torvekOne: {
    equity: toNumber(account.equity),
    margin: toNumber(account.margin),
    marginFree: toNumber(account.marginFree),
    marginLevel: toNumber(account.marginLevel),
    floating: toNumber(account.floating),
  },
});

/** Returns the kind of account. IDs that aren't in the MT5 or crypto list count as "marl". */
export const getAccountKind = ({ mt5, crypto }: HubAccounts, id: string) => {
  // The MT5 list is searched first, so it wins if an ID is in both lists. A missing list counts as
  // having no match.
  if (mt5?.some(({ accountID }) => accountID === id)) return 'mt5';
  return crypto?.some(({ accountID }) => accountID === id) ? 'crypto' : 'marl';
};
