/*
 * Checks how the language cookie determines locale codes and messages, and how dates are
 * formatted. The cookie is simulated by a variable that is cleared before each test.
 */
import { Locale } from '~/design-system/funding';
import { getAuth0Locale, getBraintreeLocale, getLanguageKey, getLocale, getPlaidLocale, setLocale } from '~/page-kit';
import { cookies } from '~/platform/cookies';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { DEFAULT_LOCALE, getLocales, getMessages, LOCALES } from './LOCALES';
import { useDateFormatters } from './useDateFormatters';

let cookie: string | undefined;
beforeEach(() => {
  cookie = undefined;
  // Reads and writes share the variable, so a language stored by `setLocale` is what `getLocale`
  // reads next.
  jest.spyOn(cookies, 'get').mockImplementation((name) => (name === 'torvek_lang' ? cookie : undefined));
  jest.spyOn(cookies, 'set').mockImplementation((_, value) => void (cookie = value));
});

// The codes are those of the app, Auth0, Braintree and Plaid, in this order. Keys are
// case-sensitive, so `PT` gives English, and so does a locale code such as `zh-TW`.
test.each([
  [undefined, ['en', 'en', 'en', 'en']],
  ['pt', ['pt', 'pt-PT', 'pt', 'en']],
  ['cns', ['zh-CN', 'zh-CN', 'zh_CN', 'en']],
  ['zh-TW', ['en', 'en', 'en', 'en']],
  ['ua', ['uk', 'ua', 'ua', 'ua']],
  ['PT', ['en', 'en', 'en', 'en']],
  ['constructor', ['en', 'en', 'en', 'en']],
])('converts the language cookie %s to the language codes %j', (value, codes) => {
  cookie = value;
  expect([getLocale(), getAuth0Locale(), getBraintreeLocale(), getPlaidLocale()]).toEqual(codes);
});

test('stores "en" in the language cookie if the selected language is not supported', () => {
  setLocale(Locale.cz);
  expect([cookie, getLocale()]).toEqual(['cz', Locale.cz]);
  setLocale(Locale.ko);
  expect(cookie).toBe('en');
});

test('offers 16 languages in a fixed order', () => {
  expect(getLocales().map(({ label }) => label)).toHaveLength(16);
  expect(getLocales()[11]).toBe(LOCALES.nl);
  expect([getLanguageKey(Locale.zhCN), getLanguageKey(Locale.ko)]).toEqual(['cns', 'en']);
});

// Without a key the cookie decides, while an explicit `cz` overrides it. Unknown keys return the
// very same object as the default locale.
test('falls back to English if there are no messages for a language', () => {
  cookie = 'nl';
  expect([getMessages(), getMessages(null), getMessages('cz')].map((texts) => texts['common.cancel'])).toEqual([
    'Annuleren',
    'Annuleren',
    'Zrušit',
  ]);
  for (const key of ['', 'zh-CN', 'constructor']) expect(getMessages(key)).toBe(DEFAULT_LOCALE.messages);
});

test('formats an invalid date as "-"', async () => {
  const { renderHook } = await setUpFundingTest();
  const { formatDay, formatTime, formatDateTime } = renderHook(() => useDateFormatters()).result.current;
  expect([formatDay('soon'), formatTime('soon'), formatDateTime('soon')]).toEqual(['-', '-', '-']);
  // `\s` also accepts the narrow no-break space that some ICU versions put before "PM".
  expect(formatDateTime('2024-01-05T14:07:00+09:00')).toMatch(/^January 5, 2024 2:07\sPM$/);
});
