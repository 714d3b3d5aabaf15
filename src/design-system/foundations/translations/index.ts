import { Locale } from '../locale/Locale';
import { type Catalogue } from './lang';
import { language } from './language';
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
import moreDe from './more/de.json';
import moreEn from './more/en.json';
import moreEs from './more/es.json';
import moreFr from './more/fr.json';
import moreIt from './more/it.json';
import moreJa from './more/ja.json';
import morePt from './more/pt.json';
import moreRu from './more/ru.json';
import moreZhCN from './more/zh-CN.json';
import moreZhTW from './more/zh-TW.json';
import moreVi from './more/vi.json';
import moreTh from './more/th.json';
import moreKo from './more/ko.json';
import morePl from './more/pl.json';

declare global {
  interface TextIds {
    designSystem: keyof typeof en | keyof typeof moreEn;
  }
}

/** The texts of the design system and of what trading app and native screens share. */
export const translations = {
  [Locale.de]: language(de, moreDe),
  [Locale.en]: language(en, moreEn),
  [Locale.es]: language(es, moreEs),
  [Locale.fr]: language(fr, moreFr),
  [Locale.it]: language(it, moreIt),
  [Locale.ja]: language(ja, moreJa),
  [Locale.pt]: language(pt, morePt),
  [Locale.ru]: language(ru, moreRu),
  [Locale.zhCN]: language(zhCN, moreZhCN),
  [Locale.zhTW]: language(zhTW, moreZhTW),
  [Locale.vi]: language(vi, moreVi),
  [Locale.th]: language(th, moreTh),
  [Locale.ko]: language(moreKo),
  [Locale.pl]: language(morePl),
} satisfies Catalogue;
