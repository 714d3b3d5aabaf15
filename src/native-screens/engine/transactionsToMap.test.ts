/*
 * Checks the values that `transactionsToMap` derives for the screens: titles, trade changes, fees,
 * net profit, side and instrument name. Each case sends one partial transaction through the helper
 * `toNativeTransaction`, which builds a map with a single entry and reads that entry back. The map
 * of instruments is empty, so instrument names come from the fallback and not from a display name.
 */
import { TradeChangeType, TransactionLabel } from '../enumerations';
import { transactionsToMap } from './transactionsToMap';
import { type EngineTransaction, TransactionReason, TransactionType } from './engineApi';

/**
 * The lookup uses the default ID '7', so a case must not pass an `id` of its own: the entry would
 * then be stored under another key and the result would be undefined.
 */
const toNativeTransaction = (transaction: Partial<EngineTransaction>) =>
  transactionsToMap([{ id: '7', time: '', type: '', ...transaction }], {})['7']!;

const { OrderFill } = TransactionType;

// An amount of '0' marks the boundary, because zero still counts as a deposit. "Reset resettable
// pl" comes from the formatted type, whose lower-casing also affects abbreviations.
test.each<[title: string, Partial<EngineTransaction>]>([
  [TransactionLabel.MarketOrderFilled, { type: OrderFill, reason: TransactionReason.MarketOrder }],
  [TransactionLabel.EntryOrderFilled, { type: OrderFill, reason: TransactionReason.MarketIfTouchedOrder }],
  [TransactionLabel.MarginCloseout, { type: OrderFill, reason: TransactionReason.MarketOrderMarginClose }],
  [TransactionLabel.StopLoss, { type: OrderFill, reason: TransactionReason.StopLossOrder }],
  ['Order fill', { type: OrderFill, reason: TransactionReason.ClientOrder }],
  [TransactionLabel.Deposit, { type: TransactionType.TransferFunds, amount: '0' }],
  [TransactionLabel.Withdrawal, { type: TransactionType.TransferFunds, amount: '-250' }],
  [TransactionLabel.WithdrawalIncomplete, { type: TransactionType.TransferFundsReject, amount: '-250' }],
  [TransactionLabel.EntryOrder, { type: TransactionType.MarketIfTouchedOrder }],
  [TransactionLabel.OrderCancelled, { type: TransactionType.OrderCancel }],
  [TransactionLabel.MarginCallExtend, { type: TransactionType.MarginCallExtend }],
  ['Reset resettable pl', { type: TransactionType.ResetResettablePL }],
])('returns the title "%s" for the transaction %j', (label, transaction) => {
  expect(toNativeTransaction(transaction).label).toBe(label);
});

test('identifies changes to the take profit or stop loss of a trade', () => {
  expect(toNativeTransaction({ type: TransactionType.GuaranteedStopLossOrder })).toMatchObject({
    label: TransactionLabel.ChangeTrade,
    tradeChangeType: TradeChangeType.GuaranteedStopLoss,
  });
  expect(toNativeTransaction({ type: TransactionType.TakeProfitOrderReject })).toMatchObject({
    label: TransactionLabel.ChangeTradeReject,
    tradeChangeType: TradeChangeType.TakeProfit,
  });
});

test('adds up fees and net profit without rounding errors', () => {
  // Financing keeps its sign while the other two are subtracted: -0.10 - 0.20 - 1.50 = -1.8, and
  // 5.00 - 1.8 = 3.2.
  const fees = { financing: '-0.10', guaranteedExecutionFee: '0.20', commission: '1.50' };
  expect(toNativeTransaction({ type: OrderFill, pl: '5.00', ...fees })).toMatchObject({
    totalFees: '-1.8',
    netPL: '3.2',
  });
  // Absent fees count as zero, and negating a commission of '0' must not produce '-0'.
  expect(toNativeTransaction({ type: OrderFill, pl: '13', commission: '0' })).toMatchObject({
    totalFees: '0',
    netPL: '13',
  });
});

test('returns a readable name for an instrument that can no longer be traded', () => {
  const sale = toNativeTransaction({
    type: OrderFill,
    instrument: 'A_B_C',
    units: '-3',
    rejectReason: TransactionReason.FifoViolation,
  });
  // Only the first underscore becomes a slash. The rejection reason alone is enough to set the
  // FIFO flag.
  expect(sale).toMatchObject({ instrumentDisplayName: 'A/B_C', direction: 'sell', isAgainstFifoRequirement: true });
});
