/*
 * Checks the text that `lang` returns for hub messages when only a LocaleProvider surrounds the
 * hook. Each row expects an English text, also those with a German, Russian or Polish locale.
 */
import { renderHook } from '@testing-library/react-native';
import { Locale, LocaleProvider, useLocale } from '~/design-system';
import { hubMessages, message, translations } from './index';

test.each([
  [Locale.en, hubMessages.action.metaTrader4, 'MetaTrader4'],
  [Locale.en, hubMessages.accounts.table.columns.name, 'Account Name'],
  [Locale.de, hubMessages.accountsInformation.tradeCFD, 'Trade CFDs:'],
  [Locale.de, hubMessages.cfdFunnel.taxDeclaration_kel, 'US Tax Declaration for US Share CFDs and ETF CFDs'],
  [Locale.ru, message('StatementsList.title'), 'My Requested Statements'],
  // The hub has no Polish.
  [Locale.pl, hubMessages.cancel, 'Cancel'],
])('%s: a text without a translation reads as its message does: %j, "%s"', (locale, text, expected) => {
  // The locale comes from the row, so each case mounts a provider of its own.
  const { result } = renderHook(useLocale, {
    wrapper: ({ children }) => (
      <LocaleProvider translations={translations} locale={locale}>
        {children}
      </LocaleProvider>
    ),
  });
  expect(result.current.lang(text)).toBe(expected);
});
