import { type PriceFlags, type PriceSubscriptionKey } from '../../data/prices/subscriptionStore';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { useViewableRows } from './useViewableRows';

type Options = PriceFlags & {
  key: PriceSubscriptionKey;
  initialLength?: number;
  /**
   * Whether to stream prices for all rows instead of only the visible ones. Needed by lists that are filtered by price
   * or show totals.
   */
  includesAllRows?: boolean;
};

/** Streams prices for the visible rows of a list. */
export function useViewableInstrumentsSubscription<Row>(
  rows: readonly Row[] = [],
  getInstrumentId: (row: Row) => string,
  { key, initialLength = 6, includesAllRows = false, ...flags }: Options,
) {
  const { viewable, onViewableItemsChanged } = useViewableRows(rows, initialLength);
  useSubscribeForInstruments((includesAllRows ? rows : viewable).map(getInstrumentId).filter(Boolean), flags, key);
  return { viewable, onViewableItemsChanged };
}
