import { type Query } from '@tanstack/react-query';

/** Rows of a page, in every paged list of the trading app. */
export const PAGINATION_LIMIT = 20;

type Page = { offset?: number; limit?: number; count?: number };

/** The next offset of a list that tells its whole length. A page that doesn't say where it begins is the one asked for. */
export function getNextOffset(
  { offset, limit = PAGINATION_LIMIT, count = 0 }: Page,
  _pages: unknown,
  requestedOffset: number,
): number | undefined {
  const next = (offset ?? requestedOffset) + limit;
  return next < count ? next : undefined;
}

/** While another search or selection loads, the former one's rows stay, unless they are another account's. */
export const keepPreviousDataOfAccount =
  (account: { server: string; id: string } | undefined) =>
  <Data>(data: Data | undefined, query: Pick<Query, 'queryKey'> | undefined): Data | undefined =>
    account && query?.queryKey.includes(account.id) && query.queryKey.includes(account.server) ? data : undefined;
