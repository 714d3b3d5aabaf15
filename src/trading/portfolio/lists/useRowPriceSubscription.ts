import { type PriceSubscriptionKey } from '../../data/prices/subscriptionStore';
import { useViewableInstrumentsSubscription } from '../../markets/lists/useViewableInstrumentsSubscription';

type Row = { instrument: string };

/** Streams what the cards on the screen need, or all cards. Gives what hears of the rows on the screen. */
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
