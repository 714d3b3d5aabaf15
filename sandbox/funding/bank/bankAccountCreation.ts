/*
 * Turns an untrusted request body into a new bank account, or throws a FundingApiError that tells
 * the app what is wrong. The schema settles the shape first, then the rules that combine country,
 * currency, bank and division run on the typed result, and the IBAN checksum and the duplicate
 * check come last. Nothing is stored here: the caller either adds the returned account or keeps it
 * for approval.
 */
import * as v from 'valibot';
import type { World } from '../../world/world';
import { getFundingUser } from '../fundingCustomer';
import { FundingApiError } from '../fundingApiError';
import { type BankAccount, getBankAccounts } from './accounts';
import { countries } from './countries';
import { findRegisteredBank } from './registeredBanks';
import { parseBankStatement } from './statement';

const nonEmptyStringSchema = v.pipe(v.string(), v.minLength(1));

const requestSchema = v.object({
  user_id: nonEmptyStringSchema,
  name: nonEmptyStringSchema,
  country: v.picklist(countries.map(({ cc2 }) => cc2)),
  currency: v.picklist(['AUD', 'CAD', 'CHF', 'EUR', 'GBP', 'HKD', 'JPY', 'SGD', 'USD']),
  identifier: nonEmptyStringSchema,
  identifier_type: v.picklist(['account_number', 'iban', 'clabe']),
  branch_code: v.optional(v.string()),
  bank_account_type: v.optional(v.picklist(['checking', 'savings'])),
  bank: v.object({
    identifier: nonEmptyStringSchema,
    identifier_type: v.picklist(['aba', 'swift', 'sort_code']),
    bank_type: v.picklist(['registered', 'custom']),
    name: v.optional(v.string()),
    address: v.optional(v.record(v.string(), v.unknown())),
  }),
  party: v.variant('relationship_to_owner', [
    v.object({ relationship_to_owner: v.literal('canonical_first_party') }),
    v.object({ relationship_to_owner: v.literal('first_party'), full_name: nonEmptyStringSchema }),
  ]),
  account_statement: v.optional(v.object({ name: nonEmptyStringSchema, data: v.string() })),
});

type BankAccountRequest = v.InferOutput<typeof requestSchema>;

/** Countries that use IBANs as account numbers. */
const ibanCountries = new Set(
  (
    'AL AN AT BA BE BG BH CH CR CY CZ DE DK EE ES FI FO FR GB GE GI GL GR HR HU IE IL IS IT KW KZ LB LI LT LU LV MC ME ' +
    'MK MR MT MU NL NO PL PT RO RS SA SE SI SK SM TN TR'
  ).split(' '),
);

/**
 * The bank identifier decides first: a routing number or sort code calls for a plain account
 * number in any country. With a SWIFT code the country decides, so MX needs a CLABE, DE an IBAN
 * and US an account number.
 */
function getAccountNumberType({ country, bank }: BankAccountRequest) {
  if (bank.identifier_type !== 'swift') return 'account_number';
  if (country === 'MX') return 'clabe';
  return ibanCountries.has(country) ? 'iban' : 'account_number';
}

/** Canada and India have their own branch code formats. The Canadian format also depends on the division. */
function getBranchCodePattern(country: string, division: number) {
  // Division 2 writes the Canadian code with a space, as in "123 45678", while the others use five
  // digits, as in "12345".
  if (country === 'CA') return division === 2 ? /^\d{3} \d{5}$/ : /^\d{5}$/;
  // India needs at least one character. Elsewhere an empty code passes, which is what a request
  // without a branch code amounts to.
  return country === 'IN' ? /^[A-Za-z0-9]+$/ : /^[A-Za-z0-9]*$/;
}

/**
 * Only AUD accounts in division 11 carry a six-digit prefix and a hyphen, as in "123456-789". The
 * hyphen is rejected everywhere else.
 */
const getAccountNumberPattern = (currency: string, division: number) =>
  division === 11 && currency === 'AUD' ? /^\d{6}-[A-Za-z0-9]+$/ : /^[A-Za-z0-9]+$/;

function isValidRoutingNumber(number: string) {
  const weights = [3, 7, 1, 3, 7, 1, 3, 7, 1];
  // The digit test runs first, so all nine positions exist when the weights are applied. For
  // 123456780 the weighted sum is 150, which passes; 123456781 gives 151 and fails.
  return /^\d{9}$/.test(number) && weights.reduce((sum, weight, index) => sum + weight * +number[index]!, 0) % 10 === 0;
}

/** Bank identifiers other than SWIFT codes, with their country and currency. */
const localBankIdentifiers = {
  aba: { country: 'US', currency: 'USD', isValid: isValidRoutingNumber },
  sort_code: { country: 'GB', currency: 'GBP', isValid: (code: string) => /^\d{6}$/.test(code) },
};

function isValidBank({ country, currency, bank, bank_account_type }: BankAccountRequest) {
  const { identifier, identifier_type: type } = bank;
  // A registered bank must be in the registry, while a custom one only needs a name that is not
  // empty.
  if (bank.bank_type === 'registered' ? !findRegisteredBank(type, identifier) : !bank.name) return false;
  // Characters five and six of a SWIFT code are the country, so "AAAADEFF" fits only DE. The
  // comparison is case-sensitive.
  if (type === 'swift') return [8, 11].includes(identifier.length) && identifier.slice(4, 6) === country;
  const local = localBankIdentifiers[type];
  // Only routing numbers require the choice between checking and savings.
  const hasType = type !== 'aba' || bank_account_type !== undefined;
  return hasType && country === local.country && currency === local.currency && local.isValid(identifier);
}

/**
 * Validates the check digits of an IBAN. The first four characters are moved to the end, and letters are converted to
 * numbers. The remainder of a division by 97 then has to be 1.
 */
export function isValidIban(iban: string) {
  const rearranged = iban.toUpperCase().replace(/^(.{4})(.*)$/, '$2$1');
  // Character codes minus 55 turn A into 10 and Z into 35, so "GB" becomes 1611.
  const digits = rearranged.replace(/[A-Z]/g, (letter) => String(letter.charCodeAt(0) - 55));
  // The digit test keeps BigInt from throwing on spaces or punctuation. BigInt is needed because
  // the converted number is too long for exact arithmetic with ordinary numbers.
  return /^\d+$/.test(digits) && BigInt(digits) % 97n === 1n;
}

/** Validates the request and returns the new account without adding it. */
export function parseBankAccountRequest(world: World, body: unknown): Omit<BankAccount, 'account_id'> {
  const result = v.safeParse(requestSchema, body);
  if (!result.success) throw new FundingApiError(1001, { field: v.getDotPath(result.issues[0]) ?? '' });
  const creation = result.output;
  const { country, currency, identifier, identifier_type, branch_code = '', bank, party } = creation;
  const { division_id: division } = getFundingUser(world);
  // The order of the keys matters: the first invalid one is reported, so a wrong bank hides a
  // wrong identifier. The keys are also the field names sent to the app.
  const invalidFields = {
    bank: !isValidBank(creation),
    identifier_type: identifier_type !== getAccountNumberType(creation),
    identifier: !getAccountNumberPattern(currency, division).test(identifier),
    branch_code: !getBranchCodePattern(country, division).test(branch_code),
  };
  const invalidField = Object.entries(invalidFields).find(([, isInvalid]) => isInvalid);
  if (invalidField) throw new FundingApiError(1001, { field: invalidField[0] });
  // Runs after the field checks, so a checksum failure gets its own error code only when an IBAN
  // was the right type for this country.
  if (identifier_type === 'iban' && !isValidIban(identifier)) throw new FundingApiError(1016);

  // A registry entry takes precedence, even if the request calls the bank custom. The name can be
  // asserted in the fallback because isValidBank has already rejected unregistered banks without
  // one. The country code is spread last and overrides any in the submitted address.
  const account: Omit<BankAccount, 'account_id'> = {
    status: 'unconfirmed',
    currency,
    bank: findRegisteredBank(bank.identifier_type, bank.identifier) ?? {
      name: bank.name!,
      identifier: bank.identifier,
      identifier_type: bank.identifier_type,
      bank_type: 'custom',
      address: { ...bank.address, country_code: country },
    },
    account_number: identifier,
    discriminator: 'bank',
    branch_code: branch_code || undefined,
    bank_account_type: creation.bank_account_type,
    party: { full_name: party.relationship_to_owner === 'first_party' ? party.full_name : creation.name },
    user_id: creation.user_id,
    account_statements: creation.account_statement ? [parseBankStatement(creation.account_statement)] : [],
  };
  if (getBankAccounts(world).isOnFile(account)) throw new FundingApiError(1002);
  return account;
}
