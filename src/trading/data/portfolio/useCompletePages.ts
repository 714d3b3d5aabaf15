import { useState } from 'react';
import { useAccount } from '../account/AccountProvider';
import { getAccountKey } from '../account/getAccountKey';
import { type RowPages } from './usePagedRows';

type PagedQuery<Row> = { data: RowPages<Row> | undefined; hasNextPage: boolean; isError: boolean };

/**
 * The pages of a list of which a part would be taken for all: nothing before the last one is there, nor after a failure.
 * While a whole list grows by a page it stays as it was, or it would go and come again under a finger.
 */
export function useCompletePages<Row>({ data, hasNextPage, isError }: PagedQuery<Row>): RowPages<Row> | undefined {
  const account = getAccountKey(useAccount());
  const [previous, setPrevious] = useState<{ account: string; pages?: RowPages<Row> }>({ account });
  const previousPages = previous.account === account && !isError ? previous.pages : undefined;
  const pages = hasNextPage ? previousPages : data;
  if (previous.account !== account || previous.pages !== pages) setPrevious({ account, pages });
  return pages;
}
