/*
 * Checks the texts that the hub's messages give in several languages. The first test wraps the
 * hook in a bare LocaleProvider, the second one uses the complete hub test setup.
 */
import { renderHook } from '@testing-library/react-native';
import { DateFormat, Locale, LocaleProvider, useLocale } from '~/design-system';
import { setUpHubTest } from '../../../test/setUpHubTest';
import { hubMessages, message, translations } from './index';

test.each([
  [Locale.en, hubMessages.action.metaTrader4, 'MetaTrader4'],
  [Locale.en, hubMessages.accounts.table.columns.name, 'Account Name'],
  [Locale.de, hubMessages.accountsInformation.tradeCFD, 'Trade CFDs:'],
  [Locale.de, hubMessages.cfdFunnel.taxDeclaration_kel, 'US Tax Declaration for US Share CFDs and ETF CFDs'],
  [Locale.ru, message('StatementsList.title'), 'My Requested Statements'],
])('in the language %s, translates %j as "%s"', (locale, text, expected) => {
  const { result } = renderHook(useLocale, {
    wrapper: ({ children }) => (
      <LocaleProvider translations={translations} locale={locale}>
        {children}
      </LocaleProvider>
    ),
  });
  expect(result.current.lang(text)).toBe(expected);
});

// Only the texts fall back to English. Numbers and dates still follow the locale, so 1234.5 is
// expected as "1234,5" in Polish but as "1,234.5" in Korean.
test.each([
  [Locale.pl, '1234,5', '04 mar 2026'],
  [Locale.ko, '1,234.5', '2026년 3월 4일'],
])('shows texts in English for the unsupported language %s', async (locale, number, day) => {
  // Shadows the imported renderHook, so that the hook runs inside the environment that
  // setUpHubTest has prepared.
  const { renderHook } = await setUpHubTest({ locale });
  const { lang, num, date } = renderHook(useLocale).result.current;
  expect([lang(hubMessages.confirm), lang(hubMessages.cancel), lang('loading')]).toEqual([
    'Confirm',
    'Cancel',
    'Loading',
  ]);
  // Months count from 0 in the Date constructor, so 2 is March.
  expect([num(1234.5), date(new Date(2026, 2, 4), DateFormat.DateAbrv)]).toEqual([number, day]);
});
