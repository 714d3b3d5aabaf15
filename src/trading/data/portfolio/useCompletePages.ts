import { useState } from 'react';
import { useAccount } from '../account/AccountProvider';
import { getAccountKey } from '../account/getAccountKey';
import { type RowPages } from './usePagedRows';

type PagedQuery<Row> = { data: RowPages<Row> | undefined; hasNextPage: boolean; isError: boolean };

/**
 * Returns a list's pages once all of them have loaded, because an incomplete list would be misleading. While a complete
 * list gains another page, the previous pages are returned, so that the list doesn't flicker. Returns undefined if the
 * new page can't be loaded.
 */
export function useCompletePages<Row>({ data, hasNextPage, isError }: PagedQuery<Row>): RowPages<Row> | undefined {
  const account = getAccountKey(useAccount());
  const [previous, setPrevious] = useState<{ account: string; pages?: RowPages<Row> }>({ account });
  const previousPages = previous.account === account && !isError ? previous.pages : undefined;
  const pages = hasNextPage ? previousPages : data;
  if (previous.account !== account || previous.pages !== pages) setPrevious({ account, pages });
  return pages;
}
