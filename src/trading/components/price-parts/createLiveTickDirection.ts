import { PriceMovement } from '~/design-system';
import { type Cancel, runAfter } from '~/platform/clock';
import { priceStore$ } from '../../data/prices/priceStore';
import { type LiveValue } from '../../screen-kit/live/LiveValue';

const DIRECTION_DISPLAY_MS = 2000;

export type LiveTickDirection = LiveValue<PriceMovement> & {
  /** Time passes for the mark only while its screen is in use. */
  setRunning: (isRunning: boolean) => void;
};

/**
 * Shows for two seconds that a price has gone up or down. More steps in the same direction don't prolong it,
 * a step the other way begins anew.
 */
export function createLiveTickDirection(instrumentId: string, initialChartPrice?: number): LiveTickDirection {
  const chartPrice = () => priceStore$.get(instrumentId)?.chartPrice ?? initialChartPrice;
  const listeners = new Set<() => void>();
  let last = chartPrice();
  let movement = PriceMovement.None;
  let isRunning = false;
  let cancel: Cancel | undefined;

  const countDown = () => {
    cancel?.();
    cancel =
      isRunning && movement !== PriceMovement.None
        ? runAfter(DIRECTION_DISPLAY_MS, () => show(PriceMovement.None))
        : undefined;
  };
  const show = (next: PriceMovement) => {
    if (next === movement) return;
    movement = next;
    countDown();
    for (const listener of listeners) listener();
  };
  const compare = () => {
    const price = chartPrice();
    if (price === undefined || price === last) return;
    const before = last;
    last = price;
    if (before !== undefined) show(price > before ? PriceMovement.Up : PriceMovement.Down);
  };

  let stop: (() => void) | undefined;
  return {
    get: () => movement,
    subscribe(listener) {
      stop ??= priceStore$.subscribe(instrumentId, 'chartPrice', compare);
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (listeners.size > 0) return;
        stop?.();
        stop = undefined;
      };
    },
    setRunning(next) {
      if (next === isRunning) return;
      isRunning = next;
      countDown();
    },
  };
}
