/*
 * Checks how the language cookie selects locale settings and translations, and what is stored when
 * the language changes. An in-memory variable stands in for the cookie, so reads and writes meet
 * without a browser.
 */
import { Locale } from '~/design-system';
import { cookies } from '~/platform/cookies';
import {
  DEFAULT_LOCALE,
  getAuth0Locale,
  getDateFormat,
  getLiveChatLocale,
  getLocale,
  getLocales,
  getMessages,
  HUB_LOCALES,
  setLocale,
} from './HUB_LOCALES';

let cookie: string | undefined;
beforeEach(() => {
  cookie = undefined;
  // Answers only to the language cookie's name, so reading a different cookie would yield the
  // English defaults.
  jest.spyOn(cookies, 'get').mockImplementation((name) => (name === 'torvek_lang' ? cookie : undefined));
  jest.spyOn(cookies, 'set').mockImplementation((_, value) => void (cookie = value));
});

test.each([
  [undefined, ['en', 'en', 'en', 'MM/dd/yyyy']],
  ['pt', ['pt', 'pt-PT', 'pt-PT', 'dd/MM/yyyy']],
  ['cns', ['zh-CN', 'zh-CN', 'zh-CN', 'yyyy/MM/dd']],
  ['zh-CN', ['en', 'en', 'en', 'MM/dd/yyyy']],
  ['DE', ['en', 'en', 'en', 'MM/dd/yyyy']],
  ['constructor', ['en', 'en', 'en', 'MM/dd/yyyy']],
  // Polish is supported only on the funding pages.
  ['pl', ['en', 'en', 'en', 'MM/dd/yyyy']],
])('with the language cookie "%s", returns the locale settings %j', (value, expected) => {
  // Keys must match exactly, so "DE" and the locale name "zh-CN" fall back to English. So does
  // "constructor", which objects inherit but which isn't a language key.
  cookie = value;
  expect([getLocale(), getAuth0Locale(), getLiveChatLocale(), getDateFormat()]).toEqual(expected);
});

test('returns the translations for the language in the cookie if no language is given', () => {
  cookie = 'fr';
  // Only null and undefined read the cookie. Other unknown keys give English, even while the
  // cookie says French.
  expect(getMessages()).toBe(HUB_LOCALES.fr.messages);
  expect(getMessages(null)).toBe(HUB_LOCALES.fr.messages);
  expect(getMessages('de')).toBe(HUB_LOCALES.de.messages);
  expect(getMessages('')).toBe(DEFAULT_LOCALE.messages);
  expect(HUB_LOCALES.fr.messages).not.toBe(DEFAULT_LOCALE.messages);
});

test("stores English as the user's language if the selected language isn't supported", () => {
  // The cookie holds the language key, not the locale name, so `zhTW` is stored as "cnt".
  const storedKeys = [Locale.ja, Locale.zhTW, Locale.th].map((locale) => {
    setLocale(locale);
    return cookie;
  });
  expect(storedKeys).toEqual(['ja', 'cnt', 'en']);
});

test('lists the ten available languages in a fixed order', () => {
  expect(getLocales().map(({ label }) => label)).toEqual(
    '简体,繁體,Deutsch,English,Español,Français,Italiano,日本語,Português,Pусский'.split(','),
  );
  // A given locale takes precedence over the cookie, which is unset here.
  expect(getLiveChatLocale(Locale.zhTW)).toBe('zh-TW');
});
