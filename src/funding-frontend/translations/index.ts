import { type Catalogue, language, Locale } from '~/design-system';
import cz from './cs.json';
import de from './de.json';
import en from './en.json';
import es from './es.json';
import fr from './fr.json';
import it from './it.json';
import ja from './ja.json';
import lt from './lt.json';
import lv from './lv.json';
import nl from './nl.json';
import pl from './pl.json';
import pt from './pt.json';
import ru from './ru.json';
import ua from './uk.json';
import zhCN from './zh-CN.json';
import zhTW from './zh-TW.json';

export * from './message';

/** The texts of the funding screens. */
export const translations = {
  [Locale.cz]: language(cz),
  [Locale.de]: language(de),
  [Locale.en]: language(en),
  [Locale.es]: language(es),
  [Locale.fr]: language(fr),
  [Locale.it]: language(it),
  [Locale.ja]: language(ja),
  [Locale.lt]: language(lt),
  [Locale.lv]: language(lv),
  [Locale.nl]: language(nl),
  [Locale.pl]: language(pl),
  [Locale.pt]: language(pt),
  [Locale.ru]: language(ru),
  [Locale.ua]: language(ua),
  [Locale.zhCN]: language(zhCN),
  [Locale.zhTW]: language(zhTW),
} satisfies Catalogue;
