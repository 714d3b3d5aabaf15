import { PriceMovement } from '~/design-system';
import { type Cancel, runAfter } from '~/platform/clock';
import { priceStore$ } from '../../data/prices/priceStore';
import { type LiveValue } from '../../screen-kit/live/LiveValue';

const DIRECTION_DISPLAY_MS = 2000;

export type LiveTickDirection = LiveValue<PriceMovement> & {
  /** Starts or stops the timer that hides the direction. Run it only while the screen is focused. */
  setRunning: (isRunning: boolean) => void;
};

/**
 * Creates a live value with the direction of the last price movement. After two seconds, the value is reset to
 * `PriceMovement.None`. Further movements in the same direction don't restart the timer.
 */
export function createLiveTickDirection(instrumentId: string, initialChartPrice?: number): LiveTickDirection {
  const getChartPrice = () => priceStore$.get(instrumentId)?.chartPrice ?? initialChartPrice;
  const listeners = new Set<() => void>();
  let lastPrice = getChartPrice();
  let movement = PriceMovement.None;
  let isRunning = false;
  let cancel: Cancel | undefined;

  const restartTimer = () => {
    cancel?.();
    cancel =
      isRunning && movement !== PriceMovement.None
        ? runAfter(DIRECTION_DISPLAY_MS, () => setMovement(PriceMovement.None))
        : undefined;
  };
  const setMovement = (next: PriceMovement) => {
    if (next === movement) return;
    movement = next;
    restartTimer();
    for (const listener of listeners) listener();
  };
  const handlePriceChange = () => {
    const price = getChartPrice();
    if (price === undefined || price === lastPrice) return;
    const before = lastPrice;
    lastPrice = price;
    if (before !== undefined) setMovement(price > before ? PriceMovement.Up : PriceMovement.Down);
  };

  let unsubscribe: (() => void) | undefined;
  return {
    get: () => movement,
    subscribe(listener) {
      unsubscribe ??= priceStore$.subscribe(instrumentId, 'chartPrice', handlePriceChange);
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (listeners.size > 0) return;
        unsubscribe?.();
        unsubscribe = undefined;
      };
    },
    setRunning(next) {
      if (next === isRunning) return;
      isRunning = next;
      restartTimer();
    },
  };
}
