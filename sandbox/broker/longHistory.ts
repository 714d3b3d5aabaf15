/*
 * Builds a list of timed actions that fill a broker's books with past trades; building it runs
 * none of them. Each entry pairs a time with a function that places, changes and closes orders
 * through the normal request functions, or writes entries straight into the journal. The caller
 * has to run each action with the broker at its paired time, since the actions take no time
 * themselves and read the quotes as they run.
 */
import { type Books } from './books';
import { type Broker } from './broker';
import { TransactionReason, TransactionType } from './engineWire';
import { type Journal } from './journal';
import { type Direction } from './records';
import { cancelOrder, closeTrade, modifyTrade, placeOrder } from './requests';

const MINUTE = 60_000;
const traded = ['EURUSD', 'XAUUSD', 'USDJPY', 'GBPUSD', 'US500USD', 'EURGBP', 'UKOIL', 'DE40EUR'];
const WEEKDAYS = 14;
const ROUNDS_A_DAY = 18;

/** Weeks of a busy customer, whose journal no list shows as a whole: many trades a day, some with levels and orders. */
export function longHistory(broker: Broker, books: Books): [time: number, run: () => void][] {
  const at = (days: number, clock: string) => broker.market.calendar.weekdayBefore(days, clock);
  // Gives 14 × 18 = 252 rounds, oldest first: index 0 falls 14 weekdays back at 14:00, index 17 on
  // the same day at 16:50, and index 251 one weekday back at 16:50.
  const rounds = Array.from({ length: WEEKDAYS * ROUNDS_A_DAY }, (_, index) => {
    const day = WEEKDAYS - Math.floor(index / ROUNDS_A_DAY);
    const time = at(day, '14:00') + (index % ROUNDS_A_DAY) * 10 * MINUTE;
    return [time, () => tradeOnce(books, index)] as [number, () => void];
  });
  return [...rounds, [broker.now() - 10 * MINUTE, () => addRareEntries(books.journal!)]];
}

function tradeOnce(books: Books, index: number) {
  const instrument = traded[index % traded.length]!;
  const direction: Direction = index % 3 === 0 ? 'SHORT' : 'LONG';
  const { minTradeSize, displayPrecision } = books.pricing.instrument(instrument);
  // Shifts the current mid price by a fraction, so -0.05 turns 200 into 190, rounded to the
  // decimals the instrument displays.
  const away = (part: number) => Number((books.pricing.quote(instrument).mid * (1 + part)).toFixed(displayPrecision));
  const order = { instrument, direction, quantity: minTradeSize };
  placeOrder(books, { ...order, orderType: 'MARKET' });
  // The new trade is taken from the end of the list, so this must directly follow the market
  // order.
  const { id } = books.trades.at(-1)!;
  // With eight instruments, remainder 1 of 4 always meets XAUUSD or EURGBP. The stop goes 5% to
  // the losing side: below the price for a long trade, above it for a short one.
  if (index % 4 === 1) modifyTrade(books, id, { stopLoss: away(direction === 'LONG' ? -0.05 : 0.05) });
  // Always USDJPY. The direction is forced to LONG because a buy limit 5% below the market stays
  // pending and can be cancelled.
  if (index % 8 === 2)
    cancelOrder(books, placeOrder(books, { ...order, direction: 'LONG', orderType: 'LIMIT', price: away(-0.05) }).id);
  closeTrade(books, id);
}

/** Entries that this broker never causes, one of each kind, and one that no app knows yet. */
function addRareEntries(journal: Journal) {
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
  const trade = { tradeID: '41000001', instrument: 'EUR_USD' };
  const order = { orderID: '41000002', instrument: 'EUR_USD', units: '10000', price: '1.05' };
  // Fields after a spread win, so the rejected market order loses the shared price and the
  // rejected stop order gets negative units.
  const rare = [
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
  for (const entry of rare) journal.add(entry);
}
