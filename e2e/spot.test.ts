import { findAccessibilityViolations } from './support/accessibility';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { keyboardInput, touchInput } from './support/inputMethods';
import { journey } from './support/journey';
import { getAccountBooks } from './support/portfolio';
import { createSimulatedTrader } from './support/createSimulatedTrader';

const account = '7100013';

for (const [source, flags, inputMethod] of [
  ['gateway by touch', '', touchInput],
  ['GraphQL service by keyboard', '&flags=', keyboardInput],
] as const) {
  journey(
    `lets the user buy and sell a cryptocurrency through the ${source}`,
    async ({ open, sandbox }) => {
      const { control } = sandbox;
      control.prices({ hold: [{ instrument: 'SOLUSD', bid: 149.5, offer: 150 }] });
      const books = () => getAccountBooks(sandbox, account);
      const coins = () => books().trades.find(({ instrument }) => instrument === 'SOLUSD');
      const order = () => books().pendingOrders.find(({ instrument }) => instrument === 'SOLUSD');
      const before = books().summary.balance;
      const page = await open(`account=${account}${flags}`);
      const { press, type, waitForText } = createSimulatedTrader(page, inputMethod);
      const expectAccessible = async () => expect(await findAccessibilityViolations(page)).toEqual([]);
      const ticket = () => inputMethod.press(page.getByTestId('SOLUSD').getByTestId('BUY-BUTTON'));

      // The focus starts at the top of the screen, not on the tabs.
      await page.locator('[data-covered]:focus').waitFor();
      await ticket();
      await type('USD', '300');
      await expectAccessible();
      await press('button', 'Buy');
      await waitForText('USD 300.75');
      await expectAccessible();
      await press('button', 'Confirm');
      await retryUntilSuccess(() => expect(coins()?.quantity).toBe(2));
      await page.getByRole('tab', { name: 'Portfolio' }).and(page.locator(':focus')).waitFor();

      await press('button', /^Solana/);
      await press('button', 'Risk Management');
      await press('switch', 'Risk Management');
      await press('checkbox', 'Stop Loss');
      await type('Stop Loss: Price', '145');
      await expectAccessible();
      // Browsers delay a write until a pending read of the same URL has finished, unless the write bypasses the cache.
      // The page reads the holding before it saves, and here this read never finishes.
      const holding = '/api/gateway/*/trades/*';
      control.fault({ path: holding, method: 'GET', kind: 'hang', times: 9 });
      await press('button', 'Save changes');
      await retryUntilSuccess(() => expect(coins()?.stopLoss).toBe(145));
      control.endFaults();
      const [looked = 0, changed = looked] = control
        .calls(holding)
        .slice(-2)
        .map(({ at }) => at);
      expect(changed - looked).toBeLessThan(14_000);

      await press('tab', 'Cryptocurrencies');
      await ticket();
      await press('radio', 'Limit');
      await type('Price', '140');
      await type('Solana', '3');
      await press('button', 'Buy');
      await press('button', 'Confirm');
      await retryUntilSuccess(() => expect(order()?.price).toBe(140));

      await press('tab', 'Portfolio');
      await press('button', 'Pending orders');
      await press('button', /^Solana/);
      await expectAccessible();
      await press('button', 'Modify');
      await type('Price', '141');
      await press('button', 'Modify');
      await press('button', 'Confirm');
      await retryUntilSuccess(() => expect(order()?.price).toBe(141));
      await press('button', /^Solana/);
      await press('button', 'Cancel order');
      await retryUntilSuccess(() => expect(order()).toBeUndefined());

      await press('button', 'Holdings');
      await press('button', /^Solana/);
      await press('button', 'Sell');
      await press('button', 'Whole holding');
      await press('button', 'Sell');
      await waitForText('USD 298.25');
      await press('button', 'Confirm');
      await retryUntilSuccess(() => expect(coins()).toBeUndefined());
      expect(books().summary.balance).toBeCloseTo(before - 300.75 + 298.25, 2);

      await press('button', 'Order history');
      await inputMethod.press(page.getByRole('button', { name: /^2\.0+ Solana/ }).first());
      await waitForText('(1/1)');
      await expectAccessible();
    },
    { scene: 'spot-desk' },
  );
}
