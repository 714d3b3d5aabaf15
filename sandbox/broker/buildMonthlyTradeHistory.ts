import { type AccountBooks } from './accountBooks';
import { type Broker } from './broker';
import { type BalanceChangeType } from './records';
import { closeTrade, placeOrder } from './tradingRequests';

const tradedInstruments = ['EURUSD', 'GBPUSD', 'USDJPY', 'EURGBP'];
const sampleAdjustments: [type: BalanceChangeType, amount: number, ref: string][] = [
  ['CORRECTION', 12.5, 'Price correction'],
  ['BONUS', 50, 'Welcome back'],
  ['CREDIT', 20, 'Goodwill'],
];

type Step = [time: number, run: () => void];

/** Adds payments and a trade held overnight to each past month since the account was opened. */
export function buildMonthlyTradeHistory(broker: Broker, books: AccountBooks): Step[] {
  const months = new Map<string, number[]>();
  for (const day of getWorkdaysSince(broker, books.account.openedAt)) {
    const month = new Date(day).toISOString().slice(0, 7);
    months.set(month, [...(months.get(month) ?? []), day]);
  }
  // Skips the current month, because `buildShortTradeHistory` covers the last few weeks.
  const past = [...months.values()].slice(0, -1);
  return [...past.flatMap((days, month) => buildMonthSteps(books, days, month)), ...buildLastWeekSteps(broker, books)];
}

function getWorkdaysSince(broker: Broker, time: number) {
  const days: number[] = [];
  for (let count = 0; ; count++) {
    const day = broker.market.calendar.weekdayBefore(count, '9:00');
    if (day < time) return days.reverse();
    days.push(day);
  }
}

function buildMonthSteps(books: AccountBooks, days: number[], month: number): Step[] {
  const [first, second, third, fourth, fifth] = days as [number, number, number, number, number];
  const instrument = tradedInstruments[month % tradedInstruments.length]!;
  const direction = month % 3 === 0 ? 'SHORT' : 'LONG';
  return [
    [first, () => books.changeBalance('DEPOSIT', month === 0 ? 8000 : 400 + 5 * month, 'Bank transfer')],
    [second, () => placeOrder(books, { instrument, orderType: 'MARKET', direction, quantity: 0.1 })],
    [fourth, () => closeTrade(books, books.trades.at(-1)!.id)],
    [fifth, () => books.changeBalance('WITHDRAWAL', -150 - month, 'Bank transfer')],
    ...(books.journal ? buildAdjustmentSteps(books, third, month) : []),
  ];
}

/** Adds two adjustments in each of the first five months and one in each later month, 25 in total over 20 months. */
const buildAdjustmentSteps = (books: AccountBooks, day: number, month: number): Step[] =>
  Array.from({ length: month < 5 ? 2 : 1 }, (_, index) => {
    const [type, amount, ref] = sampleAdjustments[(month + index) % sampleAdjustments.length]!;
    const change = type === 'CORRECTION' && month % 2 ? -amount : amount;
    return [day + index * 60_000, () => books.changeBalance(type, change, ref)];
  });

/**
 * Adds payments with references that contain special characters or look like formulas, to test that exports escape
 * them.
 */
function buildLastWeekSteps(broker: Broker, books: AccountBooks): Step[] {
  if (!books.journal) return [];
  const at = (days: number) => broker.market.calendar.weekdayBefore(days, '11:00');
  return [
    [at(3), () => books.changeBalance('DEPOSIT', 250, '=SUM(A1:A9)')],
    [
      at(2),
      () =>
        books.changeBalance('WITHDRAWAL', -75, 'Ref "7", part 2 of the yearly settlement with the former custodian'),
    ],
  ];
}
