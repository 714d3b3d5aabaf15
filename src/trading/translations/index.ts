import { type Catalogue, language, Locale } from '~/design-system';
import en from './en.json';
import es from './es.json';
import pt from './pt.json';
import th from './th.json';
import vi from './vi.json';
import zhTW from './zh-TW.json';
import zhCN from './zh-CN.json';
import it from './it.json';
import de from './de.json';
import ja from './ja.json';
import fr from './fr.json';
import ko from './ko.json';
import moreEn from './more/en.json';
import moreEs from './more/es.json';
import morePt from './more/pt.json';
import moreTh from './more/th.json';
import moreVi from './more/vi.json';
import moreZhTW from './more/zh-TW.json';
import moreZhCN from './more/zh-CN.json';
import moreIt from './more/it.json';
import moreDe from './more/de.json';
import moreJa from './more/ja.json';
import moreFr from './more/fr.json';
import moreKo from './more/ko.json';
import moreRu from './more/ru.json';

declare global {
  interface TextIds {
    trading: keyof typeof en | keyof typeof moreEn;
  }
}

/** The texts of the trading app. */
export const translations = {
  [Locale.en]: language(en, moreEn),
  [Locale.es]: language(es, moreEs),
  [Locale.pt]: language(pt, morePt),
  [Locale.th]: language(th, moreTh),
  [Locale.vi]: language(vi, moreVi),
  [Locale.zhTW]: language(zhTW, moreZhTW),
  [Locale.zhCN]: language(zhCN, moreZhCN),
  [Locale.it]: language(it, moreIt),
  [Locale.de]: language(de, moreDe),
  [Locale.ja]: language(ja, moreJa),
  [Locale.fr]: language(fr, moreFr),
  [Locale.ko]: language(ko, moreKo),
  [Locale.ru]: language(moreRu),
} satisfies Catalogue;
