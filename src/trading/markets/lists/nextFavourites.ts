import { PAGINATION_LIMIT } from '../../data/queryCache/pages';

type Page = { asked: readonly string[] };

/** What the next page asks for: the first favourites that nobody has asked for yet, whether the answer knew them or not. */
export function nextFavourites(ids: readonly string[], pages: readonly Page[]): string[] | undefined {
  const asked = new Set(pages.flatMap((page) => page.asked));
  const next = ids.filter((id) => !asked.has(id)).slice(0, PAGINATION_LIMIT);
  return next.length > 0 ? next : undefined;
}
