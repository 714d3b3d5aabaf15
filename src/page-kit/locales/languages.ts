import { Locale } from '~/design-system/funding';
import { cookies } from '~/platform/cookies';

export const COOKIE_LANGUAGE = 'torvek_lang';

/**
 * Creates an entry with a language's own name and its codes in external services. The translated messages are in the
 * funding and hub packages.
 */
const language = (
  locale: Locale,
  label: string,
  auth0Locale: string = locale,
  braintreeLocale = auth0Locale,
  plaidLocale = 'en',
) => ({ locale, label, auth0Locale, braintreeLocale, plaidLocale });

export const languages = {
  cns: language(Locale.zhCN, '简体', 'zh-CN', 'zh_CN'),
  cnt: language(Locale.zhTW, '繁體', 'zh-TW', 'zh_TW'),
  de: language(Locale.de, 'Deutsch'),
  en: language(Locale.en, 'English'),
  es: language(Locale.es, 'Español', 'es', 'es', 'es'),
  fr: language(Locale.fr, 'Français', 'fr', 'fr', 'fr'),
  it: language(Locale.it, 'Italiano'),
  ja: language(Locale.ja, '日本語'),
  pt: language(Locale.pt, 'Português', 'pt-PT', 'pt'),
  pl: language(Locale.pl, 'Polski', 'pl', 'pl', 'pl'),
  // Starts with a Latin P, which looks like the Cyrillic letter.
  ru: language(Locale.ru, 'Pусский'),
  lt: language(Locale.lt, 'Lietuvių', 'lt', 'lt', 'lt'),
  lv: language(Locale.lv, 'Latviešu', 'lv', 'lv', 'lv'),
  ua: language(Locale.ua, 'Українська', 'ua', 'ua', 'ua'),
  cz: language(Locale.cz, 'Čeština', 'cz', 'cz', 'cz'),
  nl: language(Locale.nl, 'Nederlands', 'nl', 'nl', 'nl'),
};
export type Language = ReturnType<typeof language>;
export type SupportedLocale = keyof typeof languages;

const defaultLanguageKey = 'en';

export const languageKeys = Object.keys(languages) as SupportedLocale[];

/**
 * Returns the key if it is a valid language key such as "cns". Falls back to English for anything else, such as "zh-CN"
 * or "constructor".
 */
export const parseLanguageKey = (key?: string | null): SupportedLocale =>
  languageKeys.find((languageKey) => languageKey === key) ?? defaultLanguageKey;

/** Returns the language key for a locale such as "zh-CN". Falls back to English for unsupported locales. */
export const getLanguageKey = (locale: Locale): SupportedLocale =>
  languageKeys.find((key) => languages[key].locale === locale) ?? defaultLanguageKey;

/** Returns the language from the browser's cookie. On phones, use `useLocale()` instead. */
export const getSavedLanguage = () => languages[parseLanguageKey(cookies.get(COOKIE_LANGUAGE))];
export const getLocale = () => getSavedLanguage().locale;
export const getAuth0Locale = () => getSavedLanguage().auth0Locale;
export const getBraintreeLocale = () => getSavedLanguage().braintreeLocale;
export const getPlaidLocale = () => getSavedLanguage().plaidLocale;

export const setLocale = (locale: Locale) => cookies.set(COOKIE_LANGUAGE, getLanguageKey(locale));
