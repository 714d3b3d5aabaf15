/*
 * Checks how raw account data becomes the props used by reports: names and types, fallbacks for
 * missing values, and the margin percentage.
 */
import {
  calculateMarginPercentage,
  determineAccountType,
  mapAccountsToCardProps,
  mapMT5AccountsToCardProps,
} from './accountCardProps';

const usd = { currency: 'USD' };

test('marks the MT5 account with the lowest number as the primary one', () => {
  const accounts = mapMT5AccountsToCardProps({
    mt5: [
      { accountID: '702', ...usd, hedgingEnabled: true },
      { accountID: '701', ...usd, createdTime: '2024-01-02T00:00:00.000Z' },
    ],
  });
  // The accounts keep their input order even though the primary one comes second. The first has no
  // creation time, so it gets the fixed fallback date.
  expect(accounts).toMatchObject([
    { number: '702', name: 'TORVEK One', types: ['TORVEK ONE', 'HEDGING'], createdTime: '2023-08-15T00:00:00.000Z' },
    { number: '701', name: 'Primary TORVEK One', types: ['TORVEK ONE'], createdTime: '2024-01-02T00:00:00.000Z' },
  ]);
  // Without accounts there is no lowest number to find, and the result is simply empty.
  expect(mapMT5AccountsToCardProps({})).toEqual([]);
});

test('lists the types of an account in a fixed order', () => {
  const account = {
    accountID: '001-004-7000001-001',
    ...usd,
    createdTime: '2024-01-02T00:00:00.000Z',
    hedgingEnabled: true,
    marginRate: '0.0333',
    properties: ['SPREAD_BETTING', 'MT4', 'other'].map((accountPropertyName) => ({ accountPropertyName })),
  };
  // The properties name spread betting before MT4 and include an unknown entry, which is ignored.
  expect(determineAccountType(account)).toEqual(['marl', 'MT4', 'HEDGING', 'SPREAD_BETTING']);
  // A missing balance and a null one both become NaN, not 0.
  expect(mapAccountsToCardProps({ marl: [account, { ...account, properties: null, balance: null }] })).toMatchObject([
    { leverage: 30, balance: NaN },
    { types: ['marl', 'HEDGING'], balance: NaN },
  ]);
});

test.each([
  [0, 0, 0],
  [25, 75, 25],
  [NaN, 75, 0],
])(
  'with a used margin of %d and an available margin of %d, returns a margin usage of %d percent',
  (used, available, percent) => {
    // 25 of 100 in total gives 25. Both 0 / 0 and a NaN amount would give NaN, which is turned
    // into 0.
    expect(calculateMarginPercentage(used, available)).toBe(percent);
  },
);
