/*
 * Produces timed steps that fill an account's books with a dense run of small trades, followed by
 * a batch of handwritten journal entries. Building the list trades nothing: each step pairs a time
 * with a function, and the orders are placed only when the caller runs it. The trades go through
 * the same request functions as other orders, while the rare entries are written directly to the
 * journal, which the books must therefore have.
 */
import { type AccountBooks } from './accountBooks';
import { type Broker } from './broker';
import { TransactionReason, TransactionType } from './engineApi';
import { type EngineJournal } from './engineJournal';
import { type Direction } from './records';
import { cancelOrder, closeTrade, modifyTrade, placeOrder } from './tradingRequests';

const MINUTE_MS = 60_000;
const tradedInstruments = ['EURUSD', 'XAUUSD', 'USDJPY', 'GBPUSD', 'US500USD', 'EURGBP', 'UKOIL', 'DE40EUR'];
const WEEKDAY_COUNT = 14;
/**
 * With 14 weekdays this makes 252 trades, each opened and closed within its own step.
 */
const TRADES_PER_DAY = 18;

/**
 * Simulates several weeks of active trading, with more journal entries than fit on a page, some stop losses and some
 * cancelled orders.
 */
export function buildLongTradeHistory(broker: Broker, books: AccountBooks): [time: number, run: () => void][] {
  const at = (days: number, clock: string) => broker.market.calendar.weekdayBefore(days, clock);
  const tradeSteps = Array.from({ length: WEEKDAY_COUNT * TRADES_PER_DAY }, (_, index) => {
    // Counts down so that the oldest day comes first: indexes 0 to 17 fall on day 14, and the last
    // index, 251, falls on day 1.
    const day = WEEKDAY_COUNT - Math.floor(index / TRADES_PER_DAY);
    // Trades start ten minutes apart, from 14:00 to 16:50 for the last of the day.
    const time = at(day, '14:00') + (index % TRADES_PER_DAY) * 10 * MINUTE_MS;
    return [time, () => openAndCloseTrade(books, index)] as [number, () => void];
  });
  return [...tradeSteps, [broker.now() - 10 * MINUTE_MS, () => addRareJournalEntries(books.journal!)]];
}

function openAndCloseTrade(books: AccountBooks, index: number) {
  const instrument = tradedInstruments[index % tradedInstruments.length]!;
  const direction: Direction = index % 3 === 0 ? 'SHORT' : 'LONG';
  const { minTradeSize, displayPrecision } = books.pricing.instrument(instrument);
  // `part` is a fraction of the current mid price: -0.05 at a mid of 1.2 gives 1.14. Rounding
  // keeps the price within the instrument's displayed decimals.
  const getPriceAtOffset = (part: number) =>
    Number((books.pricing.quote(instrument).mid * (1 + part)).toFixed(displayPrecision));
  const order = { instrument, direction, quantity: minTradeSize };
  placeOrder(books, { ...order, orderType: 'MARKET' });
  // Relies on the market order being filled immediately and its trade being added at the end of
  // the list.
  const { id } = books.trades.at(-1)!;
  // Applies to indexes 1, 5, 9 and so on. The stop is 5% away on the losing side, below the price
  // for a long trade and above it for a short one.
  if (index % 4 === 1) modifyTrade(books, id, { stopLoss: getPriceAtOffset(direction === 'LONG' ? -0.05 : 0.05) });
  // Applies to indexes 2, 10, 18 and so on. A buy limit 5% below the market isn't reached right
  // away, so the order is still pending when it is cancelled.
  if (index % 8 === 2)
    cancelOrder(
      books,
      placeOrder(books, { ...order, direction: 'LONG', orderType: 'LIMIT', price: getPriceAtOffset(-0.05) }).id,
    );
  closeTrade(books, id);
}

/**
 * Adds journal entries that the simulated broker itself rarely or never creates, including one with an unknown type.
 */
function addRareJournalEntries(journal: EngineJournal) {
  const {
    OrderCancel,
    TrailingStopLossOrder,
    GuaranteedStopLossOrder,
    MarketIfTouchedOrder,
    MarketIfTouchedOrderReject,
    MarketOrderReject,
    LimitOrderReject,
    StopOrderReject,
    TakeProfitOrderReject,
    StopLossOrderReject,
    TrailingStopLossOrderReject,
    GuaranteedStopLossOrderReject,
    TransferFundsReject,
    MarginCallEnter,
    MarginCallExtend,
    MarginCallExit,
    DelayedTradeClosure,
  } = TransactionType;
  // Sample values in the form of the engine's API: instrument names have an underscore, and
  // amounts and prices are strings.
  const trade = { tradeID: '41000001', instrument: 'EUR_USD' };
  const order = { orderID: '41000002', instrument: 'EUR_USD', units: '10000', price: '1.05' };
  const rareEntries = [
    { type: TrailingStopLossOrder, ...trade, distance: '0.005' },
    { type: GuaranteedStopLossOrder, ...trade, price: '1.04' },
    { type: MarketIfTouchedOrder, ...order },
    { type: OrderCancel, reason: TransactionReason.LinkedTradeClose, orderID: order.orderID },
    { type: MarketIfTouchedOrderReject, ...order },
    { type: MarketOrderReject, ...order, price: undefined, rejectReason: TransactionReason.FifoViolation },
    { type: LimitOrderReject, ...order },
    { type: StopOrderReject, ...order, units: '-10000' },
    { type: TakeProfitOrderReject, ...trade, price: '1.2' },
    { type: StopLossOrderReject, ...trade, price: '1.04' },
    { type: TrailingStopLossOrderReject, ...trade, distance: '0.005' },
    { type: GuaranteedStopLossOrderReject, ...trade, price: '1.04' },
    { type: TransferFundsReject, amount: '-250' },
    { type: MarginCallEnter },
    { type: MarginCallExtend },
    { type: MarginCallExit },
    { type: DelayedTradeClosure, ...trade },
    { type: 'ACCOUNT_REVIEW' },
  ];
  // Bypasses the order functions, so these entries need no matching trade or order in the books.
  for (const entry of rareEntries) journal.add(entry);
}
