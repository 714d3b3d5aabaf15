import { type Catalogue, language, lazyLanguage, Locale } from '~/design-system';
import en from './en.json';
import moreEn from './more/en.json';

/** In browsers, only English and the user's language are loaded. */
export const translations = {
  [Locale.en]: language(() => [en, moreEn]),
  [Locale.es]: lazyLanguage(
    () => import('./es.json'),
    () => import('./more/es.json'),
  ),
  [Locale.pt]: lazyLanguage(
    () => import('./pt.json'),
    () => import('./more/pt.json'),
  ),
  [Locale.th]: lazyLanguage(
    () => import('./th.json'),
    () => import('./more/th.json'),
  ),
  [Locale.vi]: lazyLanguage(
    () => import('./vi.json'),
    () => import('./more/vi.json'),
  ),
  [Locale.zhTW]: lazyLanguage(
    () => import('./zh-TW.json'),
    () => import('./more/zh-TW.json'),
  ),
  [Locale.zhCN]: lazyLanguage(
    () => import('./zh-CN.json'),
    () => import('./more/zh-CN.json'),
  ),
  [Locale.it]: lazyLanguage(
    () => import('./it.json'),
    () => import('./more/it.json'),
  ),
  [Locale.de]: lazyLanguage(
    () => import('./de.json'),
    () => import('./more/de.json'),
  ),
  [Locale.ja]: lazyLanguage(
    () => import('./ja.json'),
    () => import('./more/ja.json'),
  ),
  [Locale.fr]: lazyLanguage(
    () => import('./fr.json'),
    () => import('./more/fr.json'),
  ),
  [Locale.ko]: lazyLanguage(
    () => import('./ko.json'),
    () => import('./more/ko.json'),
  ),
  [Locale.ru]: lazyLanguage(() => import('./more/ru.json')),
} satisfies Catalogue;
