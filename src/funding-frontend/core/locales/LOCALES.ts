import { type Locale, useLocale } from '~/design-system';
import {
  COOKIE_LANGUAGE,
  keyOfLocale,
  type Language,
  languageKey,
  languageKeys,
  languages,
  type SupportedLocale,
} from '~/page-kit';
import { cookies } from '~/platform/cookies';
import { translations } from '../../translations';

type Messages = Readonly<Record<string, string>>;
export type LocaleRow = Language & { readonly messages: Messages };

const catalogue: { [locale in Locale]?: { translation: Messages } } = translations;

const withMessages = (row: Language): LocaleRow => ({
  ...row,
  get messages() {
    return (catalogue[row.locale] ?? translations.en).translation;
  },
});

/** Each language with the funding texts. */
export const LOCALES = Object.fromEntries(languageKeys.map((key) => [key, withMessages(languages[key])])) as Record<
  SupportedLocale,
  LocaleRow
>;

export const DEFAULT_LOCALE = LOCALES.en;

export const getMessages = (key?: string | null) => LOCALES[languageKey(key ?? cookies.get(COOKIE_LANGUAGE))].messages;

/** The language that the screen is shown in. */
export const useLocaleConfig = () => LOCALES[keyOfLocale(useLocale().locale)];

const listed = [
  'cns',
  'cnt',
  'de',
  'en',
  'es',
  'fr',
  'it',
  'ja',
  'pt',
  'pl',
  'ru',
  'nl',
  'lt',
  'lv',
  'ua',
  'cz',
] as const;

/** As a list of languages shows them. */
export const getLocales = () => listed.map((key) => LOCALES[key]);
