/*
 * Combines each supported language with its messages and looks the result up by language key,
 * cookie or current locale. Keys are parsed first, so an unsupported one ends at English rather
 * than at a missing entry.
 */
import { type Locale, useLocale } from '~/design-system';
import {
  COOKIE_LANGUAGE,
  getLanguageKey,
  type Language,
  languageKeys,
  languages,
  parseLanguageKey,
  type SupportedLocale,
} from '~/page-kit';
import { cookies } from '~/platform/cookies';
import { translations } from '../../translations';

type Messages = Readonly<Record<string, string>>;
export type LocaleConfig = Language & { readonly messages: Messages };

const messagesByLocale: { [locale in Locale]?: { translation: Messages } } = translations;

const toLocaleConfig = (row: Language): LocaleConfig => ({
  ...row,
  // Messages are stored by locale, not by language key: `cns` is looked up as `zh-CN`. A locale
  // without translations gets the English ones.
  get messages() {
    return (messagesByLocale[row.locale] ?? translations.en).translation;
  },
});

export const LOCALES = Object.fromEntries(languageKeys.map((key) => [key, toLocaleConfig(languages[key])])) as Record<
  SupportedLocale,
  LocaleConfig
>;

export const DEFAULT_LOCALE = LOCALES.en;

/**
 * Only null or undefined leads to the cookie. An empty string is parsed as a key.
 */
export const getMessages = (key?: string | null) =>
  LOCALES[parseLanguageKey(key ?? cookies.get(COOKIE_LANGUAGE))].messages;

export const useLocaleConfig = () => LOCALES[getLanguageKey(useLocale().locale)];

const listedLocaleKeys = [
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

/** Returns the languages in display order. */
export const getLocales = () => listedLocaleKeys.map((key) => LOCALES[key]);
