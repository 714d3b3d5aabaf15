/*
 * Checks how names, quantity units, closing messages and amounts are displayed, including missing
 * and malformed input.
 */
import { translations } from '../../translations';
import { formatNumericValue } from './amounts';
import { formatLongName, getInitials } from './names';
import { getPrecisionForSymbol, selectDependingOnSymbolType } from './symbols';
import { getVolumeMessageKeys } from './getVolumeMessageKeys';

// Names of up to 16 characters stay whole. Longer ones are cut to 16 and lose trailing spaces
// before the dots, so "United Kingdom  1" leaves no gap.
test.each([
  ['Germany 40 Index', 'Germany 40 Index'],
  ['Great Britain 100', 'Great Britain 10...'],
  ['United Kingdom  1', 'United Kingdom...'],
])('displays an instrument with the name "%s" as "%s"', (name, shown) => {
  expect(formatLongName(name)).toBe(shown);
});

// Only the first and last names count, and extra spaces are ignored.
test.each([
  ['  alex  van  morgan ', 'AM'],
  ['a', 'A'],
  ['   ', ''],
  [undefined, ''],
])('a user with the name "%s" has the initials "%s"', (name, initials) => {
  expect(getInitials(name)).toBe(initials);
});

// The third column is the result if the caller provides no ETF option: ETFs then use the CFD one.
// A missing symbol is treated like a currency pair.
test.each([
  ['EURUSD', 'lots', 'lots', 2],
  ['AAPL_CFD.US', 'cfd', 'cfd', 2],
  ['GOLDF_CFD.ETF', 'etf', 'cfd', 2],
  ['XAUUSD', 'lots', 'lots', 3],
  [undefined, 'lots', 'lots', 2],
])('order quantities for the instrument %s are shown in the unit "%s"', (symbol, unit, withoutEtf, decimals) => {
  expect(selectDependingOnSymbolType(symbol, { lots: 'lots', cfd: 'cfd', etf: 'etf' })).toBe(unit);
  expect(selectDependingOnSymbolType(symbol, { lots: 'lots', cfd: 'cfd' })).toBe(withoutEtf);
  expect(getPrecisionForSymbol(symbol)).toBe(decimals);
});

test.each(Object.entries(translations))(
  'in the language %s, the message about a closed quantity ends with the price',
  (_language, { translation }) => {
    const ids = ['EURUSD', 'AAPL_CFD.US', 'GOLDF_CFD.ETF'].map((symbol) => getVolumeMessageKeys(symbol).closedAt);
    // Languages have different plural rows, so missing ones are skipped.
    const texts = ids.flatMap((id) => [id, `${id}_0`, `${id}_plural`].flatMap((row) => translation[row] || []));
    // Without this check, the loop would pass if no texts were found.
    expect(texts.length).toBeGreaterThan(2);
    for (const text of texts) expect(text).toMatch(/{{price}}$/);
  },
);

test('displays missing, zero and negative amounts as a dash', () => {
  const values = [undefined, null, NaN, 0, -5, 5].map((value) => formatNumericValue(value, 2, (n, p) => n.toFixed(p)));
  expect(values).toEqual(['-', '-', '-', '-', '-', '5.00']);
});
