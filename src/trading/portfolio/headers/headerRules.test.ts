/*
 * Checks the pure rules behind the account header: which number each stat picks from an account,
 * how that number becomes text for a currency and language, when it is highlighted, and how
 * selected filters are counted. No component is rendered; the functions are called directly with
 * small literal accounts.
 */
import { Locale } from '~/design-system';
import { createLocaleRecord } from '../../../design-system/foundations/locale/localeRecord';
import { accountStats, formatStat, getStatColorRole } from '../../components/account-stats/accountStats';
import { countActiveFilters } from './SortFilterButton';
import { StatType } from '../../components/account-stats/StatType';

const locales = { en: createLocaleRecord(Locale.en, []), de: createLocaleRecord(Locale.de, []) };

// A balance of 0 is shown as a bare "0", while an absent value becomes "-". The margin level is
// hidden only when the used margin is known to be 0: with `marginUsed` left out, 153.456 still
// appears as "153.46%". Without a currency the amount keeps its two decimals.
test.each([
  [StatType.Balance, { balance: 1234.5 }, 'USD', 'en', '$1,234.50'],
  [StatType.Balance, { balance: 1234.5 }, 'EUR', 'de', '1.234,50 €'],
  [StatType.Balance, { balance: 0 }, 'USD', 'en', '0'],
  [StatType.Balance, {}, 'USD', 'en', '-'],
  [StatType.Equity, { netAccountValue: 10 }, 'DKK', 'en', 'DKK10.00'],
  [StatType.Equity, { netAccountValue: 10 }, undefined, 'en', '10.00'],
  [StatType.TotalProfit, { unrealisedPL: -25 }, 'USD', 'en', '-$25.00'],
  [StatType.MarginLevel, { margin: { marginLevel: 153.456, marginUsed: 1200 } }, 'USD', 'en', '153.46%'],
  [StatType.MarginLevel, { margin: { marginLevel: 153.456 } }, 'USD', 'en', '153.46%'],
  [StatType.MarginLevel, { margin: { marginLevel: 153.456, marginUsed: 0 } }, 'USD', 'en', '-'],
  [StatType.MarginLevel, {}, 'USD', 'en', '-'],
] as const)(
  'formats account values for the account currency and language (%s of %j, currency %s, language %s: "%s")',
  (type, account, currency, language, expected) => {
    expect(formatStat(type, accountStats[type].select(account), currency, locales[language])).toBe(expected);
  },
);

// Both conditions must hold for the success colour: a loss of 25 and a balance of 25 keep the
// primary one.
test.each([
  [StatType.TotalProfit, 25, 'fontSuccess'],
  [StatType.TotalProfit, -25, 'fontPrimary'],
  [StatType.Balance, 25, 'fontPrimary'],
])('highlights the total profit if it is positive (%s, %s: %s)', (type, value, role) => {
  expect(getStatColorRole(type, value)).toBe(role);
});

test('counts the selected filters across all categories', () => {
  // Values are counted, not categories: two directions plus one status make 3.
  expect(countActiveFilters({ direction: ['LONG', 'SHORT'], status: ['FILLED'] })).toBe(3);
  expect(countActiveFilters(undefined)).toBe(0);
});
