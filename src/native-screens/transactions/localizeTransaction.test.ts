/*
 * Tests the rounding of amounts, the conversion of transactions to list rows, the formatting of
 * fees for the details, and the sort order of rows. Small helpers fill in the required fields, so
 * that a case names only the fields it is about. The sort cases convert their rows with
 * `localizeTransaction` first, so the compare function gets the same kind of rows as in the list.
 */
import { createLocaleRecord } from '~/design-system/foundations/locale/localeRecord';
import { Locale } from '~/design-system/older';
import { type NativeTransaction } from '../engine/transactionsToMap';
import { TransactionType } from '../engine/engineApi';
import { TransactionLabel } from '../enumerations';
import { formatTransactionValues, roundValue } from '../shared/formatTransactionValues';
import { translations } from '../translations';
import { compareByProperty, type TransactionSortField, TransactionsSortOrder } from './compareByProperty';
import { localizeTransaction } from './localizeTransaction';

/**
 * Uses the app's own translations, so expected titles such as "Order 41 cancelled" depend on the
 * English texts.
 */
const englishLocale = createLocaleRecord(Locale.en, [translations]);
/**
 * `fields` is spread last and so replaces the defaults. A case that names no type is an order
 * fill.
 */
const createTransaction = (fields: Partial<NativeTransaction>): NativeTransaction => ({
  id: '7',
  time: '2025-01-07T14:00:00Z',
  type: TransactionType.OrderFill,
  label: '',
  ...fields,
});
/**
 * Goes through the list's format options, which hide fees of 0.
 */
const localizeTestTransaction = (fields: Partial<NativeTransaction>) =>
  localizeTransaction(createTransaction(fields), englishLocale);

// Halves are rounded to the even digit: 0.125 becomes 0.12, but 0.135 becomes 0.14. 0.575 and
// 10.075 have no exact binary form, so these cases fail if the binary value is rounded instead of
// the decimal digits. Trailing zeros are dropped, and text that isn't a number gives undefined.
test.each([
  ['0.125', '0.12'],
  ['0.135', '0.14'],
  ['2.345', '2.34'],
  ['0.575', '0.58'],
  ['10.075', '10.08'],
  ['3.00', '3'],
  ['', undefined],
  ['none', undefined],
])('rounds the amount "%s" to %s', (value, rounded) => {
  expect(roundValue(value)).toBe(rounded);
});

// `toMatchObject` ignores fields that a case doesn't list, but a field listed as undefined is
// checked. Names ending in `T` hold the text for display: the payment of "-250" has the raw amount
// "250" and the text "250.00".
test.each<[string, Partial<NativeTransaction>, object]>([
  ['removes the sign of a payment', { amount: '-250' }, { amount: '250', amountT: '250.00' }],
  [
    'shows daily financing as a signed amount',
    { type: TransactionType.DailyFinancing, financing: '-0.52' },
    { amount: '-0.52', amountT: '-0.52', financing: undefined },
  ],
  [
    'shows a dividend as a signed amount',
    { type: TransactionType.DividendAdjustment, dividendAdjustment: '12.4' },
    { amount: '12.4', amountT: '+12.40' },
  ],
  [
    'shows the distance of a stop loss that has no price',
    { type: TransactionType.TrailingStopLossOrder, distance: '0.005' },
    { trailingStop: '0.005', trailingStopT: '0.00500', price: undefined, priceT: '' },
  ],
  ['shows a fee as a negative amount', { commission: '1.5' }, { commission: '-1.5', commissionT: '-1.50' }],
  ['hides a fee of 0', { commission: '0' }, { commission: undefined, commissionT: '' }],
  ['removes the sign of the units', { units: '-10000' }, { units: '10000', unitsT: '10,000' }],
  ['uses the default precision instead of 0', { price: '1.2', instrumentDisplayPrecision: 0 }, { priceT: '1.20000' }],
  [
    'includes the order ID in the title',
    { label: TransactionLabel.OrderCancelled, orderID: '41' },
    { label: 'Order 41 cancelled' },
  ],
])('formats the values of a transaction for display (%s)', (_, fields, expected) => {
  expect(localizeTestTransaction(fields)).toMatchObject(expected);
});

// Calls the formatter directly, because `localizeTransaction` has fixed options. With signs shown,
// a fee of -1 is a gain for the user and reads "+1.00". A missing fee gives an empty text, unlike
// a fee of 0.
test('the details of a transaction include fees of 0', () => {
  const formatOptions = { showsZeroFees: true, showsFeeSigns: true };
  const values = formatTransactionValues(
    createTransaction({ commission: '0', guaranteedExecutionFee: '-1' }),
    englishLocale,
    formatOptions,
  );
  expect(values).toMatchObject({ commissionT: '0.00', guaranteedExecutionFeeT: '+1.00' });
  expect(formatTransactionValues(createTransaction({}), englishLocale, formatOptions).commissionT).toBe('');
});

const { Ascending, Descending } = TransactionsSortOrder;

test.each<[TransactionSortField, TransactionsSortOrder, Partial<NativeTransaction>[], number[]]>([
  ['price', Descending, [{ price: '1.2' }, {}, { price: '1.1' }], [0, 2, 1]],
  ['price', Ascending, [{ price: '1.2' }, {}, { price: '1.1' }], [2, 0, 1]],
  ['units', Ascending, [{ units: '-7' }, { units: '5' }, { units: '-5' }], [1, 2, 0]],
  ['netPL', Descending, [{ netPL: '-3' }, { netPL: 'none' }, { netPL: '20' }, { netPL: '3' }], [2, 3, 0, 1]],
  ['id', Descending, [{ id: '9' }, { id: '10' }], [1, 0]],
  ['instrumentDisplayName', Ascending, [{ instrumentDisplayName: 'a' }, { instrumentDisplayName: 'Z' }], [1, 0]],
])('sorts transactions by the field "%s" in the order "%s"', (field, order, rows, expected) => {
  // `indexOf` finds rows by identity in their input order. This needs `toSorted`, which copies the
  // array; `sort` would reorder `data` itself, and the positions would always be 0, 1, 2 and so
  // on.
  const data = rows.map(localizeTestTransaction);
  expect(data.toSorted(compareByProperty(field, order)).map((row) => data.indexOf(row))).toEqual(expected);
});
