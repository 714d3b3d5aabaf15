import { type Books } from './books';
import { type Broker } from './broker';
import { closeTrade, placeOrder } from './requests';

const TRANSACTIONS = 50_000;
const days = [3, 2, 1];
/** Opened and closed at once. A deposit and a withdrawal make the number even. */
const ROUNDS_A_DAY = Math.ceil((TRANSACTIONS - 2) / 2 / days.length);
const APART_MS = 4000;

const instruments = ['EURUSD', 'GBPUSD', 'USDJPY', 'XAUUSD'];

/** An account that a program trades with: 50,000 transactions within a few days, and nothing open. */
export function bigHistory(broker: Broker, books: Books): [time: number, run: () => void][] {
  const at = (day: number, clock: string) => broker.market.calendar.weekdayBefore(day, clock);
  const trade = (time: number, round: number) =>
    broker.backThen(time, () => {
      const instrument = instruments[round % instruments.length]!;
      const direction = round % 3 === 0 ? 'SHORT' : 'LONG';
      const { minTradeSize: quantity } = books.pricing.instrument(instrument);
      placeOrder(books, { instrument, orderType: 'MARKET', direction, quantity });
      closeTrade(books, books.trades[0]!.id);
    });
  return [
    [at(3, '8:00'), () => books.enter('DEPOSIT', 100_000, 'Bank transfer')],
    ...days.map((day): [number, () => void] => [
      at(day, '9:00'),
      () => {
        const left = (TRANSACTIONS - 1 - books.transactions.length) / 2;
        for (let round = 0; round < Math.min(ROUNDS_A_DAY, left); round++)
          trade(at(day, '9:00') + round * APART_MS, round);
      },
    ]),
    [at(1, '20:00'), () => books.enter('WITHDRAWAL', -500, 'Bank transfer')],
  ];
}
