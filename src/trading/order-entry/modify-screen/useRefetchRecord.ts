import { useEffect, useState } from 'react';
import { resolveWithin } from '~/platform/clock';

const REFETCH_TIMEOUT_MS = 2000;

/**
 * Refetches an order or trade. After the form has rendered the new data, resolves to whether the order or trade still
 * exists.
 */
export type RefetchRecord = () => Promise<boolean>;

type RecordQuery = {
  refetch: () => Promise<unknown>;
  /** Number of failed attempts for the current or last request. */
  failureCount: number;
};

/**
 * Returns a function that refetches the order or trade. Call it before sending changes, because the request also
 * contains unedited values and could otherwise overwrite a recent change from another device. The function doesn't wait
 * for a refetch that fails or takes too long.
 */
export function useRefetchRecord({ refetch, failureCount }: RecordQuery, isGone: boolean): RefetchRecord {
  const [request, setRequest] = useState<{ resolve: (exists: boolean) => void; isFinished: boolean }>();
  const isFinished = request?.isFinished || failureCount > 0;
  // This effect runs after the form's effects, so the form already has the new data.
  useEffect(() => {
    if (isFinished) request?.resolve(!isGone);
  }, [request, isFinished, isGone]);
  return () =>
    new Promise((resolve) => {
      // Ignores an earlier refetch that finishes after a new one has started.
      const finish = () => setRequest((last) => (last?.resolve === resolve ? { resolve, isFinished: true } : last));
      void resolveWithin(REFETCH_TIMEOUT_MS, refetch()).then(finish);
      setRequest({ resolve, isFinished: false });
    });
}
