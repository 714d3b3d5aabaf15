import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { type Cancel, runAfter } from '~/platform/clock';
import { type StreamState } from '~/platform/eventStream';

/** Interruptions are only reported after this time, in milliseconds. */
const LOST_CONNECTION_DELAY_MS = 5000;

const lostConnections$ = createStore<ReadonlySet<object>>(() => new Set());

/** Monitors a connection that delivers prices. */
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
    /** If no screen needs the prices of this connection, its loss isn't reported. */
    setNeeded(next: boolean) {
      isNeeded = next;
      updateStore();
    },
  };
}

/** Monitors the price stream. Switching to other instruments doesn't reset it. */
export const priceStreamMonitor = createConnectionMonitor();
/** Monitors the account's stream, because an outdated balance is as misleading as an outdated price. */
export const balanceStreamMonitor = createConnectionMonitor();

/** Whether the prices on the screen are outdated because their connection has been lost for several seconds. */
export const useIsPriceConnectionLost = (): boolean => useStore(lostConnections$, ({ size }) => size > 0);
