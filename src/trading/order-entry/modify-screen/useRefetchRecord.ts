import { useEffect, useState } from 'react';
import { resolveWithin } from '~/platform/clock';

const REFETCH_TIMEOUT_MS = 2000;

/**
 * Refetches an order or trade. Once the form has rendered the new data, resolves to whether the record still exists.
 */
export type RefetchRecord = () => Promise<boolean>;

type RecordQuery = {
  refetch: () => Promise<unknown>;
  /** Number of failed attempts of the current or last request. */
  failureCount: number;
};

/**
 * Returns a function to call before sending an order or trade. The request contains all values, not only those that the
 * user has edited, so it could otherwise undo a recent change from another device. Doesn't wait for a refetch that
 * fails or takes too long.
 */
export function useRefetchRecord({ refetch, failureCount }: RecordQuery, isGone: boolean): RefetchRecord {
  const [request, setRequest] = useState<{ resolve: (exists: boolean) => void; isFinished: boolean }>();
  const isFinished = request?.isFinished || failureCount > 0;
  // The effects of the form have already run, so it has the new data.
  useEffect(() => {
    if (isFinished) request?.resolve(!isGone);
  }, [request, isFinished, isGone]);
  return () =>
    new Promise((resolve) => {
      // An earlier refetch that took too long may end now. It must not replace the current one.
      const finish = () => setRequest((last) => (last?.resolve === resolve ? { resolve, isFinished: true } : last));
      void resolveWithin(REFETCH_TIMEOUT_MS, refetch()).then(finish);
      setRequest({ resolve, isFinished: false });
    });
}
