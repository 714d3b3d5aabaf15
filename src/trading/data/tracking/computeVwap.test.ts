/*
 * Checks average fill prices, including partly used levels and orders that can't be filled.
 */
import { computeVwap } from './computeVwap';

const book = [
  { price: 1.1, liquidity: 500 },
  { price: 1.1002, liquidity: 1000 },
];

// 1000 units: (500 × 1.1 + 500 × 1.1002) / 1000 = 1.1001.
test.each([
  [1000, book, '1.1001'],
  [500, book, '1.1'],
  [1501, book, undefined],
  [7, [{ price: 1.3 }], '1.3'],
  [1, [], undefined],
  [0, book, undefined],
  [NaN, book, undefined],
])(
  'an order for %d units that is filled from the order book %j has an average price of %s',
  (quantity, levels, average) => {
    expect(computeVwap(quantity, levels)).toBe(average);
  },
);
