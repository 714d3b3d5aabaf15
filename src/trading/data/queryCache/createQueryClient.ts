import { focusManager, QueryClient, timeoutManager } from '@tanstack/react-query';
import { onFrontChange } from '~/platform/appState';
import { after, type Cancel, every } from '~/platform/clock';
import { HttpError, retryAfterMs } from '~/platform/http';

const RETRIES = 3;
const FIRST_WAIT_MS = 1000;

/** A refusal stays one however often one asks; these pass with time or with a fresh token. */
const passingRefusals = new Set([401, 408, 429]);

const mayPass = (error: unknown) => {
  const status = error instanceof HttpError ? error.status : undefined;
  return !status || status < 400 || status >= 500 || passingRefusals.has(status);
};

/** How long to wait before a read is repeated: ever longer, and at least as long as the server asks. */
const retryDelay = (failures: number, error: unknown) =>
  Math.max(FIRST_WAIT_MS * 2 ** failures, (error instanceof HttpError && retryAfterMs(error.response?.headers)) || 0);

/**
 * The query cache of one mounted trading app, so that the next login never sees what the former user's held.
 * It asks and sends at once, whatever the device says of its network: a write that waited for a connection
 * would be sent when nobody expects it any more. Writes are never repeated.
 */
export const createQueryClient = () =>
  new QueryClient({
    defaultOptions: {
      queries: {
        networkMode: 'always',
        refetchOnReconnect: true,
        retry: (failures, error) => failures < RETRIES && mayPass(error),
        retryDelay,
      },
      mutations: { networkMode: 'always', retry: false },
    },
  });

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
