import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { type Cancel, runAfter } from '~/platform/clock';
import { type StreamState } from '~/platform/eventStream';

/** A short gap closes by itself and isn't worth a word. */
const LOST_CONNECTION_DELAY_MS = 5000;

const lostConnections$ = createStore<ReadonlySet<object>>(() => new Set());

/** Watches over a connection that brings prices. */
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
    /** Nobody misses a connection from which no screen takes its prices. */
    setNeeded(next: boolean) {
      isNeeded = next;
      updateStore();
    },
  };
}

/** For the price stream, also while it moves from one list of instruments to the next. */
export const priceStreamMonitor = createConnectionMonitor();
/** For the account's stream: balances that stand still mislead like prices. */
export const balanceStreamMonitor = createConnectionMonitor();

/** Whether the prices on the screen have stood still for a while because their connection is lost. */
export const useIsPriceConnectionLost = (): boolean => useStore(lostConnections$, ({ size }) => size > 0);
