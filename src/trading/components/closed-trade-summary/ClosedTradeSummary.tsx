import { type ReasonForClosing, Side, TradeLabelType, useLocale } from '~/design-system';
import { type ClosedTrade, ClosedTradeCard } from './ClosedTradeCard';

type Props = ClosedTrade & {
  type: ReasonForClosing;
  /** Instrument's display name. */
  instrument: string;
  profit?: number;
  side: TradeLabelType.Buy | TradeLabelType.Sell;
  /** Closing price. `pricePosition` is the opening price. */
  price: number;
  pricePosition: number;
  /** Maximum number of decimal places for prices. Trailing zeros are omitted. */
  precision?: number;
  creationTime?: string | number;
};

/** Card for a closed trade from the gateway. */
export function ClosedTradeSummary({ price, pricePosition, precision, ...trade }: Props) {
  const { num } = useLocale();
  return (
    <ClosedTradeCard
      {...trade}
      reasonForClosing={trade.type}
      instrumentName={trade.instrument}
      profitLoss={trade.profit}
      side={trade.side === TradeLabelType.Buy ? Side.Buy : Side.Sell}
      openPriceT={num(pricePosition, precision, false, true)}
      closePriceT={num(price, precision, false, true)}
      closeDate={trade.creationTime}
    />
  );
}
