/*
 * Follows a new account through a deposit, a winning trade and a withdrawal at fixed prices, then
 * checks that the statement's amounts and running balances lead from the opening to the closing
 * balance.
 */
import { getBroker } from '../../broker/broker';
import { closeTrade, placeOrder } from '../../broker/tradingRequests';
import { World } from '../../world/world';
import { buildStatement } from './buildStatement';

test('the amounts in an account statement add up to the closing balance', () => {
  const world = new World({ held: true, at: Date.UTC(2024, 11, 2, 12) });
  const broker = getBroker(world);
  const { id } = broker.openAccount({ displayName: 'New', type: 'MARL', currency: 'USD', fund: 'LIVE' });
  const books = broker.getBooks(id);
  const holdPrice = (bid: number, offer: number) =>
    broker.changePrices({ hold: [{ instrument: 'EURUSD', bid, offer }] });
  books.changeBalance('DEPOSIT', 5000, 'Bank transfer');
  holdPrice(1.08512, 1.08527);
  placeOrder(books, { instrument: 'EURUSD', orderType: 'MARKET', direction: 'LONG', quantity: 0.5 });
  holdPrice(1.08712, 1.08727);
  closeTrade(books, books.trades[0]!.id);
  books.changeBalance('WITHDRAWAL', -1500, 'Bank transfer');

  // Months count from zero, so this covers December 2024. The end is exclusive.
  const december = buildStatement(books, Date.UTC(2024, 11), Date.UTC(2025, 0));
  expect([december.opening, december.closing]).toEqual([0, 3592.5]);
  // Opening the trade moves no money. It buys at the offer of 1.08527 and closes at the bid of
  // 1.08712, a gain of 0.00185 on 50,000 units, which is 92.50.
  expect(december.rows.map(({ ticket, transaction: { amount }, balance }) => [ticket, amount, balance])).toEqual([
    ['1', 5000, 5000],
    ['2', 0, 5000],
    ['3', 92.5, 5092.5],
    ['4', -1500, 3592.5],
  ]);
  world.close();
});
