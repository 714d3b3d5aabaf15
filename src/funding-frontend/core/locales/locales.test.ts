import { Locale } from '~/design-system/funding';
import { cookies } from '~/platform/cookies';
import { getAuth0Locale, getBraintreeLocale, getLocale, getPlaidLocale, languageKey, setLocale } from './languages';
import { DEFAULT_LOCALE, getLocales, getMessages, LOCALES } from './LOCALES';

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
  ['zh-TW', ['zh-TW', 'zh-TW', 'zh_TW', 'en']],
  ['ua', ['uk', 'ua', 'ua', 'ua']],
  ['PT', ['en', 'en', 'en', 'en']],
  ['constructor', ['en', 'en', 'en', 'en']],
])('the cookie %s gives the codes %j', (value, codes) => {
  cookie = value;
  expect([getLocale(), getAuth0Locale(), getBraintreeLocale(), getPlaidLocale()]).toEqual(codes);
});

test('a language is kept under its key, and one without a row as English', () => {
  setLocale(Locale.cz);
  expect([cookie, getLocale()]).toEqual(['cz', Locale.cz]);
  setLocale(Locale.ko);
  expect(cookie).toBe('en');
});

test('sixteen languages, Dutch in the twelfth place; without texts of its own a language speaks English', () => {
  expect(getLocales().map(({ label }) => label)).toHaveLength(16);
  expect(getLocales()[11]).toBe(LOCALES.nl);
  expect(languageKey('zh-CN')).toBe('cns');
  expect(getMessages('nothing')).toBe(DEFAULT_LOCALE.messages);
  expect(getMessages('de')['BankDepositInstructions.bpayTitle']).toBe('BPAY Instructions');
});
