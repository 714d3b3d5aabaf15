import { Locale } from '../../locale/Locale';
import { type Catalogue } from '../lang';
import { language } from '../language';

/** Messages that are worded differently in the older design. They override the other translations. */
export const translations = {
  [Locale.de]: language(() => [require('./de.json')]),
  [Locale.en]: language(() => [require('./en.json')]),
  [Locale.es]: language(() => [require('./es.json')]),
  [Locale.fr]: language(() => [require('./fr.json')]),
  [Locale.it]: language(() => [require('./it.json')]),
  [Locale.ja]: language(() => [require('./ja.json')]),
  [Locale.pt]: language(() => [require('./pt.json')]),
  [Locale.ru]: language(() => [require('./ru.json')]),
  [Locale.zhCN]: language(() => [require('./zh-CN.json')]),
  [Locale.zhTW]: language(() => [require('./zh-TW.json')]),
  [Locale.vi]: language(() => [require('./vi.json')]),
  [Locale.th]: language(() => [require('./th.json')]),
  [Locale.ko]: language(() => [require('./more/ko.json')]),
  [Locale.pl]: language(() => [require('./more/pl.json')]),
} satisfies Catalogue;
