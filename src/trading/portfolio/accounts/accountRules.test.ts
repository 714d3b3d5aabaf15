/*
 * Checks the rules behind the accounts list as plain functions, without rendering anything. The
 * tests of displayed values send a summary through `buildAccountCardData` and then
 * `getAccountDetails`, so they cover both steps together. A stub locale returns message keys
 * instead of translations, which keeps the expected strings independent of any language.
 */
import { buildAccountCardData } from './buildAccountCardData';
import { getAccountDetails } from './getAccountDetails';
import { findAccountStackKey } from './findAccountStackKey';
import { buildLiveAccountApplicationUrl } from './useOpenLiveAccountApplication';

/**
 * For a missing amount, `num` returns an empty string, which `getAccountDetails` replaces with a
 * dash. The cast lets these simplified signatures stand in for the real ones.
 */
const locale = {
  lang: (key: string) => key,
  num: (value: unknown, decimals = 0) => (typeof value === 'number' ? value.toFixed(decimals) : ''),
} as unknown as Parameters<typeof getAccountDetails>[2];

/**
 * The amounts all differ, so a row that reads the wrong field fails. The level 153.456 also proves
 * rounding to 153.46.
 */
const margin = {
  marginUsed: 100,
  marginAvailable: 900,
  marginLevel: 153.456,
  marginCloseoutPercent: 80,
  marginLeverage: 50,
};
const accountSummary = { netAccountValue: 1000, balance: 990, bonus: 5, netAssetsValue: 7, margin };

// Expected values are listed in display order. PT has no rows, so even its expanded card gives an
// empty string.
test.each([
  ['KEL', false, 'equity 1000.00, free_margin 900.00, margin_level 153.46%'],
  ['KEL', true, 'equity 1000.00, balance 990.00, margin 100.00, free_margin 900.00, margin_level 153.46%'],
  ['KGM', false, 'equity 1000.00, credit 5.00, free_margin 900.00, margin_level 153.46%'],
  ['ZELMO', false, 'equity 1000.00, free_margin 900.00, margin_level 153.46%'],
  ['MARL', false, 'NAV 1000.00'],
  ['MARL', true, 'NAV 1000.00, balance 990.00, margin_used 100.00, margin_available_up 900.00'],
  ['CRYPTO', true, 'NAV 1000.00, cash_balance 990.00, crypto_balance 7.00'],
  ['PT', true, ''],
] as const)(
  'shows different account values on the card for each account type (%s, expanded: %s, values: "%s")',
  (type, isOpen, expected) => {
    const card = buildAccountCardData({ id: '1', type, ...accountSummary });
    const details = getAccountDetails(card, isOpen, locale);
    expect(details.map(({ label, value }) => `${label} ${value}`).join(', ')).toBe(expected);
  },
);

// `marginPercent` is 0 here, not undefined, because no margin is used. It still shows as a dash,
// since a margin level is displayed only above 0.
test('shows a dash for account values that have not been loaded', () => {
  const details = getAccountDetails(buildAccountCardData({ id: '1', type: 'KEL' }), true, locale);
  expect(details.map(({ value }) => value)).toEqual(['-', '-', '-', '-', '-']);
});

// The cases sit on both sides of the limit; an undefined percentage counts as 0.
test.each([
  [79.99, false],
  [80, true],
  [undefined, false],
])(
  'sets the margin alert if the margin closeout percentage is at least 80 (%s: %s)',
  (marginCloseoutPercent, marginAlert) => {
    expect(buildAccountCardData({ type: 'MARL', margin: { marginCloseoutPercent } })).toMatchObject({ marginAlert });
  },
);

// The level of 500 in the input must be ignored.
test('sets the margin level to 0 if no margin is used', () => {
  expect(buildAccountCardData({ type: 'KEL', margin: { marginUsed: 0, marginLevel: 500 } }).marginPercent).toBe(0);
});

test('shows the display name of a crypto account as its account number', () => {
  const account = buildAccountCardData({ type: 'CRYPTO', id: '7', displayName: 'My coins' });
  expect(account).toMatchObject({ name: 'SPOT CRYPTO', accountNumber: 'My coins' });
});

// Empty and undefined values drop out, and no `?` is added if nothing remains. In the last case,
// the space becomes `+` and the ampersand `%26`.
test.each([
  [undefined, 'https://hub/apply'],
  [{}, 'https://hub/apply'],
  [{ a: '1', b: '', c: undefined }, 'https://hub/apply?a=1'],
  [{ a: 'x & y' }, 'https://hub/apply?a=x+%26+y'],
])('adds analytics data to the URL for opening a live account (%j: %s)', (analyticsData, expectedUrl) => {
  expect(buildLiveAccountApplicationUrl('https://hub/apply', analyticsData)).toBe(expectedUrl);
});

// The expected key belongs to the state nested in the "Account" route, not to the root's. A route
// without nested state gives undefined.
test("finds the selected account's screens in the navigation state", () => {
  const stack = { key: 'margin', routes: [{ name: 'Home' }, { name: 'Ticket' }] };
  const state = { routes: [{ name: 'Root', state: { key: 'root', routes: [{ name: 'Account', state: stack }] } }] };
  expect(findAccountStackKey(state)).toBe('margin');
  expect(findAccountStackKey({ routes: [{ name: 'Root' }] })).toBeUndefined();
});
