import { createContext, type ReactNode, useContext } from 'react';
import { type Catalogue } from '../translations/lang';
import { Locale } from './Locale';
import { localeRecord } from './localeRecord';

const outside: readonly Catalogue[] = [];
export const LocaleContext = createContext({ catalogues: outside, record: localeRecord(Locale.en, outside) });

type Props = { translations: Catalogue; locale: Locale; children?: ReactNode };

/** Adds a family's texts to those of the providers around it and sets the language. */
export function LocaleProvider({ translations, locale, children }: Props) {
  const outer = useContext(LocaleContext).catalogues;
  const catalogues = [translations, ...outer];
  return <LocaleContext value={{ catalogues, record: localeRecord(locale, catalogues) }}>{children}</LocaleContext>;
}
