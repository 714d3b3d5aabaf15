type Switch = { isEnabled?: boolean };

/** What the user's division offers. Any field may be missing, and all are missing after a failed request. */
export type HubDivisionConfig = {
  /** Code of the division, such as "KEL". */
  name?: string;
  helpUrls?: { liveChat?: string; helpHalvix?: string; helpMT4?: string; MT5LearnMoreURL?: string };
  customerService?: { phones?: string[]; faxes?: string[] };
  /** Whether the support code comes from Salesforce. */
  clientCodeFromSalesforce?: boolean;
  newMobileAppName?: boolean;
  mt5?: Switch & {
    subaccountLimit?: number | null;
    mt5Currencies?: { live?: string[]; demo?: string[] };
    /** Minimum version of the MT5 features that an app must support to offer these accounts. */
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
  /** Funding pages that are integrated into the portal. */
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
