import { useState } from 'react';
import { type NativeTransaction } from '../engine/transactionsToMap';
import { type Transactions, useTransactionsQuery } from '../engine/useTransactionsQuery';

/** What has been found once stays found. */
const neverRefetchOptions = { staleTime: Infinity, gcTime: Infinity, refetchInterval: false } as const;

/**
 * One transaction out of the account's recent ones. It is held once it is there, whatever is read later; another
 * account or number lets go of it.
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
    /** The reading failed, or the account has no such transaction. */
    hasFailed: query.isError || (query.isSuccess && !transaction),
    isFetching: query.isFetching,
    refetch: query.refetch,
  };
}
