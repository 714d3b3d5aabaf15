import { screenGroups } from '../host/screens';
import { findAccessibilityViolations } from './support/accessibility';
import { keyboardInput, touchInput } from './support/inputMethods';
import { journey } from './support/journey';
import { getAccountBooks } from './support/portfolio';
import { createSimulatedTrader } from './support/createSimulatedTrader';

journey('shows a new trade in the list of transactions immediately', async ({ open, sandbox }) => {
  const app = await open('account=Practice+MARL');
  const trader = createSimulatedTrader(app, touchInput);
  await trader.press('button', /^BUY/, app.getByRole('group', { name: 'EUR/USD', exact: true }));
  await trader.type('Volume', '0.1');
  await trader.press('button', /^BUY/);
  await trader.confirm('Confirm', '0.1 Lots');

  const page = await open('screen=Transactions&account=Practice+MARL');
  const fill = page.getByRole('button', { name: /^Market order filled EUR\/USD/ }).first();
  await fill.waitFor();
  const { summary } = getAccountBooks(sandbox, '101-004-7000001-001');
  const balance = summary.balance.toLocaleString('en', { minimumFractionDigits: 2 });
  expect(await fill.innerText()).toContain(`Balance: ${balance}`);
  await fill.tap();
  await page.getByRole('heading', { name: 'Trading revenue' }).waitFor();
  await page.goBack();

  await keyboardInput.press(page.getByRole('button', { name: 'Sort by: Date' }));
  await keyboardInput.press(page.getByRole('checkbox', { name: 'Price' }));
  await page.getByRole('button', { name: 'Sort by: Price' }).waitFor();
});

journey(
  'screens that open outside the trading app are accessible in the dark and the light theme',
  async ({ open }) => {
    for (const theme of ['Dark', 'Light'])
      for (const screen of screenGroups.Details ?? []) {
        const page = await open(`screen=${screen}&theme=${theme}&account=Practice+MARL`);
        await page.locator('.root-screen').getByText(/\S/).first().waitFor();
        expect({ screen, theme, faults: await findAccessibilityViolations(page) }).toEqual({
          screen,
          theme,
          faults: [],
        });
        await page.close();
      }
  },
);
