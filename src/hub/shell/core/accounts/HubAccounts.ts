/** Decimal string. Null if there is no value. */
type Amount = string | null;

export type HubTradingAccount = {
  accountID: string;
  accountNumber?: number;
  alias?: string;
  accountType?: string;
  userID?: number;
  currency: string;
  createdTime: string;
  NAV?: Amount;
  balance?: Amount;
  unrealizedPL?: Amount;
  marginUsed?: Amount;
  marginAvailable?: Amount;
  marginRate?: string;
  locked?: boolean;
  hedgingEnabled?: boolean;
  divisionTradingGroupID?: number;
  mt4ServerID?: number;
  mt4AccountID?: number;
  /** Identifies MT4 and spread betting accounts. */
  properties?: { accountPropertyName: string }[] | null;
};

export type HubMt5Account = {
  accountID: string;
  currency: string;
  createdTime?: string;
  equity?: Amount;
  balance?: Amount;
  floating?: Amount;
  margin?: Amount;
  marginFree?: Amount;
  marginLevel?: Amount;
  locked?: boolean;
  hedgingEnabled?: boolean;
};

export type HubCryptoAccount = {
  accountID: string;
  currency: string;
  NAV?: Amount;
  balance?: Amount;
  cryptoValue?: Amount;
  freeEquity?: Amount;
  reservedAmount?: Amount;
  locked?: boolean;
};

export type HubAccounts = {
  marl?: HubTradingAccount[];
  mt5?: HubMt5Account[];
  crypto?: HubCryptoAccount[];
  /** Accounts on the legacy platform. Used only in the back office. */
  legacy?: { account_id: string; name: string; currency: string }[];
};
