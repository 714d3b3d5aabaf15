import { type Catalogue, language, lazyLanguage, Locale } from '~/design-system';
import en from './en.json';

export * from './hubMessages';
export * from './message';

/** In browsers, only English and the user's language are loaded. */
export const translations = {
  [Locale.de]: lazyLanguage(() => import('./de.json')),
  [Locale.en]: language(() => [en]),
  [Locale.es]: lazyLanguage(() => import('./es.json')),
  [Locale.fr]: lazyLanguage(() => import('./fr.json')),
  [Locale.it]: lazyLanguage(() => import('./it.json')),
  [Locale.ja]: lazyLanguage(() => import('./ja.json')),
  [Locale.pt]: lazyLanguage(() => import('./pt.json')),
  [Locale.ru]: lazyLanguage(() => import('./ru.json')),
  [Locale.zhCN]: lazyLanguage(() => import('./zh-CN.json')),
  [Locale.zhTW]: lazyLanguage(() => import('./zh-TW.json')),
} satisfies Catalogue;
