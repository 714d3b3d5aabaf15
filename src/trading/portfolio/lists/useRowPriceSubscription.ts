import { type PriceSubscriptionKey } from '../../data/prices/subscriptionStore';
import { useViewableInstrumentsSubscription } from '../../markets/lists/useViewableInstrumentsSubscription';

type Row = { instrument: string };

/**
 * Streams the prices of the visible rows or of all rows. Returns a function that has to be called with the visible
 * rows.
 */
export function useRowPriceSubscription(
  rows: readonly Row[] | undefined,
  key: PriceSubscriptionKey,
  includesAllRows = false,
) {
  const { onViewableItemsChanged } = useViewableInstrumentsSubscription(rows, ({ instrument }) => instrument, {
    key,
    isWhole: includesAllRows,
    includeDailyChanges: true,
    includeLastPrice: true,
    includeHomeConversions: true,
  });
  return (visible: readonly Row[]) => onViewableItemsChanged({ viewableItems: visible.map((item) => ({ item })) });
}
