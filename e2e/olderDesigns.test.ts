import { connectOtherDevice } from '../test/connectOtherDevice';
import { findAccessibilityViolations } from './support/accessibility';
import { keyboardInput, touchInput } from './support/inputMethods';
import { journey } from './support/journey';
import { getAccountBooks, getPortfolioRow } from './support/portfolio';
import { createSimulatedTrader } from './support/createSimulatedTrader';

for (const [title, account, theme, size, inputMethod] of [
  ['by touch on a phone', 'Practice EUR', 'Dark', 'phone', touchInput],
  ['by keyboard in a wide window', 'Live EUR', 'Light', 'wide', keyboardInput],
] as const) {
  journey(
    `lets the user open, modify and close a trade in the app's oldest design ${title}`,
    async ({ open, sandbox }) => {
      const { accountId } = await connectOtherDevice(sandbox, account);
      const quote = (bid: number, offer: number) =>
        sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid, offer, conversion: 0.92 }] });
      quote(1.08512, 1.08527);
      const books = () => getAccountBooks(sandbox, accountId);
      const before = { balance: books().summary.balance, orders: books().orders.length };
      const page = await open(`account=${accountId}&theme=${theme}&flags=`, { size });
      const trader = createSimulatedTrader(page, inputMethod);
      const expectAccessible = async (pageName: string) =>
        expect([pageName, ...(await findAccessibilityViolations(page))]).toEqual([pageName]);
      const instrument = (name: string) => page.getByRole('group', { name, exact: true });

      await trader.press('button', 'Currencies');
      await trader.press('button', 'AUD/USD: Favourites', instrument('AUD/USD'));
      await trader.press('button', 'Favourites');
      await instrument('AUD/USD').waitFor();
      await expectAccessible('home');

      await trader.press('button', /^BUY/, instrument('EUR/USD'));
      await trader.type('Volume', '0.5');
      await trader.waitForText(/Trade value \(EUR\) 49,918\.97/i);
      await trader.press('switch', 'Risk Management');
      await trader.press('checkbox', 'Stop Loss');
      await trader.type('Stop Loss: Price', '1.08');
      await expectAccessible('ticket');
      await trader.press('button', 'Buy');
      await trader.confirm('Confirm', '0.5 Lots', 'Stop Loss 1.08000');
      const trade = books().trades.at(-1)!;
      expect(trade).toMatchObject({ direction: 'LONG', quantity: 0.5, price: 1.08527, stopLoss: 1.08 });

      await trader.press('button', /^SELL/, instrument('EUR/USD'));
      await trader.press('radio', 'Limit');
      await trader.type('Volume', '0.2');
      await trader.type('Price', '1.1');
      await trader.press('button', 'Sell');
      await trader.confirm('Confirm', '0.2 Lots at 1.10000');
      const limit = books().pendingOrders.at(-1)!;
      expect(limit).toMatchObject({ type: 'LIMIT', direction: 'SHORT', quantity: 0.2, price: 1.1 });

      await trader.press('tab', 'Portfolio');
      await trader.press('button', 'Pending orders');
      await trader.pressRowButton(limit.id, 'Modify');
      await trader.type('Price', '1.11');
      await expectAccessible('modify-order');
      await trader.press('button', 'Modify');
      await trader.confirm('Confirm', '0.2 Lots at 1.11000');
      await trader.waitForText('@ 1.11000', getPortfolioRow(page, limit.id));
      await expectAccessible('pending orders');
      await trader.pressRowButton(limit.id, 'Cancel order');
      await trader.confirm(/^Cancel order$/i, '0.2');
      await getPortfolioRow(page, limit.id).waitFor({ state: 'detached' });

      await trader.press('button', 'Open positions');
      await trader.pressRowButton(trade.id, 'Modify');
      await trader.type('Stop Loss: Price', '1.081');
      await expectAccessible('modify-trade');
      await trader.press('button', 'Modify');
      await trader.confirm('Confirm', 'Stop Loss 1.08100');
      await trader.waitForText('Stop Loss: 1.08100', getPortfolioRow(page, trade.id));
      quote(1.08727, 1.08742);
      await trader.waitForText('+92.00', getPortfolioRow(page, trade.id));
      await trader.pressRowButton(trade.id, 'Reduce');
      await trader.type('%', '40');
      await trader.press('button', 'Reduce Trade');
      await trader.confirm(/^(Confirm|Reduce)/, '0.2');
      await trader.waitForText('0.3 Lots', getPortfolioRow(page, trade.id));
      await trader.pressRowButton(trade.id, 'Close');
      await trader.confirm('Close Trade', '0.3');
      await getPortfolioRow(page, trade.id).waitFor({ state: 'detached' });

      await trader.press('button', 'Order history');
      await trader.waitForText(/Limit order EUR\/USD 0\.2 Lots Cancelled/i);
      await trader.press('button', 'Activity');
      await trader.waitForText(/EUR\/USD 0\.3 Lots \+55\.20/);
      await expectAccessible('activity');

      const { summary, orders, transactions } = books();
      // One order opened the trade, two closed it and one was cancelled, so no order was sent twice.
      expect(orders).toHaveLength(before.orders + 4);
      expect(summary.balance).toBeCloseTo(before.balance + 92);
      expect(summary.balance).toBeCloseTo(transactions.reduce((sum, { amount }) => sum + amount, 0));

      await trader.press('button', 'Accounts');
      const other = account.replace('EUR', 'USD');
      await trader.press('radio', new RegExp(`^${other}`));
      await trader.waitForText(`USD ID: ${other}`);
    },
  );
}
