import { type ReasonForClosing, Side, TradeLabelType } from '~/design-system';
import { type DisplayQuantity } from '../summary-card/quantityLabel';
import { ClosedTradeSummary } from './ClosedTradeSummary';

type Props = {
  id: string | number;
  dealId?: string;
  instrumentName: string;
  instrumentSymbol: string;
  quantity: DisplayQuantity;
  openPrice: number;
  closePrice: number;
  reasonForClosing: ReasonForClosing;
  profitLoss?: number;
  side: Side;
  closeDate: string | number;
  /** Decimals of the prices. */
  precision?: number;
  minTradeSize?: number;
  testID?: string;
};

/** A closed trade as the GraphQL service tells it. */
export const LegacyClosedTradeSummary = ({ precision = 5, ...trade }: Props) => (
  <ClosedTradeSummary
    id={String(trade.id)}
    dealId={trade.dealId}
    type={trade.reasonForClosing}
    instrument={trade.instrumentName}
    instrumentSymbol={trade.instrumentSymbol}
    profit={trade.profitLoss}
    side={trade.side === Side.Buy ? TradeLabelType.Buy : TradeLabelType.Sell}
    quantity={trade.quantity}
    price={trade.closePrice}
    pricePosition={trade.openPrice}
    precision={precision}
    creationTime={trade.closeDate}
    minTradeSize={trade.minTradeSize}
    testID={trade.testID}
  />
);
