/*
 * Checks the functions behind the chart log directly, without rendering the list. The formatter
 * must turn a message into a title, a few summary lines and a shortened body, while the request ID
 * decides the colour and label of an entry.
 */
import { correlationAccent, extractRequestIdFromLogMessage, shortRequestIdLabel } from './correlationAccent';
import { formatChartDebugLogMessage } from './formatChartDebugLogMessage';

/**
 * Lets the tests read the title, summary and body without checking the kind each time. A raw
 * result fails the test at once.
 */
const format = (message: unknown) => {
  const formatted = formatChartDebugLogMessage(JSON.stringify(message));
  if (formatted.kind === 'raw') throw new Error('Expected a structured message');
  return formatted;
};
/**
 * The times run from 0 to 299, which gives the summary `time: 0 → 299`.
 */
const candles = Array.from({ length: 300 }, (_, index) => ({ time: index }));

test.each<[name: string, message: unknown, title: string, lines: string[]]>([
  ['null', null, 'JSON', []],
  ['a list', [1], 'JSON', []],
  ['candles', { type: 'CANDLE_PAYLOAD_DATA', payload: { payload: candles } }, '', ['bars: 300', 'time: 0 → 299']],
  ['no candles', { type: 'CANDLE_PAYLOAD_DATA', payload: { payload: [] } }, '', ['bars: 0']],
  [
    'failed candles',
    { type: 'CANDLE_PAYLOAD_DATA', requestId: 'r1', payload: null },
    '',
    ['requestId: r1', 'payload: null'],
  ],
  [
    'a request for candles',
    {
      type: 'REQUEST_CANDLES',
      requestId: 'r2',
      payload: { chartSymbol: 'EURUSD', chartInterval: 'H1', chartFrom: 5, chartTo: 12, chartCountBack: 300 },
    },
    '',
    ['requestId: r2', 'symbol: EURUSD', 'interval: H1', 'range: 5 → 12 (7 ms)', 'countBack: 300'],
  ],
  [
    'an instrument',
    { type: 'SYMBOL_PAYLOAD_DATA', payload: { payload: { id: 1, category: 'CURRENCY', name: 'EUR/USD' } } },
    '',
    ['name: EUR/USD', 'category: CURRENCY'],
  ],
  [
    'authentication data',
    { type: 'AUTH_DATA_RESPONSE', payload: { authToken: '•••', account: 'x'.repeat(40), type: null, fund: {} } },
    '',
    ['authToken: •••', `account: ${'x'.repeat(36)}…`, 'type: null', 'fund: {…}'],
  ],
  ['an error', { type: 'THROW_ERROR', payload: 'No candles' }, '', ['payload: No candles']],
])('shows a short summary of a chart message in the debug log if it contains %s', (_, message, title, lines) => {
  const formatted = format(message);
  // An empty title in the table means that the message's own type is expected.
  expect(formatted.title).toBe(title || (message as { type: string }).type);
  expect(formatted.summaryLines).toEqual(lines);
});

test('truncates long lists, objects and strings in the chart log', () => {
  expect(formatChartDebugLogMessage('abc')).toEqual({ kind: 'raw', text: 'abc' });
  const many = Object.fromEntries(Array.from({ length: 30 }, (_, index) => [`k${index}`, index]));
  // The shortened body must still be valid JSON, or parsing it would throw here.
  const copy = JSON.parse(format({ candles, many, text: 'x'.repeat(200) }).expandedBody);
  expect(copy.candles).toHaveLength(5);
  // Four candles are kept and the marker is the fifth item: 300 - 4 = 296.
  expect(copy.candles[4]).toBe('… +296 more');
  // Of the 30 keys 24 are kept, and an extra key counts the other 6.
  expect(copy.many['…']).toBe('+6 keys');
  expect(copy.text).toBe(`${'x'.repeat(160)}…`);
  // Wraps an empty object twelve times, which is deeper than the formatter follows.
  const deep = Array.from({ length: 12 }).reduce<object>((inner) => ({ inner }), {});
  expect(format(deep).expandedBody).toContain('[depth]');
});

// Up to eight characters an ID stays whole; a longer one keeps only its last eight.
test.each([
  ['a-b', 'a-b'],
  ['123456789', '23456789'],
  ['3f2504e0-4f89-11d3-9a0c-0305e82c3301', 'e82c3301'],
])('labels a request with the ID "%s" as "%s" in the chart log', (id, label) =>
  expect(shortRequestIdLabel(id)).toBe(label),
);

test('chooses the colour of an entry in the chart log according to its request ID', () => {
  const id = extractRequestIdFromLogMessage('{"requestId":"3f2504e0-4f89-11d3-9a0c-0305e82c3301"}');
  expect(correlationAccent(id)).toMatchObject({ stripeColor: '#0e7490', shortLabel: 'e82c3301' });
  // `null` is valid JSON without any fields, so reading the ID must not throw.
  expect(extractRequestIdFromLogMessage('null')).toBeUndefined();
  expect(correlationAccent(undefined).shortLabel).toBeUndefined();
});
