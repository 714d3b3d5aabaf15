/*
 * Checks individual messages in several languages by rendering `useLocale` inside a provider that
 * holds the funding translations.
 */
import { renderHook } from '@testing-library/react-native';
import { Locale, LocaleProvider, useLocale } from '~/design-system';
import { BankAccountPageMessages } from '../bank-accounts/records/bankAccountMessages';
import { message, translations } from './index';

const { bankAccountPageTitle, bankAccountPageDisabled } = BankAccountPageMessages;

// `Locale.th` has no entry in `translations`, so its row covers the fallback to English. The two
// `Disabled` rows expect the English word although Japanese and simplified Chinese have files.
test.each([
  [Locale.en, bankAccountPageTitle, 'Bank Accounts Profiles'],
  [Locale.nl, bankAccountPageTitle, 'Bank Accounts'],
  [Locale.nl, message('common.cancel'), 'Annuleren'],
  [Locale.cz, message('common.cancel'), 'Zrušit'],
  [Locale.ja, bankAccountPageDisabled, 'Disabled'],
  [Locale.zhCN, bankAccountPageDisabled, 'Disabled'],
  [Locale.th, message('common.deposit'), 'Deposit'],
])('%s: %j reads "%s"', (locale, text, expected) => {
  const { result } = renderHook(useLocale, {
    wrapper: ({ children }) => (
      <LocaleProvider translations={translations} locale={locale}>
        {children}
      </LocaleProvider>
    ),
  });
  expect(result.current.lang(text)).toBe(expected);
});
