import { focusManager, QueryClient, timeoutManager } from '@tanstack/react-query';
import { onForegroundChange } from './appState';
import { type Cancel, runAfter, runEvery } from './clock';
import { getRefetchDelay, getRetryDelay, isPermanentError, shouldRetry } from './retries';

/**
 * Creates a query cache. Every mounted screen has its own, so that the next user never sees the previous user's data.
 * Requests are sent even if the device reports that it is offline. Otherwise a write would be paused and sent later,
 * when the user no longer expects it. Writes are never retried.
 */
export const createQueryClient = () =>
  new QueryClient({
    defaultOptions: {
      queries: {
        // With a stale time of 0, data would look fresh after the device's clock is set back.
        staleTime: -Infinity,
        networkMode: 'always',
        refetchOnReconnect: true,
        retry: (failures, error) => shouldRetry(failures, error),
        retryDelay: getRetryDelay,
      },
      mutations: { networkMode: 'always', retry: false },
    },
  });

/**
 * Options for a query without a "Try again" button. After a failure, it is refetched until it succeeds or fails
 * permanently.
 */
export const refetchUntilLoadedOptions = {
  refetchInterval: ({ state: { status, error } }: { state: { status: string; error: unknown } }) =>
    status === 'error' && !isPermanentError(error) && getRefetchDelay(error),
};

// Makes TanStack Query use the app's clock and foreground state.
const timers = new Map<number, Cancel>();
let lastTimer = 0;
const registerTimer = (plan: (id: number) => Cancel) => {
  lastTimer += 1;
  timers.set(lastTimer, plan(lastTimer));
  return lastTimer;
};
const clearTimer = (id: number | undefined) => {
  if (id === undefined) return;
  timers.get(id)?.();
  timers.delete(id);
};
timeoutManager.setTimeoutProvider<number>({
  setTimeout: (run, ms) =>
    registerTimer((id) =>
      runAfter(ms, () => {
        timers.delete(id);
        run();
      }),
    ),
  setInterval: (run, ms) => registerTimer(() => runEvery(ms, run)),
  clearTimeout: clearTimer,
  clearInterval: clearTimer,
});
focusManager.setEventListener(onForegroundChange);
