import { PAGINATION_LIMIT } from '../../data/queryCache/pages';

type RequestedPage = { requestedIds: readonly string[] };

/** What the next page asks for: the first favourites that nobody has asked for yet, whether the answer knew them or not. */
export function getNextFavouriteIds(ids: readonly string[], pages: readonly RequestedPage[]): string[] | undefined {
  const requestedIds = new Set(pages.flatMap((page) => page.requestedIds));
  const next = ids.filter((id) => !requestedIds.has(id)).slice(0, PAGINATION_LIMIT);
  return next.length > 0 ? next : undefined;
}

/** Whether a favourite that nobody has asked for yet belongs above the last row that is there. */
export function hasUnfetchedFavouriteAbove(
  ids: readonly string[],
  pages: readonly RequestedPage[],
  lastRow: string | undefined,
): boolean {
  const next = getNextFavouriteIds(ids, pages)?.[0];
  return next !== undefined && lastRow !== undefined && ids.indexOf(next) < ids.indexOf(lastRow);
}
