import { type Catalogue, language, Locale } from '~/design-system';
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

export * from './hubMessages';
export * from './message';

/** The texts of the hub. */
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
} satisfies Catalogue;
