import { type AccountBooks } from './accountBooks';
import { type Broker } from './broker';
import { closeTrade, placeOrder } from './tradingRequests';

const TRANSACTION_COUNT = 50_000;
const days = [3, 2, 1];
/**
 * Each trade creates two transactions, one when it is opened and one when it is closed. The two other transactions are
 * a deposit and a withdrawal.
 */
const TRADES_PER_DAY = Math.ceil((TRANSACTION_COUNT - 2) / 2 / days.length);
const TRADE_INTERVAL_MS = 4000;

const instruments = ['EURUSD', 'GBPUSD', 'USDJPY', 'XAUUSD'];

/** Simulates automated trading, with 50,000 transactions in a few days and no open trades. */
export function buildBigTradeHistory(broker: Broker, books: AccountBooks): [time: number, run: () => void][] {
  const at = (day: number, clock: string) => broker.market.calendar.weekdayBefore(day, clock);
  const trade = (time: number, round: number) =>
    broker.runAtPastTime(time, () => {
      const instrument = instruments[round % instruments.length]!;
      const direction = round % 3 === 0 ? 'SHORT' : 'LONG';
      const { minTradeSize: quantity } = books.pricing.instrument(instrument);
      placeOrder(books, { instrument, orderType: 'MARKET', direction, quantity });
      closeTrade(books, books.trades[0]!.id);
    });
  return [
    [at(3, '8:00'), () => books.changeBalance('DEPOSIT', 100_000, 'Bank transfer')],
    ...days.map((day): [number, () => void] => [
      at(day, '9:00'),
      () => {
        const left = (TRANSACTION_COUNT - 1 - books.transactions.length) / 2;
        for (let round = 0; round < Math.min(TRADES_PER_DAY, left); round++)
          trade(at(day, '9:00') + round * TRADE_INTERVAL_MS, round);
      },
    ]),
    [at(1, '20:00'), () => books.changeBalance('WITHDRAWAL', -500, 'Bank transfer')],
  ];
}
