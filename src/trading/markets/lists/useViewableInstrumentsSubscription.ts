import { useState } from 'react';
import { type PriceFlags, type SubscriptionKey } from '../../data/prices/subscriptionStore';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';

type Report<Row> = { viewableItems: readonly { item: Row }[] };

type Options = PriceFlags & {
  key: SubscriptionKey;
  initialLength?: number;
  /** All rows count, seen or not: the list is filtered or summed up by their prices. */
  isWhole?: boolean;
};

/**
 * Streams the prices of the rows that a list reports as visible. Until it has reported any, the first ones count.
 */
export function useViewableInstrumentsSubscription<Row>(
  rows: readonly Row[] = [],
  instrumentOf: (row: Row) => string,
  { key, initialLength = 6, isWhole = false, ...flags }: Options,
) {
  const [reported, setReported] = useState<readonly Row[]>([]);
  // A list that has become empty has nothing to report any more.
  const viewable = reported.length > 0 && rows.length > 0 ? reported : rows.slice(0, initialLength);
  useSubscribeForInstruments((isWhole ? rows : viewable).map(instrumentOf).filter(Boolean), flags, key);

  // Made once: a list may hold it for its whole life.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ viewableItems }: Report<Row>) =>
        setReported(viewableItems.map(({ item }) => item)),
  );
  return { viewable, onViewableItemsChanged };
}
