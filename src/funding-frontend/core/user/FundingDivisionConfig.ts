export const wireCurrencies = ['AUD', 'CAD', 'CHF', 'EUR', 'GBP', 'HKD', 'JPY', 'SGD', 'USD'] as const;
export type WireCurrency = (typeof wireCurrencies)[number];

/** Where a bank transfer of one currency goes to. */
export type WireInstructions = {
  beneficiaryBank?: string;
  beneficiary?: string;
  swiftBic?: string;
  achRoutingNumber?: string;
  abaOrRoutingNumber?: string;
  sortCode?: string;
  accountNumber?: string;
  iban?: string;
  intermediaryBankSwift?: string;
  bankSwiftNote?: string;
  branchCode?: string;
  bankCode?: string;
  bankTransitNumber?: string;
  bankInstitutionNumber?: string;
  bsbCode?: string;
  /** A second way to pay in the same currency. */
  alternateInfo?: WireInstructions;
};

/** What the user's division offers and demands. */
export type FundingDivisionConfig = {
  /** Exactly false where the division may not use these screens. */
  isEnabled?: boolean;
  oneStepDepositFlow?: boolean;
  newDepositMethodsEndpoint?: boolean;
  withdrawalWarningDisplayed?: boolean;
  helpUrls?: { helpAndSupport?: string; withdrawalHelp?: string };
  bankAccounts?: {
    isPlaidEnabled?: boolean;
    isMfaEnabled?: boolean;
    createBankAccount?: { redirectToWeb?: { android?: boolean; ios?: boolean } };
  };
  paymentMethods?: {
    ach?: {
      isInstantAchEnabled?: boolean;
      /** A number once loaded; the back end may send text. */
      instantAchCreditAllowance?: number | string;
      advance_credit?: { account_types_allowed?: string[] };
    };
    paypal?: { isHalvixModeEnabled?: boolean };
    creditCard?: {
      isCardProfilesEnabled?: boolean;
      spreedlyHalvixVersion?: number;
      advancedDataCollectorEnabled?: boolean;
      sendUserDetailsToBraintree?: boolean;
      cardholderNameRequired?: boolean;
    };
    wire?: { [currency in WireCurrency]?: WireInstructions } & {
      bpay?: { salesTeamEmail?: string; salesTeamNumber?: string };
      /** For each currency the countries whose banks count as domestic. */
      domesticData?: { isEnabled?: boolean } & { [currency in WireCurrency]?: string[] };
    };
    check?: {
      bankAccount?: string;
      /** Where cheques are mailed to, line by line. */
      beneficiary?: string | string[];
    };
    dbsFast?: {
      participatingBanks?: string[];
      accountNumber?: string;
      bankCode?: string;
      beneficiary?: string;
      beneficiaryBank?: string;
      branchCode?: string;
      dbsBank?: string;
      swiftBic?: string;
    };
    paynow?: { partyName?: string; uniqueEntityNumber?: string };
  };
};
