type Switch = { isEnabled?: boolean };

/** Features and limits of the user's division. Empty if the request failed. */
export type HubDivisionConfig = {
  /** Division code, for example "KEL". */
  name?: string;
  helpUrls?: { liveChat?: string; helpHalvix?: string; helpMT4?: string; MT5LearnMoreURL?: string };
  customerService?: { phones?: string[]; faxes?: string[] };
  clientCodeFromSalesforce?: boolean;
  newMobileAppName?: boolean;
  mt5?: Switch & {
    subaccountLimit?: number | null;
    mt5Currencies?: { live?: string[]; demo?: string[] };
    /** Minimum `MT5_FEATURE_VERSION` that an app needs to offer MT5 accounts. */
    mt5HalvixEligibleVersion?: number | null;
    hedging?: Switch;
  };
  marl?: { subaccountLimit?: number | null };
  leverage?: Switch & {
    divisionTradingGroups?: Record<string, { leverage: number; priority: number; marginRatesUrl?: string }>;
  };
  hedging?: Switch & { divisionTradingGroups?: string[] };
  hedgingWarningBanner?: boolean;
  spreadBetting?: { allowedCountryCodes?: string[] };
  /** Funding pages available in the portal. The others are on the separate funding site. */
  fundingHubIntegrated?: {
    depositsEnabled?: boolean;
    withdrawalsEnabled?: boolean;
    transfersEnabled?: boolean;
    cardProfilesEnabled?: boolean;
  };
  shareCFDs?: Switch;
  newStatementLayoutEnabled?: boolean;
  transactionHistory?: {
    requestsInBatch?: number;
    showGslo?: boolean;
    showFundingRate?: boolean;
    showConversionFactor?: boolean;
    showConversionFee?: boolean;
  };
};
