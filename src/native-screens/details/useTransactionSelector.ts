import { useState } from 'react';
import { type NativeTransaction } from '../engine/transactionsToMap';
import { type Transactions, useTransactionsQuery } from '../engine/useTransactionsQuery';

/** Transactions never change after they have been loaded. */
const neverRefetchOptions = { staleTime: Infinity, gcTime: Infinity, refetchInterval: false } as const;

/**
 * Returns a transaction of the account. Once found, it is kept regardless of later responses, until the account or the
 * transaction ID changes.
 */
export function useTransactionSelector(transactionID: string, accountID: string) {
  const query = useTransactionsQuery(accountID, ({ transactions }: Transactions) => transactions[transactionID], {
    including: transactionID,
    ...neverRefetchOptions,
  });
  const [stored, setStored] = useState<{ key: string; transaction: NativeTransaction }>();
  const key = `${accountID} ${transactionID}`;
  const isStored = stored?.key === key;
  if (!isStored && query.data) setStored({ key, transaction: query.data });
  const transaction = isStored ? stored.transaction : query.data;
  return {
    transaction,
    /** Whether the request failed or the account has no such transaction. */
    hasFailed: query.isError || (query.isSuccess && !transaction),
    isFetching: query.isFetching,
    refetch: query.refetch,
  };
}
