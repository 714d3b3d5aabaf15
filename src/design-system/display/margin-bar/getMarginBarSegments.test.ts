/*
 * Checks how margin amounts become bar segments and a percentage text. Each table row lists the
 * amounts, the expected text and the type and percentage of the expected segments, with the
 * order's segment second if there is one. The last test covers a rejected order, which fills the
 * bar although no required margin is given.
 */
import { Margin } from './enumerations';
import { getMarginBarSegments, type MarginAmounts } from './getMarginBarSegments';

const { Used, Required, Closeout, NotEnoughMargin } = Margin;
type Segment = [Margin, number];

/**
 * Omitted arguments stay undefined. For createAmounts(25), the available margin therefore defaults
 * to 100, and the used share is 25 / 125 = 20%.
 */
const createAmounts = (
  marginUsed?: number,
  marginAvailable?: number,
  marginRequired?: number,
  marginPercent?: number,
) => ({
  marginUsed,
  marginAvailable,
  marginRequired,
  marginPercent,
});

// The rows with 50 and 80 used lie exactly on the limits and show that both are inclusive. An
// order is judged by the sum: 20 used and 40 required make 60 of 100, so its segment becomes
// Closeout while the used one stays Used.
test.each<[string, MarginAmounts, string, Segment[]]>([
  ['enough margin', createAmounts(30, 70), '30.00', [[Used, 30]]],
  ['an account that uses half of its margin', createAmounts(50, 50), '50.00', [[Closeout, 50]]],
  ['an account that uses most of its margin', createAmounts(80, 20), '80.00', [[NotEnoughMargin, 80]]],
  ['an overdrawn account', createAmounts(50, -10), '100.00', [[NotEnoughMargin, 100]]],
  [
    'a small order',
    createAmounts(20, 80, 10),
    '30.00',
    [
      [Used, 20],
      [Required, 10],
    ],
  ],
  [
    'an order that comes close to a closeout',
    createAmounts(20, 80, 40),
    '60.00',
    [
      [Used, 20],
      [Closeout, 40],
    ],
  ],
  [
    'an order that is too large',
    createAmounts(20, 80, 90),
    '100.00',
    [
      [Used, 20],
      [NotEnoughMargin, 80],
    ],
  ],
  ['an empty account', createAmounts(0, 0), '0.00', [[Used, 0]]],
  [
    'an order on an empty account',
    createAmounts(0, 0, 5),
    '100.00',
    [
      [Used, 0],
      [NotEnoughMargin, 100],
    ],
  ],
  ['a missing available margin', createAmounts(25), '20.00', [[Used, 20]]],
  ['an invalid available margin', createAmounts(25, NaN), '20.00', [[Used, 20]]],
  ['a given percentage', createAmounts(10, 90, 0, 45), '45.00', [[Used, 45]]],
])('returns the margin bar segments for %s', (_, amounts, percent, segments) => {
  const { used, required, percent: text } = getMarginBarSegments(amounts);
  const actualSegments = required ? [used, required] : [used];
  expect(actualSegments.map(({ type, percentage }) => [type, percentage])).toEqual(segments);
  expect(text).toBe(percent);
});

test('fills the margin bar completely if the order was rejected', () => {
  expect(getMarginBarSegments(createAmounts(20, 80), true)).toMatchObject({
    required: { type: NotEnoughMargin, percentage: 80 },
    percent: '100.00',
  });
});
