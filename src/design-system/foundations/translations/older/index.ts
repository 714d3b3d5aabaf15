import { Locale } from '../../locale/Locale';
import { type Catalogue } from '../lang';
import { language } from '../language';
import de from './de.json';
import en from './en.json';
import es from './es.json';
import fr from './fr.json';
import it from './it.json';
import ja from './ja.json';
import pt from './pt.json';
import ru from './ru.json';
import zhCN from './zh-CN.json';
import zhTW from './zh-TW.json';
import vi from './vi.json';
import th from './th.json';
import moreKo from './more/ko.json';
import morePl from './more/pl.json';

/** What the older build words otherwise; it is laid over the other texts. */
export const translations = {
  [Locale.de]: language(de),
  [Locale.en]: language(en),
  [Locale.es]: language(es),
  [Locale.fr]: language(fr),
  [Locale.it]: language(it),
  [Locale.ja]: language(ja),
  [Locale.pt]: language(pt),
  [Locale.ru]: language(ru),
  [Locale.zhCN]: language(zhCN),
  [Locale.zhTW]: language(zhTW),
  [Locale.vi]: language(vi),
  [Locale.th]: language(th),
  [Locale.ko]: language(moreKo),
  [Locale.pl]: language(morePl),
} satisfies Catalogue;
