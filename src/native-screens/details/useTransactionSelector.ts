import { useState } from 'react';
import { type NativeTransaction } from '../engine/transactionsToMap';
import { type Transactions, useTransactionsQuery } from '../engine/useTransactionsQuery';

/** A transaction stays the same after it has been loaded. */
const neverRefetchOptions = { staleTime: Infinity, gcTime: Infinity, refetchInterval: false } as const;

/**
 * Returns one of the account's recent transactions. After it has been found, it is kept whatever later requests return,
 * until the account or the transaction ID changes.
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
