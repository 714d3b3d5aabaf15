/*
 * Translates the engine's reason for a fill into a title label and a flag that tells opening fills
 * from closing ones. The order details use the flag to choose between the wording for opening and
 * for closing. The map also accepts undefined as a key, so a transaction without a reason can be
 * looked up directly. It has no entry for that, so callers must handle an undefined result.
 */
import { TransactionLabel } from '../enumerations';
import { TransactionReason } from './engineApi';

type FillReasonDetails = { label: TransactionLabel; hasOpened: boolean };

/**
 * A new reason belongs under this helper only if its fill opens a trade, because the flag decides
 * which price title is shown.
 */
const createOpeningReason = (label: TransactionLabel): FillReasonDetails => ({ label, hasOpened: true });
const createClosingReason = (label: TransactionLabel): FillReasonDetails => ({ label, hasOpened: false });

/** Reasons why an order was filled, with the resulting title and whether the fill opened or closed a trade. */
export const fillReasons = new Map<string | undefined, FillReasonDetails>([
  [TransactionReason.MarketOrder, createOpeningReason(TransactionLabel.MarketOrderFilled)],
  [TransactionReason.LimitOrder, createOpeningReason(TransactionLabel.LimitOrderFilled)],
  [TransactionReason.StopOrder, createOpeningReason(TransactionLabel.StopOrderFilled)],
  [TransactionReason.MarketIfTouchedOrder, createOpeningReason(TransactionLabel.EntryOrderFilled)],
  [TransactionReason.MarketOrderTradeClose, createClosingReason(TransactionLabel.CloseTrade)],
  [TransactionReason.MarketOrderPositionClose, createClosingReason(TransactionLabel.ClosePosition)],
  [TransactionReason.MarketOrderMarginClose, createClosingReason(TransactionLabel.MarginCloseout)],
  [TransactionReason.StopLossOrder, createClosingReason(TransactionLabel.StopLoss)],
  [TransactionReason.TrailingStopLossOrder, createClosingReason(TransactionLabel.TrailingStop)],
  [TransactionReason.GuaranteedStopLossOrder, createClosingReason(TransactionLabel.GuaranteedStopLoss)],
  [TransactionReason.TakeProfitOrder, createClosingReason(TransactionLabel.TakeProfit)],
]);
