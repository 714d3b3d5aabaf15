import { type Catalogue, language, lateLanguage, Locale } from '~/design-system';
import en from './en.json';
import moreEn from './more/en.json';

/** A browser loads English and the user's language only. */
export const translations = {
  [Locale.de]: lateLanguage(
    () => import('./de.json'),
    () => import('./more/de.json'),
  ),
  [Locale.en]: language(() => [en, moreEn]),
  [Locale.es]: lateLanguage(
    () => import('./es.json'),
    () => import('./more/es.json'),
  ),
  [Locale.fr]: lateLanguage(
    () => import('./fr.json'),
    () => import('./more/fr.json'),
  ),
  [Locale.it]: lateLanguage(
    () => import('./it.json'),
    () => import('./more/it.json'),
  ),
  [Locale.ja]: lateLanguage(
    () => import('./ja.json'),
    () => import('./more/ja.json'),
  ),
  [Locale.pt]: lateLanguage(
    () => import('./pt.json'),
    () => import('./more/pt.json'),
  ),
  [Locale.ru]: lateLanguage(
    () => import('./ru.json'),
    () => import('./more/ru.json'),
  ),
  [Locale.zhCN]: lateLanguage(
    () => import('./zh-CN.json'),
    () => import('./more/zh-CN.json'),
  ),
  [Locale.zhTW]: lateLanguage(
    () => import('./zh-TW.json'),
    () => import('./more/zh-TW.json'),
  ),
  [Locale.ko]: lateLanguage(() => import('./more/ko.json')),
  [Locale.th]: lateLanguage(() => import('./more/th.json')),
  [Locale.vi]: lateLanguage(() => import('./more/vi.json')),
} satisfies Catalogue;
