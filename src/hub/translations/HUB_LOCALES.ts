import { type Locale } from '~/design-system';
import { COOKIE_LANGUAGE, languages } from '~/page-kit';
import { cookies } from '~/platform/cookies';
import { translations } from './index';

const row = <Key extends keyof typeof languages>(key: Key, dateFormat: string) => {
  const { locale, label, auth0Locale, braintreeLocale } = languages[key];
  return {
    locale,
    label,
    auth0Locale,
    braintreeLocale,
    dateFormat,
    /** In browsers, empty until the language has been loaded. */
    get messages() {
      return translations[locale as keyof typeof translations].translation;
    },
  };
};

/** Supported languages by the key stored in the language cookie. */
export const HUB_LOCALES = {
  cns: row('cns', 'yyyy/MM/dd'),
  cnt: row('cnt', 'yyyy/MM/dd'),
  de: row('de', 'dd.MM.yyyy'),
  en: row('en', 'MM/dd/yyyy'),
  es: row('es', 'dd/MM/yyyy'),
  fr: row('fr', 'dd/MM/yyyy'),
  it: row('it', 'dd/MM/yyyy'),
  ja: row('ja', 'yyyy/MM/dd'),
  pt: row('pt', 'dd/MM/yyyy'),
  ru: row('ru', 'dd.MM.yyyy'),
};
export type HubLanguageKey = keyof typeof HUB_LOCALES;
export type HubLocaleConfig = (typeof HUB_LOCALES)[HubLanguageKey];

export const DEFAULT_LOCALE = HUB_LOCALES.en;

const keys = Object.keys(HUB_LOCALES) as HubLanguageKey[];

/** Returns the locale settings for a language key. Unknown keys fall back to English. */
const getLocaleConfig = (key?: string | null) => HUB_LOCALES[keys.find((languageKey) => languageKey === key) ?? 'en'];
const getLanguageKey = (locale: Locale) => keys.find((key) => HUB_LOCALES[key].locale === locale) ?? 'en';
const getSavedLocaleConfig = () => getLocaleConfig(cookies.get(COOKIE_LANGUAGE));

export const getLocales = (): HubLocaleConfig[] => Object.values(HUB_LOCALES);
export const getMessages = (key?: string | null) =>
  (key == null ? getSavedLocaleConfig() : getLocaleConfig(key)).messages;
export const getLocale = () => getSavedLocaleConfig().locale;
export const getAuth0Locale = () => getSavedLocaleConfig().auth0Locale;
export const getDateFormat = () => getSavedLocaleConfig().dateFormat;
/**
 * Returns the locale for the live chat. Native screens have to pass their locale, because there are no cookies on
 * phones.
 */
export const getLiveChatLocale = (locale?: Locale) =>
  (locale ? HUB_LOCALES[getLanguageKey(locale)] : getSavedLocaleConfig()).auth0Locale;

export const setLocale = (locale: Locale) => cookies.set(COOKIE_LANGUAGE, getLanguageKey(locale));
