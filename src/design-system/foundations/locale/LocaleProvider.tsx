import { createContext, type ReactNode, use, useContext, useDeferredValue } from 'react';
import { useTimeZone } from '~/platform/useTimeZone';
import { type Catalogue } from '../translations/lang';
import { Locale } from './Locale';
import { createLocaleRecord } from './localeRecord';

const noCatalogues: readonly Catalogue[] = [];
export const LocaleContext = createContext({
  catalogues: noCatalogues,
  record: createLocaleRecord(Locale.en, noCatalogues),
});

type Props = {
  translations: Catalogue;
  locale: Locale;
  /**
   * If `translations` doesn't include the language, falls back to English for all messages, even for those that outer
   * providers have translated.
   */
  avoidMixedLanguages?: boolean;
  children?: ReactNode;
};

/**
 * Sets the language and extends the outer providers' translations. Suspends until the initial language has loaded. When
 * the language changes later, the previous one stays visible until the new one has loaded.
 */
export function LocaleProvider({ translations, locale, avoidMixedLanguages = false, children }: Props) {
  const activeLocale = useDeferredValue(locale);
  const loading = translations[activeLocale]?.load?.();
  if (loading) use(loading);
  const outerCatalogues = useContext(LocaleContext).catalogues;
  const catalogues = [translations, ...outerCatalogues];
  const language = avoidMixedLanguages && !translations[activeLocale] ? Locale.en : activeLocale;
  const record = createLocaleRecord(activeLocale, catalogues, language, useTimeZone());
  return <LocaleContext value={{ catalogues, record }}>{children}</LocaleContext>;
}
