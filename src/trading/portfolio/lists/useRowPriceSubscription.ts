import { type PriceSubscriptionKey } from '../../data/prices/subscriptionStore';
import { useViewableInstrumentsSubscription } from '../../markets/lists/useViewableInstrumentsSubscription';

type Row = { instrument: string };

/**
 * Streams the prices for the visible rows, or for all rows if `includesAllRows` is set. Returns a function that must be
 * called with the visible rows when they change.
 */
export function useRowPriceSubscription(
  rows: readonly Row[] | undefined,
  key: PriceSubscriptionKey,
  includesAllRows = false,
) {
  const { onViewableItemsChanged } = useViewableInstrumentsSubscription(rows, ({ instrument }) => instrument, {
    key,
    includesAllRows,
    includeDailyChanges: true,
    includeLastPrice: true,
    includeHomeConversions: true,
  });
  return (visible: readonly Row[]) => onViewableItemsChanged({ viewableItems: visible.map((item) => ({ item })) });
}
