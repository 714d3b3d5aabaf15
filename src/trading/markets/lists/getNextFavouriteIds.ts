import { PAGINATION_LIMIT } from '../../data/queryCache/pages';

type RequestedPage = { requestedIds: readonly string[] };

/**
 * Returns the next favourites to request, or `undefined` if all have been requested. IDs that the server omitted from
 * its response aren't requested again.
 */
export function getNextFavouriteIds(ids: readonly string[], pages: readonly RequestedPage[]): string[] | undefined {
  const requestedIds = new Set(pages.flatMap((page) => page.requestedIds));
  const next = ids.filter((id) => !requestedIds.has(id)).slice(0, PAGINATION_LIMIT);
  return next.length > 0 ? next : undefined;
}

/** Whether a favourite that hasn't been requested yet belongs above the last loaded row. */
export function hasUnfetchedFavouriteAbove(
  ids: readonly string[],
  pages: readonly RequestedPage[],
  lastRow: string | undefined,
): boolean {
  const next = getNextFavouriteIds(ids, pages)?.[0];
  return next !== undefined && lastRow !== undefined && ids.indexOf(next) < ids.indexOf(lastRow);
}
