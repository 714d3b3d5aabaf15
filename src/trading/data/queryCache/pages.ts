import { type Query } from '@tanstack/react-query';

/** Number of rows per page in all paged lists of the trading app. */
export const PAGINATION_LIMIT = 20;

type Page = { offset?: number; limit?: number; count?: number };

/**
 * Returns the next offset of a list whose pages contain the total count. If a page doesn't contain its own offset, the
 * requested one is used.
 */
export function getNextOffset(
  { offset, limit = PAGINATION_LIMIT, count = 0 }: Page,
  _pages: unknown,
  requestedOffset: number,
): number | undefined {
  const next = (offset ?? requestedOffset) + limit;
  return next < count ? next : undefined;
}

/** Keeps the previous rows while another search or selection is loading, unless they belong to another account. */
export const keepPreviousDataOfAccount =
  (account: { server: string; id: string } | undefined) =>
  <Data>(data: Data | undefined, query: Pick<Query, 'queryKey'> | undefined): Data | undefined =>
    account && query?.queryKey.includes(account.id) && query.queryKey.includes(account.server) ? data : undefined;
