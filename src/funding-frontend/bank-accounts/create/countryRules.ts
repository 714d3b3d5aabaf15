import { CurrencyCode } from '~/design-system/funding';
import { FundingDivision } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingMessage } from '../../translations';
import { containsOnlyDigits, containsOnlyDigitsAndLetters, isValidCanadianBranchCode } from '../records/validators';
import { createBankAccountMessages as texts } from './createBankAccountMessages';

export const BankIdentifierType = { ABA: 'aba', SWIFT: 'swift', SORT_CODE: 'sort_code' } as const;
export type BankIdentifierType = (typeof BankIdentifierType)[keyof typeof BankIdentifierType];

export const AccountIdentifierType = { ACCOUNT_NUMBER: 'account_number', CLABE: 'clabe', IBAN: 'iban' } as const;
export type AccountIdentifierType = (typeof AccountIdentifierType)[keyof typeof AccountIdentifierType];

export type FieldRule = {
  label: FundingMessage;
  tooltip?: FundingMessage;
  validationMessage: FundingMessage;
  isValid: (text: string) => boolean;
  required?: boolean;
};

export type BankIdentifierOption = {
  identifier: BankIdentifierType;
  /** Currency of all accounts added with this identifier type. If omitted, the user selects it. */
  currency?: CurrencyCode;
  config: { label: FundingMessage };
};
export type BankIdentifiersConfig = { tooltip?: FundingMessage; identifiers: readonly BankIdentifierOption[] };
export type AccountIdentifierConfig = {
  identifier: AccountIdentifierType;
  config: Pick<FieldRule, 'label' | 'tooltip'>;
} & Pick<FieldRule, 'validationMessage' | 'isValid'>;
export type BranchCodeConfig = FieldRule & { createBranchCode?: (branchCode: string) => string };
export type BranchCodePrefixConfig = FieldRule & {
  isApplicable: (cc2?: string, divisionId?: number) => boolean;
  createBranchCode: (prefix: string, branchCode: string) => string;
};
export type AccountIdentifierPrefixConfig = FieldRule & {
  isApplicable: (currency?: string | null, divisionId?: number) => boolean;
  createIdentifier: (prefix: string, accountIdentifier: string) => string;
};

/** Currencies for new bank accounts, in display order. */
export const supportedCreateBankAccountCurrencies: readonly CurrencyCode[] = [
  CurrencyCode.AUD,
  CurrencyCode.CAD,
  CurrencyCode.CHF,
  CurrencyCode.EUR,
  CurrencyCode.GBP,
  CurrencyCode.HKD,
  CurrencyCode.JPY,
  CurrencyCode.SGD,
  CurrencyCode.USD,
];

const { ABA, SWIFT, SORT_CODE } = BankIdentifierType;
const { ACCOUNT_NUMBER, CLABE, IBAN } = AccountIdentifierType;

const swiftOption: BankIdentifierOption = { identifier: SWIFT, config: { label: texts.swiftIdentifier } };
const swiftOnlyConfig: BankIdentifiersConfig = { identifiers: [swiftOption] };

const bankIdentifiers: Partial<Record<string, BankIdentifiersConfig>> = {
  US: {
    tooltip: texts.abaSwiftChooseBankIdentifierToolTip,
    identifiers: [{ identifier: ABA, currency: CurrencyCode.USD, config: { label: texts.abaIdentifier } }, swiftOption],
  },
  GB: {
    identifiers: [
      { identifier: SORT_CODE, currency: CurrencyCode.GBP, config: { label: texts.sortCode } },
      swiftOption,
    ],
  },
};

export const getBankIdentifiers = (cc2?: string) => bankIdentifiers[cc2 ?? ''] ?? swiftOnlyConfig;

const ibanCountries = new Set(
  (
    'AL AN AT BA BE BG BH CH CR CY CZ DE DK EE ES FI FO FR GB GE GI GL GR HR HU IE IL IS IT KW KZ LB LI LT LU LV MC ' +
    'ME MK MR MT MU NL NO PL PT RO RS SA SE SI SK SM TN TR'
  ).split(' '),
);

const alphanumericRule = {
  validationMessage: texts.onlyDigitsOrLettersAllowed,
  isValid: containsOnlyDigitsAndLetters,
};

const accountIdentifierLabels: Record<AccountIdentifierType, AccountIdentifierConfig['config']> = {
  account_number: { label: commonMessages.accountNumber },
  iban: { label: texts.ibanNumber, tooltip: texts.ibanNumberTooltip },
  clabe: { label: texts.clabe },
};

function getAccountIdentifierType(cc2: string, type: BankIdentifierType) {
  if (type !== SWIFT) return ACCOUNT_NUMBER;
  if (cc2 === 'MX') return CLABE;
  return ibanCountries.has(cc2) ? IBAN : ACCOUNT_NUMBER;
}

export function getAccountIdentifier(cc2: string, type: BankIdentifierType): AccountIdentifierConfig {
  const identifier = getAccountIdentifierType(cc2, type);
  return { identifier, config: accountIdentifierLabels[identifier], ...alphanumericRule };
}

const padWithZeros = (code: string, length: number) => code.padStart(length, '0');

const branchCodeConfigs: Partial<Record<string, BranchCodeConfig>> = {
  AT: { label: texts.bankleitzahlCode, ...alphanumericRule },
  CA: {
    label: texts.bankBranchNumber,
    tooltip: texts.bankBranchNumberTooltip,
    validationMessage: texts.invalidBranchNumber,
    isValid: isValidCanadianBranchCode,
    required: true,
    createBranchCode: (branchCode) => padWithZeros(branchCode, 5),
  },
  CH: { label: texts.bcnummer, ...alphanumericRule },
  DE: { label: texts.bankleitzahlCode, ...alphanumericRule },
  IN: { label: texts.ifscCode, ...alphanumericRule, required: true },
  IT: { label: texts.abiNumber, ...alphanumericRule },
  SE: { label: texts.clearingnummer, ...alphanumericRule },
};

/** Returns null if the country's banks have no branch codes. */
export const getBranchCode = (cc2: string) => branchCodeConfigs[cc2] ?? null;

const canadianInstitutionNumberConfig: BranchCodePrefixConfig = {
  isApplicable: (cc2, divisionId) => cc2 === 'CA' && divisionId === FundingDivision.KCAN,
  label: texts.institutionNumber,
  validationMessage: texts.invalidInstitutionNumber,
  isValid: (prefix) => prefix.length <= 3 && containsOnlyDigits(prefix),
  required: true,
  createBranchCode: (prefix, branchCode) => `${padWithZeros(prefix, 3)} ${padWithZeros(branchCode, 5)}`,
};

export const getBranchCodePrefix = (cc2?: string, divisionId?: number) =>
  canadianInstitutionNumberConfig.isApplicable(cc2, divisionId) ? canadianInstitutionNumberConfig : null;

const australianBsbConfig: AccountIdentifierPrefixConfig = {
  isApplicable: (currency, divisionId) => currency === CurrencyCode.AUD && divisionId === FundingDivision.KAU,
  label: texts.bsbCode,
  tooltip: texts.bsbCodeDescription,
  validationMessage: texts.validation6DigitsNumberCode,
  isValid: (prefix) => prefix.length === 6 && containsOnlyDigits(prefix),
  required: true,
  createIdentifier: (prefix, accountIdentifier) => `${prefix}-${accountIdentifier}`,
};

export const getAccountIdentifierPrefix = (cc2?: string, currency?: string | null, divisionId?: number) =>
  cc2 === 'AU' && australianBsbConfig.isApplicable(currency, divisionId) ? australianBsbConfig : null;
