import { type CurrencyCode } from '~/design-system/funding';
import { type Bank, type Country } from '../records/bankAccount';
import { type BankIdentifierType, getBankIdentifiers } from './countryRules';

export const BankIdentifierStatus = {
  REGISTERED: 'registered',
  /** The format is valid, but the identifier isn't in the registry, so the user has to enter the bank's details. */
  UNREGISTERED: 'unregistered',
  INVALID: 'invalid',
} as const;
export type BankIdentifierStatus = (typeof BankIdentifierStatus)[keyof typeof BankIdentifierStatus];

export const BankAccountType = { CHECKING: 'checking', SAVINGS: 'savings' } as const;
export type BankAccountType = (typeof BankAccountType)[keyof typeof BankAccountType];

type ValidatedIdentifier = {
  /** Identifier entered by the user. Null until it has been checked, which happens when the field loses focus. */
  identifier: string | null;
  status: BankIdentifierStatus | null;
  validationMessage: string | null;
};
export type BankIdentifierEntry = Partial<ValidatedIdentifier> & {
  /** Details of the bank, either from the registry or entered by the user. */
  bank?: Bank;
};

export type BankAccountFormState = {
  country: Country;
  nameOnAccount: string | null;
  bankIdentifierType: BankIdentifierType | null;
  /** Stored per identifier type, so that switching between types doesn't discard the input. */
  bankIdentifiers: { identifiers: { [type in BankIdentifierType]?: BankIdentifierEntry } } | null;
  branchCodePrefix: string | null;
  branchCode: string | null;
  accountType: BankAccountType | null;
  accountIdentifier: string | null;
  accountIdentifierPrefix: string | null;
  /** Error message for an account number that the back end has rejected. */
  accountIdentifierValidationMessage: string | null;
  currency: CurrencyCode | null;
};

export const AccountAction = {
  SUBMIT_NAME_ON_ACCOUNT: 'SUBMIT_NAME_ON_ACCOUNT',
  SUBMIT_BANK_IDENTIFIER_TYPE: 'SUBMIT_BANK_IDENTIFIER_TYPE',
  SUBMIT_BANK_IDENTIFIER: 'SUBMIT_BANK_IDENTIFIER',
  SUBMIT_BRANCH_CODE_PREFIX: 'SUBMIT_BRANCH_CODE_PREFIX',
  SUBMIT_BRANCH_CODE: 'SUBMIT_BRANCH_CODE',
  SUBMIT_ACCOUNT_TYPE: 'SUBMIT_ACCOUNT_TYPE',
  SUBMIT_ACCOUNT_IDENTIFIER: 'SUBMIT_ACCOUNT_IDENTIFIER',
  SUBMIT_ACCOUNT_IDENTIFIER_PREFIX: 'SUBMIT_ACCOUNT_IDENTIFIER_PREFIX',
  SUBMIT_ACCOUNT_IDENTIFIER_VALIDATION_MESSAGE: 'SUBMIT_ACCOUNT_IDENTIFIER_VALIDATION_MESSAGE',
  SUBMIT_BANK: 'SUBMIT_BANK',
  SUBMIT_CURRENCY: 'SUBMIT_CURRENCY',
} as const;

/** Actions that only set a field to their payload. */
const fieldsByActionType = {
  SUBMIT_NAME_ON_ACCOUNT: 'nameOnAccount',
  SUBMIT_BRANCH_CODE_PREFIX: 'branchCodePrefix',
  SUBMIT_BRANCH_CODE: 'branchCode',
  SUBMIT_ACCOUNT_TYPE: 'accountType',
  SUBMIT_ACCOUNT_IDENTIFIER: 'accountIdentifier',
  SUBMIT_ACCOUNT_IDENTIFIER_PREFIX: 'accountIdentifierPrefix',
  SUBMIT_ACCOUNT_IDENTIFIER_VALIDATION_MESSAGE: 'accountIdentifierValidationMessage',
  SUBMIT_CURRENCY: 'currency',
} as const satisfies { [type in keyof typeof AccountAction]?: keyof BankAccountFormState };
type FieldsByActionType = typeof fieldsByActionType;

export type BankAccountFormAction =
  | {
      [type in keyof FieldsByActionType]: { type: type; payload: BankAccountFormState[FieldsByActionType[type]] };
    }[keyof FieldsByActionType]
  | { type: 'SUBMIT_BANK_IDENTIFIER_TYPE'; payload: BankIdentifierType }
  | { type: 'SUBMIT_BANK_IDENTIFIER'; payload: ValidatedIdentifier }
  | { type: 'SUBMIT_BANK'; payload: Bank | null };
export type BankAccountFormDispatch = (action: BankAccountFormAction) => void;

export function getInitialStateForCountry(country: Country, nameOnAccount: string | null): BankAccountFormState {
  const { identifiers } = getBankIdentifiers(country.cc2);
  return {
    country,
    nameOnAccount,
    bankIdentifierType: identifiers.length === 1 ? identifiers[0]!.identifier : null,
    bankIdentifiers: null,
    branchCodePrefix: null,
    branchCode: null,
    accountType: null,
    accountIdentifier: null,
    accountIdentifierPrefix: null,
    accountIdentifierValidationMessage: null,
    currency: null,
  };
}

export const getCurrentBankIdentifier = ({ bankIdentifiers, bankIdentifierType }: BankAccountFormState) =>
  bankIdentifierType ? bankIdentifiers?.identifiers[bankIdentifierType] : undefined;

function updateCurrentBankIdentifier(state: BankAccountFormState, change: BankIdentifierEntry): BankAccountFormState {
  const { bankIdentifierType: type, bankIdentifiers } = state;
  if (!type) return state;
  const entry = { ...getCurrentBankIdentifier(state), ...change };
  return { ...state, bankIdentifiers: { identifiers: { ...bankIdentifiers?.identifiers, [type]: entry } } };
}

export function bankAccountReducer(state: BankAccountFormState, action: BankAccountFormAction): BankAccountFormState {
  switch (action.type) {
    case AccountAction.SUBMIT_BANK_IDENTIFIER_TYPE: {
      const option = getBankIdentifiers(state.country.cc2).identifiers.find(
        ({ identifier }) => identifier === action.payload,
      );
      return { ...state, bankIdentifierType: action.payload, currency: option?.currency ?? null };
    }
    case AccountAction.SUBMIT_BANK_IDENTIFIER:
      return updateCurrentBankIdentifier(state, action.payload);
    case AccountAction.SUBMIT_BANK:
      return updateCurrentBankIdentifier(state, {
        bank: { ...action.payload, identifier_type: state.bankIdentifierType ?? undefined },
      });
    default: {
      const field = fieldsByActionType[action.type];
      return field ? { ...state, [field]: action.payload } : state;
    }
  }
}
