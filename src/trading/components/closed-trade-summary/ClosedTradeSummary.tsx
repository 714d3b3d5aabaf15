import { type ReasonForClosing, Side, TradeLabelType, useLocale } from '~/design-system';
import { type ClosedTrade, ClosedTradeCard } from './ClosedTradeCard';

type Props = ClosedTrade & {
  type: ReasonForClosing;
  /** Its display name. */
  instrument: string;
  profit?: number;
  side: TradeLabelType.Buy | TradeLabelType.Sell;
  /** At which it closed, and at which it had opened. */
  price: number;
  pricePosition: number;
  /** The most decimals that the prices show; they aren't filled up to it. */
  precision?: number;
  creationTime?: string | number;
};

/** A closed trade as the gateway tells it. */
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
