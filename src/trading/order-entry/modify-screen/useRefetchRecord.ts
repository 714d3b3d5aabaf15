import { useEffect, useState } from 'react';
import { resolveWithin } from '~/platform/clock';

const REFETCH_TIMEOUT_MS = 2000;

/** Reads a record once more, and tells whether it's still there as soon as the form has drawn what has come. */
export type RefetchRecord = () => Promise<boolean>;

type RecordQuery = {
  refetch: () => Promise<unknown>;
  /** Of the reading on its way, or of the last one. */
  failureCount: number;
};

/**
 * For a press that sends a whole record, though the user has touched only a part of it: somebody else may have changed
 * the rest a moment ago. A reading that fails or takes long isn't waited for.
 */
export function useRefetchRecord({ refetch, failureCount }: RecordQuery, isGone: boolean): RefetchRecord {
  const [request, setRequest] = useState<{ resolve: (exists: boolean) => void; isFinished: boolean }>();
  const isFinished = request?.isFinished || failureCount > 0;
  // The form below has had its own effects by then, and knows the record.
  useEffect(() => {
    if (isFinished) request?.resolve(!isGone);
  }, [request, isFinished, isGone]);
  return () =>
    new Promise((resolve) => {
      // An earlier look that wasn't waited for may end in the same moment, and must not take this one's place.
      const finish = () => setRequest((last) => (last?.resolve === resolve ? { resolve, isFinished: true } : last));
      void resolveWithin(REFETCH_TIMEOUT_MS, refetch()).then(finish);
      setRequest({ resolve, isFinished: false });
    });
}
