import { Locale } from '~/design-system/funding';
import { getAuth0Locale, getBraintreeLocale, getLanguageKey, getLocale, getPlaidLocale, setLocale } from '~/page-kit';
import { cookies } from '~/platform/cookies';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { DEFAULT_LOCALE, getLocales, getMessages, LOCALES } from './LOCALES';
import { useDateFormatters } from './useDateFormatters';

let cookie: string | undefined;
beforeEach(() => {
  cookie = undefined;
  jest.spyOn(cookies, 'get').mockImplementation((name) => (name === 'torvek_lang' ? cookie : undefined));
  jest.spyOn(cookies, 'set').mockImplementation((_, value) => void (cookie = value));
});

test.each([
  [undefined, ['en', 'en', 'en', 'en']],
  ['pt', ['pt', 'pt-PT', 'pt', 'en']],
  ['cns', ['zh-CN', 'zh-CN', 'zh_CN', 'en']],
  ['zh-TW', ['en', 'en', 'en', 'en']],
  ['ua', ['uk', 'ua', 'ua', 'ua']],
  ['PT', ['en', 'en', 'en', 'en']],
  ['constructor', ['en', 'en', 'en', 'en']],
])('maps the language cookie %s to the codes %j', (value, codes) => {
  cookie = value;
  expect([getLocale(), getAuth0Locale(), getBraintreeLocale(), getPlaidLocale()]).toEqual(codes);
});

test('stores the language key in the cookie, or "en" for an unsupported language', () => {
  setLocale(Locale.cz);
  expect([cookie, getLocale()]).toEqual(['cz', Locale.cz]);
  setLocale(Locale.ko);
  expect(cookie).toBe('en');
});

test('lists 16 languages, with Dutch in twelfth position', () => {
  expect(getLocales().map(({ label }) => label)).toHaveLength(16);
  expect(getLocales()[11]).toBe(LOCALES.nl);
  expect([getLanguageKey(Locale.zhCN), getLanguageKey(Locale.ko)]).toEqual(['cns', 'en']);
});

test("returns the messages for the given language, defaults to the cookie's language, and falls back to English", () => {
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
  expect(formatDateTime('2024-01-05T14:07:00+09:00')).toMatch(/^January 5, 2024 2:07\sPM$/);
});
