import { Side } from '~/design-system/older';
import { TradeChangeType, TransactionLabel } from '../enumerations';
import { negated, numberOrUndefined, sumOf } from './decimals';
import { fillReasons } from './fillReasons';
import { type InstrumentsMap } from './useInstrumentsQuery';
import { type EngineTransaction, TransactionReason, TransactionType } from './wire';

/** A transaction with what the screens show of it beyond the engine's own words. */
export type NativeTransaction = EngineTransaction & {
  /** An id of `TransactionLabel`, or a title as it stands. */
  label: string;
  direction?: Side;
  instrumentDisplayName?: string;
  instrumentDisplayPrecision?: number;
  tradeChangeType?: TradeChangeType;
  isAgainstFifoRequirement?: boolean;
  totalFees?: string;
  netPL?: string;
};

/** Transactions by their ids. */
export type TransactionsMap = Record<string, NativeTransaction>;

export const transactionsToMap = (
  transactions: readonly EngineTransaction[],
  instruments: InstrumentsMap,
): TransactionsMap =>
  Object.fromEntries(transactions.map((transaction) => [transaction.id, described(transaction, instruments)]));

function described(transaction: EngineTransaction, instruments: InstrumentsMap): NativeTransaction {
  const { type, instrument, reason, rejectReason } = transaction;
  return {
    ...transaction,
    label: labelOf(transaction),
    direction: directionOf(transaction),
    ...(instrument && {
      instrumentDisplayName: instrumentName(instrument, instruments),
      instrumentDisplayPrecision: instruments[instrument]?.displayPrecision,
    }),
    tradeChangeType: levels[type]?.change,
    isAgainstFifoRequirement: fifoReasons.has(reason) || fifoReasons.has(rejectReason),
    ...(type === TransactionType.OrderFill && resultOf(transaction)),
  };
}

/** An instrument that the account can't trade any more is told by the engine's own name. */
export const instrumentName = (name = '-', instruments: InstrumentsMap = {}): string =>
  instruments[name]?.displayName ?? name.replace('_', '/');

function directionOf({ units }: EngineTransaction) {
  const count = numberOrUndefined(units);
  if (!count) return undefined;
  return count > 0 ? Side.Buy : Side.Sell;
}

/** The half spread is no fee: the price holds it already. */
function resultOf({ pl, financing, guaranteedExecutionFee, commission }: EngineTransaction) {
  const totalFees = sumOf(financing, negated(guaranteedExecutionFee), negated(commission));
  return { totalFees, netPL: pl && sumOf(pl, totalFees) };
}

const fifoReasons = new Set<string | undefined>([
  TransactionReason.FifoViolation,
  TransactionReason.FifoViolationSafeguardViolation,
  TransactionReason.FifoViolationSafeguardPartialCloseViolation,
  TransactionReason.TakeProfitOrderWouldViolateFifoViolationSafeguard,
  TransactionReason.StopLossOrderWouldViolateFifoViolationSafeguard,
  TransactionReason.TrailingStopLossOrderWouldViolateFifoViolationSafeguard,
]);

type Level = { change: TradeChangeType; label: TransactionLabel };

const set = (change: TradeChangeType): Level => ({ change, label: TransactionLabel.ChangeTrade });
const refused = (change: TradeChangeType): Level => ({ change, label: TransactionLabel.ChangeTradeReject });

/** Each sets a level of a trade, or would have. */
const levels: Record<string, Level | undefined> = {
  [TransactionType.TakeProfitOrder]: set(TradeChangeType.TakeProfit),
  [TransactionType.StopLossOrder]: set(TradeChangeType.StopLoss),
  [TransactionType.TrailingStopLossOrder]: set(TradeChangeType.TrailingStop),
  [TransactionType.GuaranteedStopLossOrder]: set(TradeChangeType.GuaranteedStopLoss),
  [TransactionType.TakeProfitOrderReject]: refused(TradeChangeType.TakeProfit),
  [TransactionType.StopLossOrderReject]: refused(TradeChangeType.StopLoss),
  [TransactionType.TrailingStopLossOrderReject]: refused(TradeChangeType.TrailingStop),
  [TransactionType.GuaranteedStopLossOrderReject]: refused(TradeChangeType.GuaranteedStopLoss),
};

/** Each other type that has a title. */
const titles: Record<string, TransactionLabel | undefined> = {
  [TransactionType.DailyFinancing]: TransactionLabel.Financing,
  [TransactionType.OrderCancel]: TransactionLabel.OrderCancelled,
  [TransactionType.MarketIfTouchedOrder]: TransactionLabel.EntryOrder,
  [TransactionType.MarketIfTouchedOrderReject]: TransactionLabel.EntryOrderReject,
  [TransactionType.LimitOrder]: TransactionLabel.LimitOrder,
  [TransactionType.StopOrder]: TransactionLabel.StopOrder,
  [TransactionType.LimitOrderReject]: TransactionLabel.LimitOrderReject,
  [TransactionType.StopOrderReject]: TransactionLabel.StopOrderReject,
  [TransactionType.MarketOrderReject]: TransactionLabel.MarketOrderReject,
  [TransactionType.MarginCallEnter]: TransactionLabel.MarginCallEnter,
  [TransactionType.MarginCallExtend]: TransactionLabel.MarginCallExtend,
  [TransactionType.MarginCallExit]: TransactionLabel.MarginCallExit,
  [TransactionType.DividendAdjustment]: TransactionLabel.DividendAdjustment,
  [TransactionType.DelayedTradeClosure]: TransactionLabel.DelayedTradeClosure,
};

function labelOf({ type, reason, amount }: EngineTransaction): string {
  const isPaidIn = (numberOrUndefined(amount) ?? 0) >= 0;
  switch (type) {
    case TransactionType.OrderFill:
      return fillReasons.get(reason)?.label ?? inPlainWords(type);
    case TransactionType.TransferFunds:
      return isPaidIn ? TransactionLabel.Deposit : TransactionLabel.Withdrawal;
    case TransactionType.TransferFundsReject:
      return isPaidIn ? TransactionLabel.DepositIncomplete : TransactionLabel.WithdrawalIncomplete;
    default:
      return levels[type]?.label ?? titles[type] ?? inPlainWords(type);
  }
}

/** A type that has no title of its own: "Order client extensions modify". */
function inPlainWords(type = '-') {
  const words = type.toLowerCase().replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
