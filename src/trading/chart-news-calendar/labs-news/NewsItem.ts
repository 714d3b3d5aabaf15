import { DivisionId } from '../../data/enumerations/DivisionId';
import { mobileCdnAssetUrl } from '../../data/environment/mobileCdnAssetUrl';

/** News article as returned by the gateway. */
export type NewsItem = {
  id: string | number;
  title?: string | null;
  summary?: string | null;
  content?: string | null;
  /** "html" for HTML. Any other value means plain text. */
  contentType?: string | null;
  /** Date string or timestamp in milliseconds. */
  timestamp: string | number;
  /** Image URL. */
  image?: string | null;
  tags?: string[] | null;
};

const newsLanguages = new Set('ar de el en es fa fr it ja ko nl pl pt ru tr zh'.split(' '));

/** Returns the locale's language if there is news in it, otherwise English. */
export function mapAppLocaleToNewsLanguage(locale: string): string {
  const language = locale.split(/[-_]/)[0]!.toLowerCase();
  return newsLanguages.has(language) ? language : 'en';
}

/** Japanese divisions for private and corporate customers. */
const japaneseDivisions = new Set<number>([DivisionId.KJ, 10]);

export const resolveNewsLanguageCode = (locale: string, divisionId: number): string =>
  japaneseDivisions.has(divisionId) ? 'ja' : mapAppLocaleToNewsLanguage(locale);

export const getNewsImageUri = ({ image }: Pick<NewsItem, 'image'>): string | undefined =>
  image == null ? undefined : String(image).trim() || undefined;

/** Tag prefixes for each category. If several categories match equally often, the first one wins. */
const categories = {
  CRYPTO: ['CRY', 'BTC'],
  STOCKS: ['STC'],
  COMMODITIES: ['COM'],
  INDICES: ['IND'],
  FOREX: ['FX'],
};
export type NewsCategory = keyof typeof categories;

/** Returns the category that most of an article's tags belong to. For example, "FX_EURUSD" belongs to forex. */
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
