/*
 * Converts the engine's transactions into a map by ID, with the values that the screens show next
 * to the raw data. Every transaction is copied, then gets its title, side, instrument name and
 * trade change from lookups on its own fields and on the map of instruments. Order fills also get
 * their fees and net profit, which stay decimal strings throughout so that no rounding errors
 * creep in. The lookup tables are constants further down, which works because the functions read
 * them only when called, after the module has loaded.
 */
import { Side } from '~/design-system/older';
import { TradeChangeType, TransactionLabel } from '../enumerations';
import { addDecimals, negateDecimal, numberOrUndefined } from './decimals';
import { fillReasons } from './fillReasons';
import { type InstrumentsMap } from './useInstrumentsQuery';
import { type EngineTransaction, TransactionReason, TransactionType } from './engineApi';

/** Transaction from the engine with additional values for the screens. */
export type NativeTransaction = EngineTransaction & {
  /** Message ID from `TransactionLabel`, or the title itself if there is no message for it. */
  label: string;
  /**
   * Undefined if the transaction has no units or if they are zero.
   */
  direction?: Side;
  /**
   * Absent if the transaction has no instrument.
   */
  instrumentDisplayName?: string;
  /**
   * Undefined for an instrument that isn't in the map, although the display name then still has a
   * fallback.
   */
  instrumentDisplayPrecision?: number;
  /**
   * Set only for the types in `tradeChangesByType`, including the rejected ones.
   */
  tradeChangeType?: TradeChangeType;
  isAgainstFifoRequirement?: boolean;
  /**
   * Signed from the user's point of view: negative if the account paid. Only set for order fills.
   */
  totalFees?: string;
  /**
   * Profit or loss after fees. Only set for order fills that have a `pl`.
   */
  netPL?: string;
};

/** Transactions by ID. */
export type TransactionsMap = Record<string, NativeTransaction>;

/**
 * If two transactions share an ID, the later one wins. JavaScript enumerates small integer keys in
 * ascending order, so IDs '12' and '7' come out as '7', '12' whatever the order of the input.
 * Screens that want the newest first have to sort or reverse the entries.
 */
export const transactionsToMap = (
  transactions: readonly EngineTransaction[],
  instruments: InstrumentsMap,
): TransactionsMap =>
  Object.fromEntries(
    transactions.map((transaction) => [transaction.id, toNativeTransaction(transaction, instruments)]),
  );

function toNativeTransaction(transaction: EngineTransaction, instruments: InstrumentsMap): NativeTransaction {
  const { type, instrument, reason, rejectReason } = transaction;
  // The derived values come after the spread so that they win over fields of the same name.
  // Spreading a falsy condition adds nothing, so a transaction without an instrument, or one that
  // isn't an order fill, lacks those keys altogether.
  return {
    ...transaction,
    label: getTransactionLabel(transaction),
    direction: getTransactionSide(transaction),
    ...(instrument && {
      instrumentDisplayName: instrumentName(instrument, instruments),
      instrumentDisplayPrecision: instruments[instrument]?.displayPrecision,
    }),
    tradeChangeType: tradeChangesByType[type]?.type,
    isAgainstFifoRequirement: fifoViolationReasons.has(reason) || fifoViolationReasons.has(rejectReason),
    ...(type === TransactionType.OrderFill && calculateFeesAndNetProfit(transaction)),
  };
}

/**
 * Returns an instrument's display name. Falls back to the engine's name if the account can no longer trade the
 * instrument.
 */
export const instrumentName = (name = '-', instruments: InstrumentsMap = {}): string =>
  instruments[name]?.displayName ?? name.replace('_', '/');

/**
 * The sign of the units gives the side: '-3' is a sale, '3' a purchase.
 */
function getTransactionSide({ units }: EngineTransaction) {
  const count = numberOrUndefined(units);
  // Covers missing units as well as zero, which has no side.
  if (!count) return undefined;
  return count > 0 ? Side.Buy : Side.Sell;
}

/** The half-spread cost isn't a fee, because the price already includes it. */
function calculateFeesAndNetProfit({ pl, financing, guaranteedExecutionFee, commission }: EngineTransaction) {
  // Financing arrives signed, while the fee and the commission arrive as positive costs and must
  // be negated before adding. Financing of '0.30' and a commission of '1.00' give '-0.7'.
  const totalFees = addDecimals(financing, negateDecimal(guaranteedExecutionFee), negateDecimal(commission));
  // `pl` is a string, so '0' is truthy and still gets a net profit. The fees are already negative
  // when they are costs, hence the addition.
  return { totalFees, netPL: pl && addDecimals(pl, totalFees) };
}

/**
 * The element type includes undefined so that a missing `reason` or `rejectReason` can be looked
 * up without a check. Undefined itself isn't in the set, so it never raises the flag.
 */
const fifoViolationReasons = new Set<string | undefined>([
  TransactionReason.FifoViolation,
  TransactionReason.FifoViolationSafeguardViolation,
  TransactionReason.FifoViolationSafeguardPartialCloseViolation,
  TransactionReason.TakeProfitOrderWouldViolateFifoViolationSafeguard,
  TransactionReason.StopLossOrderWouldViolateFifoViolationSafeguard,
  TransactionReason.TrailingStopLossOrderWouldViolateFifoViolationSafeguard,
]);

/**
 * Keeps the kind of change and its title in one entry, so that `tradeChangeType` and `label` can't
 * disagree.
 */
type TradeChange = { type: TradeChangeType; label: TransactionLabel };

const createAcceptedChange = (change: TradeChangeType): TradeChange => ({
  type: change,
  label: TransactionLabel.ChangeTrade,
});
/**
 * Differs from an accepted change only in its title; the kind of change stays the same, so screens
 * can name it in both cases.
 */
const createRejectedChange = (change: TradeChangeType): TradeChange => ({
  type: change,
  label: TransactionLabel.ChangeTradeReject,
});

/** Transaction types for changing a trade's take profit or stop loss, including rejected changes. */
const tradeChangesByType: Record<string, TradeChange | undefined> = {
  [TransactionType.TakeProfitOrder]: createAcceptedChange(TradeChangeType.TakeProfit),
  [TransactionType.StopLossOrder]: createAcceptedChange(TradeChangeType.StopLoss),
  [TransactionType.TrailingStopLossOrder]: createAcceptedChange(TradeChangeType.TrailingStop),
  [TransactionType.GuaranteedStopLossOrder]: createAcceptedChange(TradeChangeType.GuaranteedStopLoss),
  [TransactionType.TakeProfitOrderReject]: createRejectedChange(TradeChangeType.TakeProfit),
  [TransactionType.StopLossOrderReject]: createRejectedChange(TradeChangeType.StopLoss),
  [TransactionType.TrailingStopLossOrderReject]: createRejectedChange(TradeChangeType.TrailingStop),
  [TransactionType.GuaranteedStopLossOrderReject]: createRejectedChange(TradeChangeType.GuaranteedStopLoss),
};

/** Titles of the other transaction types whose title depends only on the type. */
const labelsByType: Record<string, TransactionLabel | undefined> = {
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

/**
 * Picks the title by type. Order fills are told apart by their reason and transfers by the sign of
 * their amount; for the rest the type is enough.
 */
function getTransactionLabel({ type, reason, amount }: EngineTransaction): string {
  // A missing amount counts as zero and therefore as a deposit; '-250' is a withdrawal.
  const isDeposit = (numberOrUndefined(amount) ?? 0) >= 0;
  switch (type) {
    case TransactionType.OrderFill:
      // A reason that `fillReasons` doesn't know, or no reason at all, leads to the formatted
      // type.
      return fillReasons.get(reason)?.label ?? formatTransactionType(type);
    case TransactionType.TransferFunds:
      return isDeposit ? TransactionLabel.Deposit : TransactionLabel.Withdrawal;
    case TransactionType.TransferFundsReject:
      return isDeposit ? TransactionLabel.DepositIncomplete : TransactionLabel.WithdrawalIncomplete;
    default:
      // The two tables have no type in common, so their order doesn't affect the result. A type in
      // neither of them still gets a readable title, which is plain text and not a message ID.
      return tradeChangesByType[type]?.label ?? labelsByType[type] ?? formatTransactionType(type);
  }
}

/** Returns a readable title for a type that has none, for example "Order client extensions modify". */
function formatTransactionType(type = '-') {
  // Replaces every underscore, unlike `instrumentName`, which replaces just the first.
  const words = type.toLowerCase().replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
