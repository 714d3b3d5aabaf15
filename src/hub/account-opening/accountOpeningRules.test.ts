/*
 * Checks the rules behind the form for a new account with plain values and without rendering:
 * passwords, names, maintenance times, hedging, leverage, dialog size and the request body. The
 * tables concentrate on boundaries and on which rule wins when several apply. The request tests at
 * the end share one complete set of form values, which each case narrows or overrides.
 */
import { AccountPlatform } from './AccountPlatform';
import { buildCreateAccountRequest, supportedCreateAccountCurrencies } from './createAccountRequest';
import {
  calculateModalHeight,
  chooseLeverage,
  getHedgingEnabledHelper,
  isMaintenanceWindow,
} from './accountOpeningRules';
import { validateMT5Password, validatePassword } from './passwordRules';
import { validateAccountName } from './validateAccountName';

// Neighbouring rows differ in one respect. MT5 needs a special character in addition to the MT4
// rules, and the double quote doesn't count as one, but the equals sign does. Fifteen characters
// are accepted and sixteen are not. A space is allowed, an accented letter is not.
test.each([
  ['abcdefg1', false, false],
  ['Abcdefg1', true, false],
  ['Abcdef1"', true, false],
  ['Abcdef1=', true, true],
  ['Abcde 1!', true, true],
  ['Abcdef!', false, false],
  ['Abcdefghijklm1!', true, true],
  ['Abcdefghijklmn1!', false, false],
  ['Abcdéf1!', false, false],
  ['        ', false, false],
])('validates the password %j (valid for MT4: %s, valid for MT5: %s)', (password, mt4, mt5) => {
  expect([validatePassword(password).valid, validateMT5Password(password).valid]).toEqual([mt4, mt5]);
});

// Forbidden characters take precedence: 30 letters and a backslash make 31 characters, yet the
// result is e1010 and not the length error e1008. The comparison with existing names is exact, so
// a different case or a trailing space makes a name unique.
test.each([
  ['   ', 'error.accountNameCannotBeEmpty'],
  ['   <', 'error.e1010'],
  ['a|b', 'error.e1010'],
  [`${'a'.repeat(30)}\\`, 'error.e1010'],
  ['a'.repeat(30), undefined],
  ['a'.repeat(31), 'error.e1008'],
  ['Savings', 'error.e1002'],
  ['savings', undefined],
  ['Savings ', undefined],
])('for the account name %j, returns the validation error %s', (name, fault) => {
  expect(validateAccountName(name, ['Savings', 'USD'])?.id).toBe(fault);
});

// The start of the window is inclusive and its end exclusive. 10 January 2025 is a Friday.
test.each([
  ['2025-01-10T20:59:59Z', false],
  ['2025-01-10T21:00:00Z', true],
  ['2025-01-11T03:59:59Z', true],
  ['2025-01-11T04:00:00Z', false],
])('detects the weekly maintenance window (%s: %s)', (time, isMaintained) => {
  expect(isMaintenanceWindow(new Date(time))).toBe(isMaintained);
});

test.each([
  ['disabled', false, undefined, [1]],
  ['enabled for all trading groups', true, [], []],
  ['enabled for some trading groups, but the user has no accounts', false, ['1'], []],
  ["enabled for all of the user's trading groups", true, ['1', '2'], [1, 2]],
  ["enabled for only one of the user's trading groups", false, ['1'], [1, 2]],
])(
  'the user can enable hedging only if it is enabled for all of their trading groups (%s: %s)',
  (_when, isAllowed, groups, uniqueDivisionTradingGroups) => {
    // An empty array is truthy, so it produces an enabled configuration without restrictions. Only
    // undefined stands for disabled hedging.
    const hedging = groups && { isEnabled: true, divisionTradingGroups: groups };
    expect(getHedgingEnabledHelper({ hedging, uniqueDivisionTradingGroups })).toBe(isAllowed);
  },
);

test('uses the leverage of the trading group with the lowest priority number', () => {
  const entry = (leverage: number, priority: number) => ({ leverage, priority });
  // Groups 7 and 9 share priority 2, so the order of the user's groups decides and 7 wins with 20.
  // Group 11 has no entry and is skipped.
  const leverage = { divisionTradingGroups: { 0: entry(5, 1), 5: entry(10, 3), 7: entry(20, 2), 9: entry(50, 2) } };
  expect(chooseLeverage([5, 7, 9, 11], { leverage }).leverage).toBe(20);
  expect(chooseLeverage([11], { leverage }).leverage).toBe('0');
  // Group 0 wins with priority 1, which makes the leverage unknown. The result doesn't fall back
  // to the 10 of group 5.
  expect(chooseLeverage([5, 0], { leverage }).leverage).toBe('0');
  expect(chooseLeverage([7], {}).leverage).toBe('0');
});

test('limits the height of the dialog for a new account to 610 pixels in large windows', () => {
  // 0.8 × 762 is 609.6, which is not above 610, so the height is 762 − 33 = 729. For 763 the
  // product is 610.4 and the limit applies. A width of 576 still counts as small, so 900 gives
  // 867.
  expect([calculateModalHeight(762, 577), calculateModalHeight(763, 577), calculateModalHeight(900, 576)]).toEqual([
    729, 610, 867,
  ]);
});

const formValues = { alias: 'Savings', currency: 'GBP', password: 'Abcdef1!', isSpreadBetting: true, isHedging: false };
const accountConditions = { leverage: '30', currencies: supportedCreateAccountCurrencies };
const { HALVIX, MT4, MT5 } = AccountPlatform;

test('when creating an account, sends only the fields that the selected platform needs', () => {
  // A leverage of 30 becomes a margin rate of 1/30. The password is null for Halvix although the
  // form has a value.
  const halvix = { alias: 'Savings', currency: 'GBP', marginRate: 1 / 30, isSpreadBetting: true, isHedging: false };
  expect(buildCreateAccountRequest(HALVIX, formValues, accountConditions)).toEqual({
    path: 'v1/account',
    body: { ...halvix, isMt4: false, password: null },
  });
  // A leverage of "0" must become null, because 1 / 0 would give Infinity.
  expect(buildCreateAccountRequest(MT4, formValues, { ...accountConditions, leverage: '0' })?.body).toEqual({
    ...halvix,
    marginRate: null,
    isMt4: true,
    password: 'Abcdef1!',
  });
  // The name, leverage and both switches are left out for MT5.
  expect(buildCreateAccountRequest(MT5, formValues, accountConditions)).toEqual({
    path: 'v1/account/mt5',
    body: { currency: 'GBP', password: 'Abcdef1!' },
  });
});

test.each([
  ['a Halvix account without a name', HALVIX, { alias: null }],
  ['an MT4 account without a password', MT4, { password: null }],
  ['an MT5 account without a password', MT5, { password: null }],
  ['an account without a currency', MT5, { currency: null }],
  ['an unsupported currency', HALVIX, { currency: 'PLN' }],
])('does not build an account creation request for %s', (_what, platform, missing) => {
  // `missing` is spread last, so it overrides one field of otherwise complete values and that
  // field alone explains the result.
  expect(buildCreateAccountRequest(platform, { ...formValues, ...missing }, accountConditions)).toBeUndefined();
});
