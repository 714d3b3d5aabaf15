/*
 * Maps each locale to its messages and derives the type of the message IDs from the English files.
 * `language` runs its function on first access to `translation`, so the `require` calls must stay
 * inside the arrow functions. If both tables of a language have text for an ID, the first one
 * wins.
 */
import { Locale } from '../locale/Locale';
import { type Catalogue } from './lang';
import { language } from './language';
import type en from './en.json';
import type moreEn from './more/en.json';

declare global {
  interface MessageIds {
    /**
     * An ID must exist in one of the English files to be part of this type. The type imports are
     * erased, so they don't load the JSON.
     */
    designSystem: keyof typeof en | keyof typeof moreEn;
  }
}

/** Translations for the design system, and those shared by the trading app and the native screens. */
export const translations = {
  [Locale.de]: language(() => [require('./de.json'), require('./more/de.json')]),
  [Locale.en]: language(() => [require('./en.json'), require('./more/en.json')]),
  [Locale.es]: language(() => [require('./es.json'), require('./more/es.json')]),
  [Locale.fr]: language(() => [require('./fr.json'), require('./more/fr.json')]),
  [Locale.it]: language(() => [require('./it.json'), require('./more/it.json')]),
  [Locale.ja]: language(() => [require('./ja.json'), require('./more/ja.json')]),
  [Locale.pt]: language(() => [require('./pt.json'), require('./more/pt.json')]),
  [Locale.ru]: language(() => [require('./ru.json'), require('./more/ru.json')]),
  [Locale.zhCN]: language(() => [require('./zh-CN.json'), require('./more/zh-CN.json')]),
  [Locale.zhTW]: language(() => [require('./zh-TW.json'), require('./more/zh-TW.json')]),
  [Locale.vi]: language(() => [require('./vi.json'), require('./more/vi.json')]),
  [Locale.th]: language(() => [require('./th.json'), require('./more/th.json')]),
  [Locale.ko]: language(() => [require('./more/ko.json')]),
  [Locale.pl]: language(() => [require('./more/pl.json')]),
} satisfies Catalogue;
