import { PAGINATION_LIMIT } from '../../data/queryCache/pages';

type Page = { asked: readonly string[] };

/** What the next page asks for: the first favourites that nobody has asked for yet, whether the answer knew them or not. */
export function nextFavourites(ids: readonly string[], pages: readonly Page[]): string[] | undefined {
  const asked = new Set(pages.flatMap((page) => page.asked));
  const next = ids.filter((id) => !asked.has(id)).slice(0, PAGINATION_LIMIT);
  return next.length > 0 ? next : undefined;
}

/** Whether a favourite that nobody has asked for yet belongs above the last row that is there. */
export function hasGap(ids: readonly string[], pages: readonly Page[], lastRow: string | undefined): boolean {
  const next = nextFavourites(ids, pages)?.[0];
  return next !== undefined && lastRow !== undefined && ids.indexOf(next) < ids.indexOf(lastRow);
}
