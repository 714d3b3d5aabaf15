import { calculateCoinsAndCash, type CoinsAndCash } from './coinsAndCash';

const market = { price: 150, homeRate: 1, displayPrecision: 2 };

test.each<[string, CoinsAndCash, Partial<typeof market> & { contractSize?: number }, CoinsAndCash]>([
  ['from cash to coins', { cash: 300, source: 'CURRENCY' }, {}, { coins: 2, cash: 300 }],
  [
    'from cash in another currency to coins',
    { cash: 276, source: 'CURRENCY' },
    { homeRate: 0.92 },
    { coins: 2, cash: 276 },
  ],
  ['rounds the coins down', { cash: 100, source: 'CURRENCY' }, { price: 140 }, { coins: 0.71428571, cash: 100 }],
  ['from coins to cash', { coins: 0.5, source: 'UNIT' }, { price: 300, homeRate: 0.9 }, { coins: 0.5, cash: 135 }],
  ['rounds the cash down', { coins: 0.33333333, source: 'UNIT' }, {}, { coins: 0.33333333, cash: 49.99 }],
  ['no conversion unless a field is being edited', { coins: 2, cash: 300 }, { price: 200 }, { coins: 2, cash: 300 }],
  ['clears the other field when a field is cleared', { coins: 0.02, source: 'CURRENCY' }, {}, {}],
  ['no conversion without a price', { coins: 2, cash: 7, source: 'CURRENCY' }, { price: 0 }, { coins: 2, cash: 7 }],
])('converts between coins and cash in a crypto order (%s)', (_, typed, differences, { coins, cash }) => {
  const result = calculateCoinsAndCash(typed, { ...market, ...differences });
  expect([result.coins, result.cash]).toEqual([coins, cash]);
});
