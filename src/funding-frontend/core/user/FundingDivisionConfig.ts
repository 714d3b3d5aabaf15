export const wireCurrencies = ['AUD', 'CAD', 'CHF', 'EUR', 'GBP', 'HKD', 'JPY', 'SGD', 'USD'] as const;
export type WireCurrency = (typeof wireCurrencies)[number];

/** Bank details for transfers in one currency. */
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
  /** Alternative bank details for the same currency. */
  alternateInfo?: WireInstructions;
};

export type FundingDivisionConfig = {
  /** The division's funding screens are disabled only if this is `false`, not if it is missing. */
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
      /**
       * The back end may send a string. `normaliseDivisionConfig` converts it to a number if instant ACH is enabled.
       */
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
      /** Country codes of the banks that count as domestic, by currency. */
      domesticData?: { isEnabled?: boolean } & { [currency in WireCurrency]?: string[] };
    };
    check?: {
      bankAccount?: string;
      /** Postal address for cheques. A list contains one line per entry. */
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
