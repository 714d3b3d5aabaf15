import { type PriceFlags, type PriceSubscriptionKey } from '../../data/prices/subscriptionStore';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { useViewableRows } from './useViewableRows';

type Options = PriceFlags & {
  key: PriceSubscriptionKey;
  initialLength?: number;
  /** All rows count, seen or not: the list is filtered or summed up by their prices. */
  isWhole?: boolean;
};

/** Streams the prices of the rows that a list shows. */
export function useViewableInstrumentsSubscription<Row>(
  rows: readonly Row[] = [],
  getInstrumentId: (row: Row) => string,
  { key, initialLength = 6, isWhole = false, ...flags }: Options,
) {
  const { viewable, onViewableItemsChanged } = useViewableRows(rows, initialLength);
  useSubscribeForInstruments((isWhole ? rows : viewable).map(getInstrumentId).filter(Boolean), flags, key);
  return { viewable, onViewableItemsChanged };
}
