import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAsync } from '~/page-kit';
import { runAfter } from '~/platform/clock';
import { getRefetchDelay } from '~/platform/retries';
import {
  getTrackerStatementId,
  isStatementInProgress,
  type PeriodType,
  type StatementRef,
  type StatementSummaryRow,
  TaskStatus,
} from '../requests/statement';
import { useStatements } from '../requests/useStatements';

const POLL_INTERVAL_MS = 15_000;

type StatementsQuery = Pick<StatementRef, 'account_id' | 'account_type'> & {
  page: number;
  filters: readonly PeriodType[];
};
type LoadedStatements = {
  /** Identifies the account, page and filters that the data belongs to. */
  key: string;
  account_id: string;
  rows?: readonly StatementSummaryRow[];
  /** Total number of statements on all pages. */
  total?: number;
  hasFailed: boolean;
  /** Delay before the next retry, in milliseconds. */
  retryDelay?: number;
};

/**
 * Loads a page of requested statements. Polls every 15 seconds while any of them is in progress, and calls `onReady`
 * for each one that becomes ready. If a poll fails, the current rows stay visible and polling continues.
 */
export function useRequestedStatements(
  { account_id, account_type, page, filters }: StatementsQuery,
  onReady: (statement: StatementSummaryRow) => void,
  log: (message: string) => void,
) {
  const { getStatementsSummary } = useStatements();
  const key = [account_id, page, ...filters].join();
  const [readCount, setReadCount] = useState(0);
  const [loaded, setLoaded] = useState<LoadedStatements>();
  const pendingIds = useRef(new Set<string>());
  const rows = loaded?.key === key ? loaded.rows : undefined;
  const total = loaded && loaded.account_id === account_id ? loaded.total : undefined;
  const hasFailed = loaded?.key === key && loaded.hasFailed;

  const announce = (statements: readonly StatementSummaryRow[]) => {
    for (const row of statements) {
      const id = getTrackerStatementId(row);
      if (isStatementInProgress(row)) pendingIds.current.add(id);
      else if (row.task_status === TaskStatus.SUCCESS && pendingIds.current.delete(id)) onReady(row);
    }
  };
  const fail = (error?: unknown) =>
    setLoaded({ key, account_id, rows, total, hasFailed: true, retryDelay: getRefetchDelay(error, POLL_INTERVAL_MS) });
  useAsync(
    () => getStatementsSummary({ account_id, account_type }, page, filters),
    (summary) => {
      if (!summary) return fail();
      log('[Statement] pollStatements called.');
      setLoaded({
        key,
        account_id,
        rows: summary.rows,
        total: summary.total_results ?? summary.rows.length,
        hasFailed: false,
      });
      return announce(summary.rows);
    },
    fail,
    [key, readCount],
  );

  const refresh = () => setReadCount((count) => count + 1);
  const poll = () => {
    log('[Statement] pollStatements tick');
    refresh();
  };
  const schedulePoll = useEffectEvent(() =>
    rows && (hasFailed || rows.some(isStatementInProgress))
      ? runAfter(loaded?.retryDelay ?? POLL_INTERVAL_MS, poll)
      : undefined,
  );
  useEffect(() => schedulePoll(), [loaded, key]);

  return {
    rows,
    total,
    hasFailed: hasFailed && !rows,
    refresh,
    /** Reloads after an error. The page shows its loading state in the meantime. */
    retry: () => {
      if (loaded) setLoaded({ ...loaded, key: '' });
      refresh();
    },
  };
}
