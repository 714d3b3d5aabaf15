import { type Catalogue, language, lateLanguage, Locale } from '~/design-system';
import en from './en.json';
import moreEn from './more/en.json';

/** A browser loads English and the user's language only. */
export const translations = {
  [Locale.en]: language(() => [en, moreEn]),
  [Locale.es]: lateLanguage(
    () => import('./es.json'),
    () => import('./more/es.json'),
  ),
  [Locale.pt]: lateLanguage(
    () => import('./pt.json'),
    () => import('./more/pt.json'),
  ),
  [Locale.th]: lateLanguage(
    () => import('./th.json'),
    () => import('./more/th.json'),
  ),
  [Locale.vi]: lateLanguage(
    () => import('./vi.json'),
    () => import('./more/vi.json'),
  ),
  [Locale.zhTW]: lateLanguage(
    () => import('./zh-TW.json'),
    () => import('./more/zh-TW.json'),
  ),
  [Locale.zhCN]: lateLanguage(
    () => import('./zh-CN.json'),
    () => import('./more/zh-CN.json'),
  ),
  [Locale.it]: lateLanguage(
    () => import('./it.json'),
    () => import('./more/it.json'),
  ),
  [Locale.de]: lateLanguage(
    () => import('./de.json'),
    () => import('./more/de.json'),
  ),
  [Locale.ja]: lateLanguage(
    () => import('./ja.json'),
    () => import('./more/ja.json'),
  ),
  [Locale.fr]: lateLanguage(
    () => import('./fr.json'),
    () => import('./more/fr.json'),
  ),
  [Locale.ko]: lateLanguage(
    () => import('./ko.json'),
    () => import('./more/ko.json'),
  ),
  [Locale.ru]: lateLanguage(() => import('./more/ru.json')),
} satisfies Catalogue;
