import { focusManager, QueryClient, timeoutManager } from '@tanstack/react-query';
import { onForegroundChange } from './appState';
import { type Cancel, runAfter, runEvery } from './clock';
import { getRefetchDelay, getRetryDelay, isPermanentError, shouldRetry } from './retries';

/**
 * The query cache of one mounted screen, so that the next login never sees what the former user's held.
 * It asks and sends at once, whatever the device says of its network: a write that waited for a connection
 * would be sent when nobody expects it any more. Writes are never repeated.
 */
export const createQueryClient = () =>
  new QueryClient({
    defaultOptions: {
      queries: {
        // Also when the device's clock was set back, and what is known seems to be from later.
        staleTime: -Infinity,
        networkMode: 'always',
        refetchOnReconnect: true,
        retry: (failures, error) => shouldRetry(failures, error),
        retryDelay: getRetryDelay,
      },
      mutations: { networkMode: 'always', retry: false },
    },
  });

/** Options of a query whose place has no "Try again": what failed is read again until it is there or refused. */
export const refetchUntilLoaded = {
  refetchInterval: ({ state: { status, error } }: { state: { status: string; error: unknown } }) =>
    status === 'error' && !isPermanentError(error) && getRefetchDelay(error),
};

// The cache's waits follow the app's clock, and its idea of "in focus" the app's.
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
