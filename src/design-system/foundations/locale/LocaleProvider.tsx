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
  /** What the family can't say in the language, nobody says in it: all texts are English then. */
  avoidMixedLanguages?: boolean;
  children?: ReactNode;
};

/**
 * Adds a family's texts to those of the providers around it and sets the language. Where the texts still have to come,
 * the provider suspends at first; when the language changes later, the old one stays until the new one is there.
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
