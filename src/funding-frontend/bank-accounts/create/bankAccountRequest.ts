/*
 * Decides whether the form's state can be submitted and turns it into the request body. Both steps
 * take the same pair of prefix rules, which the caller looks up and should pass unchanged to each.
 * `isValidState` has to come first, because `stateToBankAccountCreate` replaces missing values
 * with fallbacks instead of rejecting them. Formats that depend on the country come from
 * `countryRules`.
 */
import { type FundingUser } from '../../core/user/FundingUser';
import { type Bank } from '../records/bankAccount';
import { type StatementUpload } from '../upload/useUploadFile';
import {
  type AccountIdentifierPrefixConfig,
  BankIdentifierType,
  type BranchCodePrefixConfig,
  getAccountIdentifier,
  getBranchCode,
} from './countryRules';
import {
  type BankAccountFormState,
  type BankIdentifierEntry,
  BankIdentifierStatus,
  getCurrentBankIdentifier,
} from './bankAccountFormState';

export const BankType = { REGISTERED: 'registered', CUSTOM: 'custom' } as const;

export const PartyRelationshipType = {
  CANONICAL_FIRST_PARTY: 'canonical_first_party',
  /** The account belongs to the user, but is in a different name. */
  FIRST_PARTY: 'first_party',
} as const;

export type BankAccountCreate = {
  bank: Bank;
  /**
   * Set only for banks identified by an ABA number, the one case in which the form requires an
   * account type.
   */
  bank_account_type?: string;
  branch_code?: string;
  country: string;
  currency: string | null;
  identifier: string | null;
  identifier_type: string;
  name: string | null;
  /**
   * Name and address are present only if the account is in another name than the user's.
   */
  party: { relationship_to_owner: string; full_name?: string | null; address?: object };
  user_id: string;
  account_statement?: StatementUpload;
};

/**
 * Countries without a rule accept any value. Otherwise an empty code passes only if the rule
 * doesn't require one, so null fails for Canada.
 */
export function isValidBranchCode(branchCode: string | null, cc2: string) {
  const rule = getBranchCode(cc2);
  if (!rule) return true;
  return branchCode ? rule.isValid(branchCode) : !rule.required;
}

/**
 * An unregistered code such as 'TESTDEF1' needs a bank name from the user, while a registered one
 * is enough by itself.
 */
export function isValidBankIdentifier(entry?: BankIdentifierEntry) {
  if (!entry?.identifier || entry.status === BankIdentifierStatus.INVALID) return false;
  return entry.status !== BankIdentifierStatus.UNREGISTERED || !!entry.bank?.name;
}

/**
 * Whether the form can be submitted. `numberPrefix` and `branchPrefix` are null if the form doesn't have these fields.
 */
export function isValidState(
  state: BankAccountFormState,
  numberPrefix: AccountIdentifierPrefixConfig | null,
  branchPrefix: BranchCodePrefixConfig | null,
) {
  const { country, nameOnAccount, bankIdentifierType: type, accountIdentifier, currency } = state;
  // Empty strings count as missing here, just like null.
  if (!nameOnAccount || !type || !accountIdentifier || !currency || state.accountIdentifierValidationMessage)
    return false;
  // A missing prefix is checked as an empty string, which leaves it to the rule whether the field
  // may be empty.
  if (numberPrefix && !numberPrefix.isValid(state.accountIdentifierPrefix ?? '')) return false;
  if (branchPrefix && !branchPrefix.isValid(state.branchCodePrefix ?? '')) return false;
  if (type === BankIdentifierType.ABA && !state.accountType) return false;
  return (
    isValidBranchCode(state.branchCode, country.cc2) &&
    isValidBankIdentifier(getCurrentBankIdentifier(state)) &&
    getAccountIdentifier(country.cc2, type).isValid(accountIdentifier)
  );
}

/**
 * Every status other than registered, and also a missing entry, leads to a custom bank. Its
 * country is written last and so replaces any country in the entered address.
 */
function buildBank(entry: BankIdentifierEntry | undefined, cc2: string): Bank {
  const named = { ...entry?.bank, identifier: entry?.identifier ?? undefined };
  // The address is left empty, because the registry already contains it.
  if (entry?.status === BankIdentifierStatus.REGISTERED)
    return { ...named, bank_type: BankType.REGISTERED, address: {} };
  return { ...named, bank_type: BankType.CUSTOM, address: { ...named.address, country_code: cc2 } };
}

function buildAccountHolder(
  name: string | null,
  { full_name, addresses }: Partial<FundingUser>,
): BankAccountCreate['party'] {
  // The comparison is exact, including case and spaces. If the names match, the relationship alone
  // is sent.
  if (name === full_name) return { relationship_to_owner: PartyRelationshipType.CANONICAL_FIRST_PARTY };
  // Only the first address is used. Its fields are copied one by one, so other properties of the
  // user's address don't end up in the request.
  const home = addresses?.[0];
  return {
    relationship_to_owner: PartyRelationshipType.FIRST_PARTY,
    full_name: name,
    address: {
      address1: home?.address1,
      address2: home?.address2,
      address_type: home?.address_type,
      city: home?.city,
      house_number: home?.house_number,
      country_code: home?.country_code,
      postal_code: home?.postal_code,
      street_name: home?.street_name,
      region: home?.region,
    },
  };
}

/**
 * A prefix rule takes over the whole format, for example '3' and '42' become '003 00042'. Without
 * one, the country's own format applies if it has any, otherwise the code is sent as entered. No
 * code gives undefined, which JSON omits.
 */
function buildBranchCode(state: BankAccountFormState, prefix: BranchCodePrefixConfig | null) {
  const { branchCode, country } = state;
  if (prefix) return prefix.createBranchCode(state.branchCodePrefix ?? '', branchCode ?? '');
  if (!branchCode) return undefined;
  return getBranchCode(country.cc2)?.createBranchCode?.(branchCode) ?? branchCode;
}

/** Builds the request body from a valid state. */
export function stateToBankAccountCreate(
  state: BankAccountFormState,
  numberPrefix: AccountIdentifierPrefixConfig | null,
  branchPrefix: BranchCodePrefixConfig | null,
  user: Partial<FundingUser>,
): BankAccountCreate {
  const { country, nameOnAccount, bankIdentifierType, accountIdentifier, accountIdentifierPrefix } = state;
  // The fallback satisfies the types; a state that passed `isValidState` has an identifier type.
  const type = bankIdentifierType ?? BankIdentifierType.SWIFT;
  return {
    bank: buildBank(getCurrentBankIdentifier(state), country.cc2),
    bank_account_type: type === BankIdentifierType.ABA ? (state.accountType ?? undefined) : undefined,
    branch_code: buildBranchCode(state, branchPrefix),
    country: country.cc2,
    currency: state.currency,
    identifier: numberPrefix
      ? numberPrefix.createIdentifier(accountIdentifierPrefix ?? '', accountIdentifier ?? '')
      : accountIdentifier,
    identifier_type: getAccountIdentifier(country.cc2, type).identifier,
    name: nameOnAccount,
    party: buildAccountHolder(nameOnAccount, user),
    user_id: String(user.user_id),
  };
}
