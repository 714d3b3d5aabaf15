import { TransactionLabel } from '../enumerations';
import { TransactionReason } from './wire';

type FillReason = { label: TransactionLabel; hasOpened: boolean };

const opening = (label: TransactionLabel): FillReason => ({ label, hasOpened: true });
const closing = (label: TransactionLabel): FillReason => ({ label, hasOpened: false });

/** What can lead to a fill: the title that it gives, and whether it has opened a trade or closed one. */
export const fillReasons = new Map<string | undefined, FillReason>([
  [TransactionReason.MarketOrder, opening(TransactionLabel.MarketOrderFilled)],
  [TransactionReason.LimitOrder, opening(TransactionLabel.LimitOrderFilled)],
  [TransactionReason.StopOrder, opening(TransactionLabel.StopOrderFilled)],
  [TransactionReason.MarketIfTouchedOrder, opening(TransactionLabel.EntryOrderFilled)],
  [TransactionReason.MarketOrderTradeClose, closing(TransactionLabel.CloseTrade)],
  [TransactionReason.MarketOrderPositionClose, closing(TransactionLabel.ClosePosition)],
  [TransactionReason.MarketOrderMarginClose, closing(TransactionLabel.MarginCloseout)],
  [TransactionReason.StopLossOrder, closing(TransactionLabel.StopLoss)],
  [TransactionReason.TrailingStopLossOrder, closing(TransactionLabel.TrailingStop)],
  [TransactionReason.GuaranteedStopLossOrder, closing(TransactionLabel.GuaranteedStopLoss)],
  [TransactionReason.TakeProfitOrder, closing(TransactionLabel.TakeProfit)],
]);
