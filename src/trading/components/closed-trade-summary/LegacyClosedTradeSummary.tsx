import { DEFAULT_INSTRUMENT_PRECISION, type ReasonForClosing, type Side, useLocale } from '~/design-system';
import { type ClosedTrade, ClosedTradeCard } from './ClosedTradeCard';

type Props = ClosedTrade & {
  reasonForClosing: ReasonForClosing;
  instrumentName: string;
  profitLoss?: number;
  side: Side;
  openPrice: number;
  closePrice: number;
  /** Number of decimal places for prices. */
  precision?: number;
  closeDate: string | number;
};

/** Card for a closed trade from the GraphQL service. */
export function LegacyClosedTradeSummary({
  openPrice,
  closePrice,
  precision = DEFAULT_INSTRUMENT_PRECISION,
  ...trade
}: Props) {
  const { num } = useLocale();
  return <ClosedTradeCard {...trade} openPriceT={num(openPrice, precision)} closePriceT={num(closePrice, precision)} />;
}
