/*
 * Checks which texts, number formats and country names each language gets, including where a
 * translation is missing. The first table renders `useLocale` with the funding translations alone,
 * the second goes through the shared funding set-up, and the third loads the country files
 * directly.
 */
import { renderHook } from '@testing-library/react-native';
import { Locale, LocaleProvider, useLocale } from '~/design-system';
import { setUpFundingTest } from '../../../test/setUpFundingTest';
import { BankAccountPageMessages } from '../bank-accounts/records/bankAccountMessages';
import { loadCountryNames } from './countries';
import { message, translations } from './index';

const { bankAccountPageTitle, bankAccountPageDisabled } = BankAccountPageMessages;

test.each([
  [Locale.en, bankAccountPageTitle, 'Bank Accounts Profiles'],
  [Locale.nl, bankAccountPageTitle, 'Bank Accounts'],
  [Locale.nl, message('common.cancel'), 'Annuleren'],
  [Locale.cz, message('common.cancel'), 'Zrušit'],
  [Locale.ja, bankAccountPageDisabled, 'Disabled'],
  [Locale.zhCN, bankAccountPageDisabled, 'Disabled'],
  [Locale.th, message('common.deposit'), 'Deposit'],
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

// Korean and Vietnamese have no funding texts, so the words are English while numbers still follow
// the locale. Polish doesn't group four-digit numbers, hence `1234,5`.
test.each([
  [Locale.ko, 'Cancel, Select, 1,234.5'],
  [Locale.vi, 'Cancel, Select, 1.234,5'],
  [Locale.pl, 'Anuluj, Wybierz, 1234,5'],
])('in the language %s, formats text and numbers as "%s"', async (locale, text) => {
  const { renderHook } = await setUpFundingTest({ locale });
  const { lang, num } = renderHook(useLocale).result.current;
  expect([lang(message('common.cancel')), lang('select'), num(1234.5)].join(', ')).toBe(text);
});

// Dutch has translated messages but no file of country names, so it expects the English name.
test.each([
  [Locale.de, 'Deutschland'],
  [Locale.pl, 'Niemcy'],
  [Locale.ja, 'ドイツ'],
  [Locale.nl, 'Germany'],
])('in the language %s, calls Germany "%s"', async (locale, name) => {
  expect((await loadCountryNames(locale))['country.DE']).toBe(name);
});
