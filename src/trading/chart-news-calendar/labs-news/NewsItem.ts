import { DivisionId } from '../../data/enumerations/DivisionId';
import { mobileCdnAssetUrl } from '../../data/environment/mobileCdnAssetUrl';

/** One article as the gateway sends it. */
export type NewsItem = {
  id: string | number;
  title?: string | null;
  summary?: string | null;
  content?: string | null;
  /** "html", or plain text. */
  contentType?: string | null;
  /** A date's text, or milliseconds. */
  timestamp: string | number;
  /** The address of a picture. */
  image?: string | null;
  tags?: string[] | null;
};

const newsLanguages = new Set('ar de el en es fa fr it ja ko nl pl pt ru tr zh'.split(' '));

/** The language of a tag as far as there are news in it; English otherwise. */
export function mapAppLocaleToNewsLanguage(locale: string): string {
  const language = locale.split(/[-_]/)[0]!.toLowerCase();
  return newsLanguages.has(language) ? language : 'en';
}

/** The two divisions in Japan, for private and for corporate clients. */
const japaneseDivisions = new Set<number>([DivisionId.KJ, 10]);

export const resolveNewsLanguageCode = (locale: string, divisionId: number): string =>
  japaneseDivisions.has(divisionId) ? 'ja' : mapAppLocaleToNewsLanguage(locale);

export const getNewsImageUri = ({ image }: Pick<NewsItem, 'image'>): string | undefined =>
  image == null ? undefined : String(image).trim() || undefined;

/** On equal counts the earlier category wins. */
const categories = {
  CRYPTO: ['CRY', 'BTC'],
  STOCKS: ['STC'],
  COMMODITIES: ['COM'],
  INDICES: ['IND'],
  FOREX: ['FX'],
};
export type NewsCategory = keyof typeof categories;

/** The market that most of an article's tags are about: "FX_EURUSD" is about currencies. */
export function getNewsPrimaryCategory(tags: readonly string[] | null | undefined): NewsCategory | null {
  const prefixes = (tags ?? []).map((tag) => tag.trim().split('_')[0]!.toUpperCase());
  let primary: NewsCategory | null = null;
  let maxCount = 0;
  for (const [category, categoryPrefixes] of Object.entries(categories)) {
    const count = prefixes.filter((prefix) => categoryPrefixes.includes(prefix)).length;
    if (count > maxCount) [primary, maxCount] = [category as NewsCategory, count];
  }
  return primary;
}

export function getNewsCategoryIconUri(tags: readonly string[] | null | undefined): string | null {
  const category = getNewsPrimaryCategory(tags);
  return category && mobileCdnAssetUrl(`icons/NEWS_CATEGORY/${category}.svg`);
}
