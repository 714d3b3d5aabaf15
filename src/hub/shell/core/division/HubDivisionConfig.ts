type Switch = { isEnabled?: boolean };

/** What the customer's division offers. Every part may be missing: after a failed load all are. */
export type HubDivisionConfig = {
  /** The division's code, such as "KEL". */
  name?: string;
  helpUrls?: { liveChat?: string; helpHalvix?: string; helpMT4?: string; MT5LearnMoreURL?: string };
  customerService?: { phones?: string[]; faxes?: string[] };
  /** The support desk's own client gives the support code. */
  clientCodeFromSalesforce?: boolean;
  newMobileAppName?: boolean;
  mt5?: Switch & {
    subaccountLimit?: number | null;
    mt5Currencies?: { live?: string[]; demo?: string[] };
    /** The least version of the host that may offer such accounts. */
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
  /** Which funding pages are the portal's own. */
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
