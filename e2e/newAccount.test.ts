import { findAccessibilityViolations } from './support/accessibility';
import { button } from './support/button';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { keyboardInput, touchInput } from './support/inputMethods';
import { journey } from './support/journey';
import { getAccountBooks } from './support/portfolio';
import { testSecrets } from './support/secrets';
import { createSimulatedTrader } from './support/createSimulatedTrader';

/** A Wednesday, because no accounts can be opened on Friday nights. */
const wednesday = Date.UTC(2025, 0, 15, 12);
/** The next free account number. */
const id = '7100017';

journey(
  'lets the user trade on a newly opened MT5 account',
  async ({ open, sandbox: { control }, sandbox }) => {
    const quote = (bid: number, offer: number) =>
      control.prices({ hold: [{ instrument: 'EURUSD', bid, offer, conversion: 1 }] });
    quote(1.08512, 1.08527);
    const page = await open('account=Live+MARL');
    const trader = createSimulatedTrader(page, touchInput);

    await trader.press('button', /^Accounts AM/);
    await trader.press('button', 'Create account');
    // The second click must not press what is behind the form.
    await button(page, 'Cancel').dblclick();
    await trader.press('button', 'Create account');
    await trader.press('button', /^Currency/);
    await trader.press('radio', 'USD');
    await trader.type('Password', testSecrets.password);
    await trader.type('Confirm password', testSecrets.password);
    expect(await findAccessibilityViolations(page)).toEqual([]);
    await trader.press('button', 'Create');

    await trader.waitForText('Please wait, your TORVEK One account is being created.');
    await control.clock({ forward: 25_000 });
    await trader.press('button', 'Refresh to show the account');

    await trader.press('button', /^Accounts AM/);
    await trader.waitForText(/TORVEK One USD 7100017 Equity 0\.00/);
    await trader.press('radio', /^TORVEK One USD/);
    control.receive({ account: id, amount: 5000, method: 'wire' });
    await trader.waitForText('Balance $5,000.00');

    await page.getByRole('heading', { level: 1 }).getByRole('button').tap();
    await trader.press('button', 'Currencies');
    await trader.press('button', /^BUY/, page.getByRole('group', { name: 'EUR/USD', exact: true }));
    await trader.type('Volume', '0.5');
    await trader.press('button', /^BUY/);
    await trader.confirm('Confirm', '0.5 Lots');
    const [trade] = getAccountBooks(sandbox, id).trades;
    quote(1.08712, 1.08727);
    await trader.press('tab', 'Portfolio');
    await trader.pressRowButton(trade!.id, 'Close');
    await trader.confirm('Close Trade', '0.5');
    await trader.press('button', /^Equity/);
    await trader.waitForText('Balance $5,092.50');
    expect(getAccountBooks(sandbox, id).summary.balance).toBe(5092.5);
  },
  { scene: 'no-mt5', division: 4, at: wednesday },
);

journey(
  'lets the user open an account in the portal by keyboard',
  async ({ visit, sandbox }) => {
    const page = await visit('/portal/accounts', { size: 'wide' });
    const customer = createSimulatedTrader(page, keyboardInput);
    await customer.press('button', 'Add new account');
    await customer.press('radio', /^halvix/i);
    await customer.type('Account Name', 'Savings');
    await customer.press('button', /^Currency/);
    await page.getByRole('listbox').waitFor();
    await page.keyboard.type('GBP');
    await page.keyboard.press('Enter');
    await customer.press('checkbox', 'Enable TORVEK Spread Betting on this account');
    expect(await findAccessibilityViolations(page)).toEqual([]);
    await customer.press('button', 'Create');
    await page.getByText('Savings', { exact: true }).waitFor();
    expect(sandbox.control.calls('*/hub/v1/account')).toMatchObject([
      { body: { alias: 'Savings', currency: 'GBP', isSpreadBetting: true, password: null } },
    ]);
    await retryUntilSuccess(() =>
      page.locator(':focus').and(button(page, 'Add new account')).waitFor({ timeout: 1000 }),
    );
  },
  { division: 4, at: wednesday },
);
