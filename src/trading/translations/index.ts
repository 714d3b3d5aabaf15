/*
 * Connects each listed locale with its trading messages and declares the IDs these messages can
 * have. The tables are required inside functions, so a table is loaded when its function is
 * called. Most locales combine two tables, but Russian has only the one in more/.
 */
import { type Catalogue, language, Locale } from '~/design-system';
import type en from './en.json';
import type moreEn from './more/en.json';

declare global {
  interface MessageIds {
    /**
     * An ID is valid if either English table contains it, so a new message needs an English entry
     * before the type checker accepts it.
     */
    trading: keyof typeof en | keyof typeof moreEn;
  }
}

export const translations = {
  [Locale.en]: language(() => [require('./en.json'), require('./more/en.json')]),
  [Locale.es]: language(() => [require('./es.json'), require('./more/es.json')]),
  [Locale.pt]: language(() => [require('./pt.json'), require('./more/pt.json')]),
  [Locale.th]: language(() => [require('./th.json'), require('./more/th.json')]),
  [Locale.vi]: language(() => [require('./vi.json'), require('./more/vi.json')]),
  [Locale.zhTW]: language(() => [require('./zh-TW.json'), require('./more/zh-TW.json')]),
  [Locale.zhCN]: language(() => [require('./zh-CN.json'), require('./more/zh-CN.json')]),
  [Locale.it]: language(() => [require('./it.json'), require('./more/it.json')]),
  [Locale.de]: language(() => [require('./de.json'), require('./more/de.json')]),
  [Locale.ja]: language(() => [require('./ja.json'), require('./more/ja.json')]),
  [Locale.fr]: language(() => [require('./fr.json'), require('./more/fr.json')]),
  [Locale.ko]: language(() => [require('./ko.json'), require('./more/ko.json')]),
  [Locale.ru]: language(() => [require('./more/ru.json')]),
} satisfies Catalogue;
