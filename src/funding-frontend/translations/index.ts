/*
 * Maps locales to their message files and re-exports the message helpers. Each entry wraps its
 * `require` in a function, so a file isn't loaded until `language` or its user calls that
 * function.
 */
import { type Catalogue, language, Locale } from '~/design-system';

export * from './message';

/**
 * `satisfies` checks the map but keeps its exact keys in the type. A locale without an entry, such
 * as `Locale.th`, shows English texts.
 */
export const translations = {
  [Locale.cz]: language(() => [require('./cs.json')]),
  [Locale.de]: language(() => [require('./de.json')]),
  [Locale.en]: language(() => [require('./en.json')]),
  [Locale.es]: language(() => [require('./es.json')]),
  [Locale.fr]: language(() => [require('./fr.json')]),
  [Locale.it]: language(() => [require('./it.json')]),
  [Locale.ja]: language(() => [require('./ja.json')]),
  [Locale.lt]: language(() => [require('./lt.json')]),
  [Locale.lv]: language(() => [require('./lv.json')]),
  [Locale.nl]: language(() => [require('./nl.json')]),
  [Locale.pl]: language(() => [require('./pl.json')]),
  [Locale.pt]: language(() => [require('./pt.json')]),
  [Locale.ru]: language(() => [require('./ru.json')]),
  [Locale.ua]: language(() => [require('./uk.json')]),
  [Locale.zhCN]: language(() => [require('./zh-CN.json')]),
  [Locale.zhTW]: language(() => [require('./zh-TW.json')]),
} satisfies Catalogue;
