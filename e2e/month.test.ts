import { readFile } from 'node:fs/promises';
import { parse } from 'papaparse';
import type { Page } from 'playwright-core';
import { readPdf } from '../sandbox/statements/readPdf';
import { button } from './support/button';
import { finger } from './support/hands';
import { journey } from './support/journey';
import { booksOf } from './support/portfolio';
import { marked } from './support/secrets';
import { traderAt } from './support/trader';

const KEL = 4;
/** Never on a Friday night, when no accounts are opened. */
const january = Date.UTC(2025, 0, 15, 12);
const february = Date.UTC(2025, 1, 4, 12);
/** The customer's second account with this platform. */
const id = '001-004-7000001-002';

/** What a press saves: the file's name and its bytes. */
async function saved(page: Page, name: string) {
  const [file] = await Promise.all([page.waitForEvent('download'), button(page, name).click()]);
  return { name: file.suggestedFilename(), bytes: await readFile(await file.path()) };
}

async function openAccount(portal: Page) {
  await button(portal, 'Add new account').click();
  await portal.getByRole('radio', { name: /^Halvix/ }).click();
  await portal.getByLabel('Account Name').click();
  await portal.keyboard.type('Savings');
  await button(portal, /^Currency/).click();
  await portal.getByRole('option', { name: /^USD/ }).click();
  await button(portal, 'Create').click();
  await portal.getByText(id).waitFor();
}

const goTo = (portal: Page, page: string) => portal.getByRole('link', { name: page, exact: true }).click();

async function chooseAccount(portal: Page, select = portal.getByTestId('accountSelector')) {
  await select.click();
  await portal.getByRole('option', { name: /^Savings/ }).click();
}

async function payIn(portal: Page) {
  await goTo(portal, 'Deposit');
  await chooseAccount(portal);
  await button(portal, 'CONTINUE').click();
  await portal.getByLabel('Deposit Amount').fill('5000');
  await portal.keyboard.press('Tab');
  await button(portal, 'CONTINUE').click();
  const card = portal.frameLocator('iframe[title="Card details"]');
  await card.getByLabel('Card number').fill(marked.cardNumber);
  await card.getByRole('button', { name: 'Approve' }).click();
  await button(portal, 'CONFIRM').click();
  await portal.getByText('Deposit Confirmed').waitFor();
}

/** What the funding history tells of the account: for each payment, the newest first, what it did to the balance. */
async function paymentsOf(portal: Page) {
  await goTo(portal, 'Funding History');
  await chooseAccount(portal, button(portal, /^Account: /));
  const rows = portal.getByTestId('funding-history-table_row');
  await rows.filter({ hasNotText: 'Savings' }).first().waitFor({ state: 'detached' });
  const texts = await rows.evaluateAll((all) =>
    all.map(({ children }) => Array.from(children, (cell) => (cell as HTMLElement).innerText)),
  );
  return texts.map(([, , , from, , amount]) => (from === 'Savings' ? -1 : 1) * Number(amount!.replace(/[^\d.]/g, '')));
}

/** Opens one of the flows of money from the trading app's menu. */
async function choose(phone: Page, flow: string) {
  await finger.press(phone.getByRole('tab', { name: 'More' }).or(button(phone, 'More')).first());
  await finger.press(phone.getByText(flow, { exact: true }));
}

journey(
  "a customer's month adds up: a new account, a deposit, a trade, a transfer and a withdrawal, to the cent",
  async ({ visit, open, sandbox, expectErrors }) => {
    // The phone's token ends while the month goes by.
    expectErrors(/401/);
    const { control } = sandbox;
    const quote = (bid: number, offer: number) =>
      control.prices({ hold: [{ instrument: 'EURUSD', bid, offer, conversion: 1 }] });
    quote(1.08512, 1.08527);

    const portal = await visit('/portal/accounts', { size: 'wide' });
    await openAccount(portal);
    await payIn(portal);

    const phone = await open('account=Savings&theme=Light');
    const trader = traderAt(phone, finger);
    await trader.sees('Balance $5,000.00');
    await finger.press(phone.getByRole('heading', { level: 1 }).getByRole('button'));
    await trader.press('button', 'Currencies');
    await trader.press('button', /^BUY/, phone.getByRole('group', { name: 'EUR/USD', exact: true }));
    await trader.type('Volume', '0.5');
    await trader.press('button', /^BUY/);
    await trader.confirm('Confirm', '0.5 Lots');
    const [trade] = booksOf(sandbox, id).trades;
    expect(trade).toMatchObject({ price: 1.08527 });
    quote(1.08712, 1.08727);
    await trader.press('tab', 'Portfolio');
    await trader.act(trade!.id, 'Close');
    await trader.confirm('Close Trade', '0.5');
    await trader.sees('Balance $5,092.50');

    await choose(phone, 'Transfer');
    await finger.press(phone.getByTestId('accountSelector').nth(1));
    await finger.press(phone.getByText('Live EUR', { exact: true }).last());
    await finger.type(phone.getByLabel('Amount to transfer'), '1000');
    await trader.sees('€919.7900 EUR');
    await finger.press(phone.getByTestId('confirmButton'));
    await phone.getByText('Transfer Confirmed').waitFor();
    await finger.press(phone.getByText('Close', { exact: true }).last());

    control.reviews({ bankAccount: 9, status: 'confirmed' });
    await finger.press(phone.getByText('Withdrawal', { exact: true }));
    await finger.press(phone.getByTestId('withdrawMethodHeader'));
    await finger.press(phone.getByText('International Bank Transfer'));
    await phone.getByText('****0009').waitFor();
    await finger.press(button(phone, 'CONTINUE'));
    await finger.type(phone.getByLabel('Withdrawal Amount'), '1500');
    await finger.press(button(phone, 'CONTINUE'));
    await finger.press(button(phone, 'CONFIRM'));
    await phone.getByText('Withdrawal Confirmed').waitFor();
    await finger.press(phone.getByText('Close', { exact: true }).last());
    await trader.press('tab', 'Portfolio');
    await trader.sees('Balance $2,592.50');

    // Everything is told the same when the month is over.
    await control.clock({ at: february });
    expect(booksOf(sandbox, id).summary.balance).toBe(2592.5);
    await trader.turnTo('Closed positions');
    await trader.findsOnTop(/^Trade Closed EUR\/USD \+92\.50/);
    await trader.sees('Balance $2,592.50');
    await traderAt(await open('screen=Transactions&account=Savings'), finger).sees(
      /^Transactions Sort by: Date Withdrawal 1,500\.00 Balance: 2,592\.50 /,
    );

    await portal.reload();
    expect(await paymentsOf(portal)).toEqual([-1500, -1000, 5000]);

    await goTo(portal, 'Statements');
    await chooseAccount(portal);
    await button(portal, 'Generate').click();
    await portal.getByText('QUEUED').waitFor();
    await control.clock({ forward: 25_000 });
    await portal.reload();
    await chooseAccount(portal);
    const statement = await saved(portal, 'Download 2025, January');
    expect(statement.name).toBe(`2025-01_${id}.pdf`);
    const lines = (await readPdf(statement.bytes)).map((line) => line.join(' '));
    expect(lines).toContain('Opening balance 0.00');
    expect(lines).toContain('Closing balance 2592.50');

    await goTo(portal, 'Transaction History');
    await chooseAccount(portal);
    await portal.getByLabel('Start Date:').fill('2025-01-01');
    await button(portal, 'Show transactions').click();
    const history = await saved(portal, 'Export to CSV');
    const { data } = parse<Record<string, string>>(history.bytes.toString().slice(1), { header: true });
    expect(data.map(({ BALANCE: balance }) => Number(balance))).toEqual([5000, 5000, 5092.5, 4092.5, 2592.5]);
  },
  { scene: 'idle-money', division: KEL, at: january },
);
