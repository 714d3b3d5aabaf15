import { calculateCoinsAndCash, type CoinsAndCash } from './coinsAndCash';

const market = { price: 150, homeRate: 1, displayPrecision: 2 };

test.each<[string, CoinsAndCash, Partial<typeof market> & { contractSize?: number }, CoinsAndCash]>([
  ['coins follow the cash', { cash: 300, source: 'CURRENCY' }, {}, { coins: 2, cash: 300 }],
  ['cash in another currency', { cash: 276, source: 'CURRENCY' }, { homeRate: 0.92 }, { coins: 2, cash: 276 }],
  [
    'coins are cut, never rounded up',
    { cash: 100, source: 'CURRENCY' },
    { price: 140 },
    { coins: 0.71428571, cash: 100 },
  ],
  ['cash follows the coins', { coins: 0.5, source: 'UNIT' }, { price: 300, homeRate: 0.9 }, { coins: 0.5, cash: 135 }],
  ['cash is cut, too', { coins: 0.33333333, source: 'UNIT' }, {}, { coins: 0.33333333, cash: 49.99 }],
  ['a field that was left stands still', { coins: 2, cash: 300 }, { price: 200 }, { coins: 2, cash: 300 }],
  ['an emptied field empties the other one', { coins: 0.02, source: 'CURRENCY' }, {}, {}],
  ['without a price nothing follows', { coins: 2, cash: 7, source: 'CURRENCY' }, { price: 0 }, { coins: 2, cash: 7 }],
])('%s', (_, typed, differences, { coins, cash }) => {
  const result = calculateCoinsAndCash(typed, { ...market, ...differences });
  expect([result.coins, result.cash]).toEqual([coins, cash]);
});
