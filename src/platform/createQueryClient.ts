import { focusManager, QueryClient, timeoutManager } from '@tanstack/react-query';
import { onFrontChange } from './appState';
import { after, type Cancel, every } from './clock';
import { isRefusal, mayRepeat, nextReadMs, retryDelay } from './retries';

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
        retry: (failures, error) => mayRepeat(failures, error),
        retryDelay,
      },
      mutations: { networkMode: 'always', retry: false },
    },
  });

/** Options of a query whose place has no "Try again": what failed is read again until it is there or refused. */
export const readUntilThere = {
  refetchInterval: ({ state: { status, error } }: { state: { status: string; error: unknown } }) =>
    status === 'error' && !isRefusal(error) && nextReadMs(error),
};

// The cache's waits follow the app's clock, and its idea of "in focus" the app's.
const timers = new Map<number, Cancel>();
let lastTimer = 0;
const keep = (plan: (id: number) => Cancel) => {
  lastTimer += 1;
  timers.set(lastTimer, plan(lastTimer));
  return lastTimer;
};
const drop = (id: number | undefined) => {
  if (id === undefined) return;
  timers.get(id)?.();
  timers.delete(id);
};
timeoutManager.setTimeoutProvider<number>({
  setTimeout: (run, ms) =>
    keep((id) =>
      after(ms, () => {
        timers.delete(id);
        run();
      }),
    ),
  setInterval: (run, ms) => keep(() => every(ms, run)),
  clearTimeout: drop,
  clearInterval: drop,
});
focusManager.setEventListener(onFrontChange);
