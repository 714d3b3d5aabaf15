/*
 * Tests for the rules behind the Zelmo payment forms, all called as plain functions without
 * rendering anything. Most rules run through tables whose rows hold the arguments first and the
 * expected result last, so a new case is usually one more row. Account rules get their input from
 * one shared factory, and each row states just the properties that matter to it. The last test
 * replaces React state with a local variable, because the function under test works through a
 * state setter.
 */
import { type ZelmoAccount } from './accounts/zelmoAccount';
import {
  findAccountByLoginOrName,
  getAccountDisabledMessage,
  isShownForDeposit,
  sortAccountsByBalance,
} from './accounts/zelmoAccountRules';
import { isWithinPaymentLimits } from './deposit/paymentLimits';
import { getAllowedPaymentProviders } from './deposit/paymentProviders';
import { clearError, type ZelmoFieldErrors } from './fieldErrors';
import { extractAccountNumberFromIban, extractCountryCodeFromBankAccount, extractIban, formatIban } from './iban';

/**
 * Builds an opened Prask Connect account with a balance of 10.00. `changes` is spread last, so its
 * values win, including an explicit undefined or null: `account({ balance: undefined })` really
 * has no balance instead of falling back to '10.00'.
 */
const account = (changes: Partial<ZelmoAccount> = {}): ZelmoAccount => ({
  account_id: 1,
  account_name: 'PL/1',
  login: '77',
  platform: 'Prask Connect',
  currency: 'PLN',
  balance: '10.00',
  status: 'OPENED',
  ...changes,
});

// Columns: input, formatted IBAN, number without country code and check digits, number with check
// digits, country code. 'PL001' shows the split: grouping by four gives 'PL00 1', dropping four
// characters gives '1', dropping two gives '001'. The third column loses its prefix only if two
// letters are directly followed by two digits, so 'PL 00 1111' and 'XXAB 1111' stay whole there.
test.each([
  [
    'pl00 1111 2222 3333 4444 5555 6666',
    'PL00 1111 2222 3333 4444 5555 6666',
    '1111 2222 3333 4444 5555 6666',
    '00 1111 2222 3333 4444 5555 6666',
    'PL',
  ],
  [
    'PL00111122223333444455556666',
    'PL00 1111 2222 3333 4444 5555 6666',
    '111122223333444455556666',
    '00111122223333444455556666',
    'PL',
  ],
  ['PL 00 1111', 'PL00 1111', 'PL 00 1111', '00 1111', 'PL'],
  ['00 1111 2222', null, '00 1111 2222', '00 1111 2222', ''],
  ['PL00', 'PL00', '', '00', 'PL'],
  ['PL001', 'PL00 1', '1', '001', 'PL'],
  ['XXAB 1111', 'XXAB 1111', 'XXAB 1111', 'AB 1111', 'XX'],
  ['PL00 1111-2222', 'PL00 1111 -222 2', '1111-2222', '00 1111-2222', 'PL'],
  ['P', null, '', 'P', ''],
  ['', null, '', '', ''],
  [undefined, null, '', '', ''],
  ['  ', null, '', '', ''],
])('formats the bank account number %j', (value, formatted, domestic, number, country) => {
  // `toBe` keeps null and '' apart: without a leading country code the formatter returns null,
  // while the three extractors return strings even for undefined.
  expect(formatIban(value)).toBe(formatted);
  expect(extractIban(value)).toBe(domestic);
  expect(extractAccountNumberFromIban(value)).toBe(number);
  expect(extractCountryCodeFromBankAccount(value)).toBe(country);
});

test('sorts accounts by balance, with missing and invalid balances last', () => {
  // The index doubles as account id, so the expected ids can be read as positions in this list.
  // Numbers and numeric strings are compared by value: 400.5 (3), 250 (0), then the tie of 99 (2)
  // and '99.00' (4) in input order, then the missing (1) and the unreadable balance (5).
  const balances = ['250.00', undefined, 99, '400.5', '99.00', 'n/a'];
  const sorted = sortAccountsByBalance(balances.map((balance, index) => account({ balance, account_id: index })));
  expect(sorted.map(({ account_id }) => account_id)).toEqual([3, 0, 2, 4, 1, 5]);
});

const funds = 'insufficient funds';
const noDeposits = 'Deposits to this account are not possible here.';
const isBlocked = { permissions: { withdrawal_blockage_reason: 'Papers are missing' } };
// The rows also fix which reason wins: a blocked withdrawal with a balance of 0.00 reports the
// blockage, not the lack of funds. The blockage applies to withdrawals but not to transfers, and
// an empty balance doesn't matter for an account that receives money.
test.each([
  ['deposit', { platform: 'Prask Direct' }, noDeposits],
  ['deposit', { platform: 'Prask Stocks', balance: '0.00' }, undefined],
  ['withdrawal', { ...isBlocked, balance: '0.00' }, 'Papers are missing'],
  ['withdrawal', { balance: '-12.5' }, funds],
  ['withdrawal', { platform: 'Prask Direct' }, undefined],
  ['transferSource', { balance: '' }, funds],
  ['transferSource', { balance: null }, funds],
  ['transferSource', isBlocked, undefined],
  ['transferDestination', { balance: '0.00' }, undefined],
] as const)(
  'returns the reason why an account cannot be used, if there is one (purpose: %s, account: %j, reason: %j)',
  (purpose, changes, expected) => {
    const reason = getAccountDisabledMessage(account(changes), purpose);
    // A reason is either ready text, such as the blockage reason from the account itself, or a
    // translatable message, which is compared by its default text. Undefined means that the
    // account can be used.
    expect(typeof reason === 'string' ? reason : reason?.defaultMessage).toBe(expected);
  },
);

test('offers no payment providers if the permissions are unknown', () => {
  expect(getAllowedPaymentProviders({ blik_allowed: true, mbank_allowed: false }).map(({ method }) => method)).toEqual([
    'blik',
  ]);
  expect(getAllowedPaymentProviders(null)).toEqual([]);
});

test('for deposits, hides closed accounts only if they belong to the Direct product', () => {
  // The factory's platform is Prask Connect, so this closed account stays visible; the next line
  // changes nothing but the platform.
  expect(isShownForDeposit(account({ status: 'CLOSED' }))).toBe(true);
  expect(isShownForDeposit(account({ status: 'CLOSED', platform: 'Prask Direct' }))).toBe(false);
});

test('finds an account by its login or its name', () => {
  const accounts = [account(), account({ login: '78', account_name: 'PL/2' })];
  // The login is stored as the string '78' but searched for as a number, so the lookup must not
  // depend on the type. `toBe` checks that the very same object is returned.
  expect(findAccountByLoginOrName(accounts, 78)).toBe(accounts[1]);
  expect(findAccountByLoginOrName(accounts, 'PL/2')).toBe(accounts[1]);
  expect(findAccountByLoginOrName(accounts, undefined)).toBeUndefined();
});

/**
 * Both limits are inclusive, so 50 and 2000 pass while 49.99 and 2000.01 fail. A maximum of 0
 * means no upper limit, which is why 9,999,999 passes. Without a limits object the amount is
 * refused, and negative amounts are refused even if the object is empty.
 */
const blik = { minimum_amount: 50, maximum_amount: 2000 };
test.each([
  [49.99, blik, false],
  [50, blik, true],
  [2000, blik, true],
  [2000.01, blik, false],
  [9_999_999, { minimum_amount: 50, maximum_amount: 0 }, true],
  [-1, {}, false],
  [undefined, blik, false],
  [60, undefined, false],
])('checks whether an amount of %s is within the payment limits %j', (amount, limits, expected) => {
  expect(isWithinPaymentLimits(amount, limits)).toBe(expected);
});

test('clears the error for one form field without affecting the others', () => {
  let errors: ZelmoFieldErrors = { amount: 'Too much', provider: 'Closed' };
  // Behaves like a React state setter: it accepts a new value or a function that receives the
  // current one.
  const set: Parameters<typeof clearError>[0] = (next) => {
    errors = typeof next === 'function' ? next(errors) : next;
  };
  clearError(set, 'amount');
  expect(errors).toEqual({ provider: 'Closed' });
  // Removing the last error must give null, not an empty object. The third call checks that
  // clearing also works when there are no errors left.
  clearError(set, 'provider');
  expect(errors).toBeNull();
  clearError(set, 'provider');
  expect(errors).toBeNull();
});
