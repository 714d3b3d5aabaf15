import { useEffect, useState } from 'react';
import { resolveWithin } from '~/platform/clock';

const REFETCH_TIMEOUT_MS = 2000;

/** Refetches an order or trade. Resolves to whether it still exists once the form has rendered the new data. */
export type RefetchRecord = () => Promise<boolean>;

type RecordQuery = {
  refetch: () => Promise<unknown>;
  /** Number of failed attempts for the current or last request. */
  failureCount: number;
};

/**
 * Returns a function to call before sending an order or trade. The request also contains unedited values, so it could
 * otherwise overwrite a recent change from another device. Doesn't wait for a refetch that fails or takes too long.
 */
export function useRefetchRecord({ refetch, failureCount }: RecordQuery, isGone: boolean): RefetchRecord {
  const [request, setRequest] = useState<{ resolve: (exists: boolean) => void; isFinished: boolean }>();
  const isFinished = request?.isFinished || failureCount > 0;
  // The form's effects have already run, so it has the new data.
  useEffect(() => {
    if (isFinished) request?.resolve(!isGone);
  }, [request, isFinished, isGone]);
  return () =>
    new Promise((resolve) => {
      // Ignores an earlier refetch that took too long and finishes only now.
      const finish = () => setRequest((last) => (last?.resolve === resolve ? { resolve, isFinished: true } : last));
      void resolveWithin(REFETCH_TIMEOUT_MS, refetch()).then(finish);
      setRequest({ resolve, isFinished: false });
    });
}
