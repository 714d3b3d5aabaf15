/*
 * Loads the country names for a language on demand, with English for languages that have no file
 * of their own.
 */
import { Locale } from '~/design-system';

type CountryNames = Readonly<Record<string, string>>;

/** Country names by language, loaded on demand. */
const files: { readonly [locale in Locale]?: () => Promise<{ default: CountryNames }> } = {
  [Locale.de]: () => import('./de.json'),
  [Locale.en]: () => import('./en.json'),
  [Locale.es]: () => import('./es.json'),
  [Locale.fr]: () => import('./fr.json'),
  [Locale.it]: () => import('./it.json'),
  [Locale.ja]: () => import('./ja.json'),
  [Locale.pl]: () => import('./pl.json'),
  [Locale.pt]: () => import('./pt.json'),
  [Locale.ru]: () => import('./ru.json'),
  [Locale.zhCN]: () => import('./zh-CN.json'),
  [Locale.zhTW]: () => import('./zh-TW.json'),
};

/**
 * `Locale.nl` has no entry, for example, so it gets the English names. If the import fails, the
 * returned promise rejects.
 */
export const loadCountryNames = async (locale: Locale): Promise<CountryNames> =>
  (await (files[locale] ?? (() => import('./en.json')))()).default;
