/** An account of the trading engine. Amounts are numeric texts. */
export type HubTradingAccount = {
  accountID: string;
  accountNumber?: number;
  alias?: string;
  accountType?: string;
  userID?: number;
  currency: string;
  createdTime: string;
  NAV?: string;
  balance?: string;
  unrealizedPL?: string;
  marginUsed?: string;
  marginAvailable?: string;
  marginRate?: string;
  locked?: boolean;
  hedgingEnabled?: boolean;
  divisionTradingGroupID?: number;
  mt4ServerID?: number;
  mt4AccountID?: number;
  /** Tell MT4 and spread-betting accounts apart. */
  properties?: { accountPropertyName: string }[];
};

export type HubMt5Account = {
  accountID: string;
  currency: string;
  createdTime?: string;
  equity?: string;
  balance?: string;
  floating?: string;
  margin?: string;
  marginFree?: string;
  marginLevel?: string;
  locked?: boolean;
  hedgingEnabled?: boolean;
};

export type HubCryptoAccount = {
  accountID: string;
  currency: string;
  NAV?: string;
  balance?: string;
  cryptoValue?: string;
  freeEquity?: string;
  reservedAmount?: string;
  locked?: boolean;
};

export type HubAccounts = {
  marl?: HubTradingAccount[];
  mt5?: HubMt5Account[];
  crypto?: HubCryptoAccount[];
  /** Accounts of the older platform, for the back office. */
  legacy?: { account_id: string; name: string; currency: string }[];
};
