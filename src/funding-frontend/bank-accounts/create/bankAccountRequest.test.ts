/*
 * Tests the path from form actions to request body. `fillInForm` replays actions through the
 * reducer, and `isValid` and `buildRequestBody` then look up the prefix rules for the resulting
 * state and pass them to the functions under test. Nothing is mocked, so the expectations also
 * depend on the real rules in `countryRules`.
 */
import {
  getAccountIdentifier,
  getAccountIdentifierPrefix,
  getBankIdentifiers,
  getBranchCodePrefix,
} from './countryRules';
import { isValidState, stateToBankAccountCreate } from './bankAccountRequest';
import {
  type BankAccountFormAction,
  bankAccountReducer,
  type BankAccountFormState,
  getInitialStateForCountry,
} from './bankAccountFormState';

/**
 * Division numbers for the prefix lookups. The helpers default to KEL; the tests pass KCAN and KAU
 * where they expect an additional prefix field.
 */
const [KCAN, KEL, KAU] = [2, 4, 11];
/**
 * `fillInForm` uses this name for the account too, so accounts count as the user's own unless a
 * test renames them. The numeric ID shows that the request carries it as a string, '42'.
 */
const user = { full_name: 'Alex Morgan', user_id: 42, addresses: [{ city: 'Bristol', country_code: 'GB' }] };

/**
 * The order of the actions matters. A bank identifier is stored under the current type and ignored
 * while there is none, and a change of type resets the currency. A later action for the same field
 * wins.
 */
const fillInForm = (cc2: string, ...actions: BankAccountFormAction[]) =>
  actions.reduce<BankAccountFormState>(
    bankAccountReducer,
    getInitialStateForCountry({ cc2, name: cc2 }, user.full_name),
  );

/** Returns the prefix rules that the form would apply. */
const getPrefixConfigs = ({ country, currency }: BankAccountFormState, division: number) =>
  [getAccountIdentifierPrefix(country.cc2, currency, division), getBranchCodePrefix(country.cc2, division)] as const;
/**
 * The rules are looked up again for each state, because a change of currency can add or remove a
 * prefix field.
 */
const isValid = (state: BankAccountFormState, division = KEL) =>
  isValidState(state, ...getPrefixConfigs(state, division));
/**
 * The round trip through JSON drops undefined properties, such as `bank_account_type` for a SWIFT
 * code, so the tests see the body as it would be serialized.
 */
const buildRequestBody = (state: BankAccountFormState, division = KEL) =>
  JSON.parse(JSON.stringify(stateToBankAccountCreate(state, ...getPrefixConfigs(state, division), user))) as object;

const submitBankIdentifier = (
  identifier: string,
  status: 'registered' | 'unregistered' | 'invalid',
): BankAccountFormAction => ({
  type: 'SUBMIT_BANK_IDENTIFIER',
  payload: { identifier, status, validationMessage: null },
});
/**
 * A null name submits no bank at all. The reducer then stores an entry with just the identifier
 * type, which has no name.
 */
const submitBankName = (name: string | null): BankAccountFormAction => ({
  type: 'SUBMIT_BANK',
  payload: name === null ? null : { name, address: { address1: '1 High Street' } },
});
const submitAccountNumber = (payload: string): BankAccountFormAction => ({
  type: 'SUBMIT_ACCOUNT_IDENTIFIER',
  payload,
});
const submitCurrency = (payload: 'EUR' | 'AUD' | 'CAD') =>
  ({ type: 'SUBMIT_CURRENCY', payload }) as BankAccountFormAction;

// The last two columns run in parallel: in GB, a sort code goes with an account number and a SWIFT
// code with an IBAN.
test.each([
  ['US', ['aba', 'swift'], ['account_number', 'account_number']],
  ['GB', ['sort_code', 'swift'], ['account_number', 'iban']],
  ['FR', ['swift'], ['iban']],
  ['MX', ['swift'], ['clabe']],
  ['JP', ['swift'], ['account_number']],
])('in the country %s, identifies banks by %s and accounts by %s', (cc2, banks, accounts) => {
  const { identifiers } = getBankIdentifiers(cc2);
  expect(identifiers.map(({ identifier }) => identifier)).toEqual(banks);
  expect(identifiers.map(({ identifier }) => getAccountIdentifier(cc2, identifier).identifier)).toEqual(accounts);
});

test('keeps the entered bank code when the user switches to another type of code', () => {
  const toSwift = { type: 'SUBMIT_BANK_IDENTIFIER_TYPE', payload: 'swift' } as const;
  const toAba = { type: 'SUBMIT_BANK_IDENTIFIER_TYPE', payload: 'aba' } as const;
  // The type has to come first here. The US offers two types, so none is preselected and the code
  // would otherwise be ignored.
  const american = fillInForm('US', toAba, submitBankIdentifier('000067894', 'registered'), toSwift);
  // Switching to SWIFT clears the currency, because that option brings none of its own, whereas
  // ABA sets USD.
  expect([fillInForm('US').bankIdentifierType, fillInForm('US', toAba).currency, american.currency]).toEqual([
    null,
    'USD',
    null,
  ]);
  const back = bankAccountReducer(american, toAba);
  expect([back.currency, back.bankIdentifiers?.identifiers.aba?.identifier]).toEqual(['USD', '000067894']);
  const unknown = { type: 'SOMETHING' } as unknown as BankAccountFormAction;
  // `toBe` compares references: an unknown action must return the same state object, not a copy.
  expect(bankAccountReducer(back, unknown)).toBe(back);
});

// Each row's actions run after a valid currency and number have been set, so a row only states
// what differs. The status of the bank code is part of the action and isn't looked up.
test.each<[string, BankAccountFormAction[], boolean]>([
  ['a registered bank', [submitBankIdentifier('TESTDEFF', 'registered')], true],
  [
    'an unregistered bank without a name',
    [submitBankIdentifier('TESTDEF1', 'unregistered'), submitBankName(null)],
    false,
  ],
  [
    'an unregistered bank with a name',
    [submitBankIdentifier('TESTDEF1', 'unregistered'), submitBankName('Test Bank')],
    true,
  ],
  ['an invalid bank', [submitBankIdentifier('TESTDE', 'invalid'), submitBankName('Test Bank')], false],
  ['a space in its number', [submitBankIdentifier('TESTDEFF', 'registered'), submitAccountNumber('DE89 3704')], false],
  [
    'a number that the back end has rejected',
    [
      submitBankIdentifier('TESTDEFF', 'registered'),
      { type: 'SUBMIT_ACCOUNT_IDENTIFIER_VALIDATION_MESSAGE', payload: 'No' },
    ],
    false,
  ],
])('checks whether a German bank account with %s can be added', (_name, actions, expected) =>
  expect(isValid(fillInForm('DE', submitCurrency('EUR'), submitAccountNumber('DE893704'), ...actions))).toBe(expected),
);

test('requires the branch code for a Canadian bank account', () => {
  const withBranch = (branch: string) =>
    fillInForm(
      'CA',
      submitCurrency('CAD'),
      submitAccountNumber('1234567'),
      submitBankIdentifier('ROYCCAT2CIC', 'registered'),
      {
        type: 'SUBMIT_BRANCH_CODE',
        payload: branch,
      },
    );
  // The code is required, so the empty one fails, as do six digits and a letter. '42' passes and
  // is padded to '00042' in the request.
  expect(['', '123456', '12a', '42'].map((branch) => isValid(withBranch(branch)))).toEqual([false, false, false, true]);
  expect(buildRequestBody(withBranch('42'))).toMatchObject({ branch_code: '00042', bank: { address: {} } });
  // The same account is incomplete for this division, which also asks for a prefix. '3' is padded
  // to '003' and joined with a space, giving '003 00042'.
  expect(isValid(withBranch('42'), KCAN)).toBe(false);
  const kcanAccount = bankAccountReducer(withBranch('42'), { type: 'SUBMIT_BRANCH_CODE_PREFIX', payload: '3' });
  expect([isValid(kcanAccount, KCAN), buildRequestBody(kcanAccount, KCAN)]).toEqual([
    true,
    expect.objectContaining({ branch_code: '003 00042' }),
  ]);
});

test('sends the BSB code of an Australian bank account only if the currency is AUD', () => {
  const australian = fillInForm(
    'AU',
    submitBankIdentifier('TESTAU2S', 'unregistered'),
    { type: 'SUBMIT_BANK', payload: { name: 'Test Bank' } },
    submitAccountNumber('12345678'),
    submitCurrency('AUD'),
  );
  // In this division, an account in AUD isn't valid until the prefix has been entered.
  expect(isValid(australian, KAU)).toBe(false);
  const withCode = bankAccountReducer(australian, { type: 'SUBMIT_ACCOUNT_IDENTIFIER_PREFIX', payload: '123456' });
  expect(isValid(withCode, KAU)).toBe(true);
  // Compares the whole body, so an unexpected extra property fails the test. The bank was entered
  // without an address, yet its country is filled in from the account's country.
  expect(buildRequestBody(withCode, KAU)).toEqual({
    bank: {
      name: 'Test Bank',
      identifier: 'TESTAU2S',
      identifier_type: 'swift',
      bank_type: 'custom',
      address: { country_code: 'AU' },
    },
    country: 'AU',
    currency: 'AUD',
    identifier: '123456-12345678',
    identifier_type: 'account_number',
    name: 'Alex Morgan',
    party: { relationship_to_owner: 'canonical_first_party' },
    user_id: '42',
  });
  // The prefix is still in the state after the change to EUR, but without a prefix rule it is left
  // out of the number.
  expect(buildRequestBody(bankAccountReducer(withCode, submitCurrency('EUR')), KAU)).toMatchObject({
    identifier: '12345678',
  });
});

test("sends the user's address if the bank account is in another name", () => {
  // The trailing space is enough to make the name differ, and it is sent as entered.
  const renamed = fillInForm('DE', { type: 'SUBMIT_NAME_ON_ACCOUNT', payload: 'Alex Morgan ' });
  expect(buildRequestBody(renamed)).toMatchObject({
    party: {
      relationship_to_owner: 'first_party',
      full_name: 'Alex Morgan ',
      address: { city: 'Bristol', country_code: 'GB' },
    },
  });
});
