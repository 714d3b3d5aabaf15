import { type ComponentProps } from 'react';
import { OrderHeader } from '../components/order-header/OrderHeader';
import { PriceMovementToPembloPriceMovement } from '../data/enumerations/trading';
import { usePriceDailyChanges } from '../data/prices/usePrices';

type Props = Omit<ComponentProps<typeof OrderHeader>, `daily${string}` | 'isTradeable'>;

/** Header for the older order screens. Shows the daily change even if the market is closed. */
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
