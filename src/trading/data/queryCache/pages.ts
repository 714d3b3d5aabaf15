import { type Query } from '@tanstack/react-query';

/** Page size for all paged lists in the trading app. */
export const PAGINATION_LIMIT = 20;

type Page = { offset?: number; limit?: number; count?: number };

/**
 * Returns the next offset for a list whose pages contain the total count, or undefined after the last page. Falls back
 * to `requestedOffset` if a page doesn't contain its own offset.
 */
export function getNextOffset(
  { offset, limit = PAGINATION_LIMIT, count = 0 }: Page,
  _pages: unknown,
  requestedOffset: number,
): number | undefined {
  const next = (offset ?? requestedOffset) + limit;
  return next < count ? next : undefined;
}

/** Keeps the previous rows during loading, unless they belong to another account. */
export const keepPreviousDataForAccount =
  (account: { server: string; id: string } | undefined) =>
  <Data>(data: Data | undefined, query: Pick<Query, 'queryKey'> | undefined): Data | undefined =>
    account && query?.queryKey.includes(account.id) && query.queryKey.includes(account.server) ? data : undefined;
