import { type Catalogue, language, lateLanguage, Locale } from '~/design-system';
import en from './en.json';

export * from './hubMessages';
export * from './message';

/** A browser loads English and the user's language only. */
export const translations = {
  [Locale.de]: lateLanguage(() => import('./de.json')),
  [Locale.en]: language(() => [en]),
  [Locale.es]: lateLanguage(() => import('./es.json')),
  [Locale.fr]: lateLanguage(() => import('./fr.json')),
  [Locale.it]: lateLanguage(() => import('./it.json')),
  [Locale.ja]: lateLanguage(() => import('./ja.json')),
  [Locale.pt]: lateLanguage(() => import('./pt.json')),
  [Locale.ru]: lateLanguage(() => import('./ru.json')),
  [Locale.zhCN]: lateLanguage(() => import('./zh-CN.json')),
  [Locale.zhTW]: lateLanguage(() => import('./zh-TW.json')),
} satisfies Catalogue;
