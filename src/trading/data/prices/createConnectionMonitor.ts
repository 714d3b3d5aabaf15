import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { type Cancel, runAfter } from '~/platform/clock';
import { type StreamState } from '~/platform/eventStream';

/** Delay before a lost connection is reported, in milliseconds. */
const LOST_CONNECTION_DELAY_MS = 5000;

const lostConnections$ = createStore<ReadonlySet<object>>(() => new Set());

/** Creates a monitor for a connection that delivers prices or account balances. */
export function createConnectionMonitor() {
  const connection = {};
  let isLost = false;
  let isNeeded = true;
  let cancel: Cancel | undefined;

  const updateStore = () =>
    lostConnections$.setState((connections) => {
      const others = [...connections].filter((other) => other !== connection);
      return new Set(isLost && isNeeded ? [...others, connection] : others);
    }, true);
  const setLost = (next: boolean) => {
    cancel?.();
    cancel = undefined;
    isLost = next;
    updateStore();
  };
  return {
    handleStateChange(this: void, state: StreamState) {
      if (state === 'open') setLost(false);
      else cancel ??= runAfter(LOST_CONNECTION_DELAY_MS, () => setLost(true));
    },
    reset: () => setLost(false),
    /** A lost connection is only reported while a screen needs its prices. */
    setNeeded(next: boolean) {
      isNeeded = next;
      updateStore();
    },
  };
}

/** Monitors the price stream. Not reset when the stream switches to other instruments. */
export const priceStreamMonitor = createConnectionMonitor();
/** Monitors the account stream, because a stale balance is as misleading as a stale price. */
export const balanceStreamMonitor = createConnectionMonitor();

/** Whether prices or balances are stale because their connection has been lost for several seconds. */
export const useIsPriceConnectionLost = (): boolean => useStore(lostConnections$, ({ size }) => size > 0);
