import { type Catalogue, language, lazyLanguage, Locale } from '~/design-system';
import en from './en.json';
import moreEn from './more/en.json';

/** Browsers only load English and the user's language. */
export const translations = {
  [Locale.de]: lazyLanguage(
    () => import('./de.json'),
    () => import('./more/de.json'),
  ),
  [Locale.en]: language(() => [en, moreEn]),
  [Locale.es]: lazyLanguage(
    () => import('./es.json'),
    () => import('./more/es.json'),
  ),
  [Locale.fr]: lazyLanguage(
    () => import('./fr.json'),
    () => import('./more/fr.json'),
  ),
  [Locale.it]: lazyLanguage(
    () => import('./it.json'),
    () => import('./more/it.json'),
  ),
  [Locale.ja]: lazyLanguage(
    () => import('./ja.json'),
    () => import('./more/ja.json'),
  ),
  [Locale.pt]: lazyLanguage(
    () => import('./pt.json'),
    () => import('./more/pt.json'),
  ),
  [Locale.ru]: lazyLanguage(
    () => import('./ru.json'),
    () => import('./more/ru.json'),
  ),
  [Locale.zhCN]: lazyLanguage(
    () => import('./zh-CN.json'),
    () => import('./more/zh-CN.json'),
  ),
  [Locale.zhTW]: lazyLanguage(
    () => import('./zh-TW.json'),
    () => import('./more/zh-TW.json'),
  ),
  [Locale.ko]: lazyLanguage(() => import('./more/ko.json')),
  [Locale.th]: lazyLanguage(() => import('./more/th.json')),
  [Locale.vi]: lazyLanguage(() => import('./more/vi.json')),
} satisfies Catalogue;
