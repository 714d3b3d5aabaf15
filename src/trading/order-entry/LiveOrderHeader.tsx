import { type ComponentProps } from 'react';
import { OrderHeader } from '../components/order-header/OrderHeader';
import { PriceMovementToPembloPriceMovement } from '../data/enumerations/trading';
import { usePriceDailyChanges } from '../data/prices/usePrices';

type Props = Omit<ComponentProps<typeof OrderHeader>, `daily${string}` | 'isTradeable'>;

/** The older head of a screen that acts on one instrument. It tells the daily change whether the market is open or not. */
export function LiveOrderHeader(props: Props) {
  const { change } = usePriceDailyChanges(props.symbol) ?? {};
  return (
    <OrderHeader
      {...props}
      isTradeable
      dailyPercentChange={change?.percentage}
      dailyPipsChange={change?.pips}
      dailyPipsDirection={PriceMovementToPembloPriceMovement[change?.movement ?? 'NONE']}
    />
  );
}
