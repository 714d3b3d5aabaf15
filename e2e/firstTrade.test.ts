/*
 * Takes a euro account through the life of a trade: opening, modifying, partly closing and closing
 * it, with pending orders alongside. Actions go through a simulated trader, which works by touch
 * or by keyboard, and the results are checked both on the page and in the sandbox's books. A
 * session object carries the page, the trader and the books from step to step. Quotes are held at
 * fixed values, so the expected amounts follow from them, and the steps must run in the order
 * given because the history lists record it.
 */
import type { Page } from 'playwright-core';
import type { Sandbox } from '~sandbox';
import { connectOtherDevice } from '../test/connectOtherDevice';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { type InputMethod, keyboardInput, touchInput } from './support/inputMethods';
import { type JourneyContext, journey, type OpenPageOptions } from './support/journey';
import { type AccountBooks, getAccountBooks, getPortfolioRow } from './support/portfolio';
import { createSimulatedTrader, type Trader } from './support/createSimulatedTrader';

const WEEK_MS = 7 * 86_400_000;

const formatMoney = (amount: number) =>
  amount.toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2, signDisplay: 'never' });
/**
 * The minus sign is dropped by formatMoney and put back here: -6.9 becomes "-6.90", 36.8 becomes
 * "+36.80" and zero stays "0.00".
 */
const formatSignedMoney = (amount: number) => `${amount < 0 ? '-' : amount > 0 ? '+' : ''}${formatMoney(amount)}`;

/** Sets a fixed quote, so that amounts can be checked to the cent. One US dollar is converted to 0.92 euros. */
const setQuote = ({ control }: Sandbox, instrument: string, bid: number, offer: number) =>
  control.prices({ hold: [{ instrument, bid, offer, conversion: 0.92 }] });

/**
 * What the steps share. The books are a function, so each call fetches the current state instead
 * of reusing an earlier one.
 */
type TradingSession = { sandbox: Sandbox; page: Page; trader: Trader; books: () => AccountBooks };

/**
 * Opens the app with a euro account. All euro accounts start with a short EUR/USD position, a long gold position and a
 * pending order.
 */
async function openTradingSession(
  { open, sandbox }: JourneyContext,
  account: string,
  theme: string,
  size: OpenPageOptions['size'],
  inputMethod: InputMethod,
): Promise<TradingSession> {
  const { accountId } = await connectOtherDevice(sandbox, account);
  // Quotes are held before the page opens, so the app doesn't start with moving prices.
  setQuote(sandbox, 'EURUSD', 1.08512, 1.08527);
  setQuote(sandbox, 'XAUUSD', 2400, 2400.3);
  const page = await open(`account=${accountId}&theme=${theme}`, { size });
  return {
    sandbox,
    page,
    trader: createSimulatedTrader(page, inputMethod),
    books: () => getAccountBooks(sandbox, accountId),
  };
}

/**
 * Pressing the checkbox toggles it, so this is only for a level that is still off. To change a
 * level that is already set, type into its field directly.
 */
async function setLevel(trader: Trader, leg: string, field: string, value: string) {
  await trader.press('checkbox', leg);
  await trader.type(`${leg}: ${field}`, value);
}

/**
 * Places a market order, a limit order and a stop order. The buy limit at 1.07 and the sell stop
 * at 1.06 both lie below every quote used later, so they stay pending until the test changes or
 * cancels them.
 */
async function placeOrders({ page, trader, books }: TradingSession) {
  const euro = page.getByRole('group', { name: 'EUR/USD', exact: true });

  await trader.press('button', /^BUY/, euro);
  await trader.type('Volume', '0.5');
  // With 0.5 lots, or 50,000 euros, a pip is worth 5 dollars, which is 4.60 euros at 0.92. The
  // trade value uses the middle price: 50,000 × 1.085195 × 0.92 = 49,918.97. The last figure is
  // the spread of 1.5 pips between 1.08512 and 1.08527.
  for (const figure of [/~ [\d,]+\.\d\d EUR/, /Pip value 4\.60 EUR/i, /Trade value 49,918\.97 EUR/i, /\s1\.5(\s|$)/]) {
    await trader.waitForText(figure);
  }
  await trader.press('switch', 'Risk Management');
  // 100 pips above the offer of 1.08527 gives the 1.09527 expected in the confirmation.
  await setLevel(trader, 'Take Profit', 'Pips', '100');
  await setLevel(trader, 'Stop Loss', 'Price', '1.08');
  await trader.press('button', /^BUY/);
  await trader.confirm('Confirm', '0.5 Lots', 'Take Profit 1.09527', 'Stop Loss 1.08000');
  // The books list the newest trade last, and the same holds for pending orders below.
  const trade = books().trades.at(-1)!;
  expect(trade).toMatchObject({
    direction: 'LONG',
    quantity: 0.5,
    price: 1.08527,
    takeProfit: 1.09527,
    stopLoss: 1.08,
  });

  await trader.press('button', /^BUY/, euro);
  await trader.press('radio', 'Limit');
  await trader.type('Volume', '0.2');
  await trader.type('Price', '1.07');
  await trader.press('switch', 'Order expiry');
  await trader.press('button', /^Order expiry/);
  await trader.selectOption('1 week');
  await trader.press('button', /^BUY/);
  await trader.confirm('Confirm', '0.2 Lots at 1.07000', '1 week');
  const limit = books().pendingOrders.at(-1)!;
  expect(limit).toMatchObject({ type: 'LIMIT', direction: 'LONG', quantity: 0.2, price: 1.07 });
  // With its default precision, toBeCloseTo accepts a difference below 0.005 weeks, about 50
  // minutes.
  expect((limit.expiryTime! - limit.creationTime) / WEEK_MS).toBeCloseTo(1);

  await trader.press('button', /^SELL/, euro);
  await trader.press('radio', 'Stop');
  await trader.type('Volume', '0.1');
  await trader.type('Price', '1.06');
  await trader.press('button', /^SELL/);
  await trader.confirm('Confirm', '0.1 Lots at 1.06000');
  const stop = books().pendingOrders.at(-1)!;
  expect(stop).toMatchObject({ type: 'STOP', direction: 'SHORT', quantity: 0.1, price: 1.06 });
  // The limit order is copied, so its original expiry time stays available for comparison even if
  // the object in the books changes when the order is modified.
  return { trade, limit: { ...limit }, stop };
}

/** Makes a profit of 36.80 on two fifths of the trade and 27.60 on the rest. */
async function modifyAndCloseTrade({ sandbox, page, trader }: TradingSession, id: string) {
  const row = getPortfolioRow(page, id);
  // A long trade is valued at the bid, so it starts with a loss equal to the spread: 0.00015 ×
  // 50,000 × 0.92 = 6.90 euros.
  await trader.waitForText(/0\.5 Lots @ 1\.08527 1\.08512 .* -6\.90 EUR/, row);
  setQuote(sandbox, 'EURUSD', 1.08727, 1.08742);
  // The bid is now 20 pips above the opening price: 0.002 × 50,000 × 0.92 = 92.00.
  await trader.waitForText(/1\.08727 .* \+92\.00 EUR/, row);

  await trader.pressRowButton(id, 'Modify');
  await trader.type('Stop Loss: Price', '1.082');
  await trader.press('button', 'Modify');
  await trader.confirm('Confirm', 'Take Profit 1.09527', 'Stop Loss 1.08200');
  // Distances are measured from the current bid of 1.08727: 52.7 pips down to 1.08200 and 80.0
  // pips up to 1.09527.
  await trader.waitForText(/Stop Loss 1\.08200 52\.7 PIPS Take Profit 1\.09527 80\.0 PIPS/, row);

  await trader.pressRowButton(id, 'Reduce');
  // 40% of 0.5 lots closes 0.2 and leaves 0.3. Of the profit of 92.00, 36.80 is realised and 55.20
  // stays open.
  await trader.type('%', '40');
  await trader.waitForText(/Lots remaining 0\.3/i);
  await trader.press('button', 'Reduce Trade');
  await trader.confirm(/^(Confirm|Reduce)/, '0.2');
  await trader.waitForText(/0\.3 Lots @ 1\.08527 .* \+55\.20 EUR/, row);

  // The remaining 0.3 lots close only 10 pips above the opening price: 0.001 × 30,000 × 0.92 =
  // 27.60.
  setQuote(sandbox, 'EURUSD', 1.08627, 1.08642);
  await trader.pressRowButton(id, 'Close');
  await trader.confirm('Close Trade', '0.3');
  await row.waitFor({ state: 'detached' });
}

/**
 * Needs exactly the two positions that the account started with, so the new trade must be closed
 * before. By default the newest position comes first, which puts gold above EUR/USD.
 */
async function sortAndFilterTrades({ trader, books }: TradingSession) {
  const [euro, gold] = books().trades.map(({ id }) => id) as [string, string];
  await trader.waitForRows(gold, euro);

  await trader.press('button', /^Sorting/);
  await trader.press('radio', /^Open date/);
  await trader.press('radio', /^Instrument name/);
  await trader.press('button', 'Apply');
  await trader.waitForRows(euro, gold);

  await trader.press('button', /^Sorting/);
  // Only the gold position is long, so the short EUR/USD position disappears.
  await trader.press('checkbox', 'Buy');
  await trader.press('button', 'Apply');
  await trader.waitForRows(gold);

  await trader.press('button', /^Sorting/);
  await trader.press('button', 'Reset all');
  await trader.press('button', 'Apply');
  await trader.waitForRows(gold, euro);
}

/**
 * Expects the newest entries first, so the stop order must have been cancelled after the trade was
 * closed. Orders and activity show the closing side, SELL, whereas closed positions keep the
 * trade's own direction, BUY.
 */
async function checkTradeHistory({ trader }: TradingSession) {
  await trader.openList('Order history');
  await trader.waitForFirstRows(
    /^Stop Order EUR\/USD 0\.1 Lots Cancelled SELL @ 1\.06000/i,
    /^Market Order EUR\/USD 0\.3 Lots Filled SELL @ 1\.08627/i,
    /^Market Order EUR\/USD 0\.2 Lots Filled SELL @ 1\.08727/i,
  );
  await trader.openList('Activity');
  await trader.waitForFirstRows(
    /^EUR\/USD 0\.3 Lots \+27\.60 SELL @1\.08627/,
    /^EUR\/USD 0\.2 Lots \+36\.80 SELL @1\.08727/,
    /^EUR\/USD 0\.5 Lots 0\.00 BUY @1\.08527/,
  );
  await trader.openList('Closed positions');
  await trader.waitForFirstRows(
    /^Trade Closed EUR\/USD \+27\.60 BUY 0\.3 Lots @1\.08627 Open Price: 1\.08527/,
    /^Trade Closed EUR\/USD \+36\.80 BUY 0\.2 Lots @1\.08727 Open Price: 1\.08527/,
  );
}

/** Checks that the lists and the amounts above them match the broker's data. */
async function expectBooksToBalance({ page, trader, books }: TradingSession) {
  const { summary, trades, pendingOrders, transactions } = books();
  const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
  // The balance must equal the sum of all transactions, so a missing or doubled booking shows up
  // here.
  expect(summary.balance).toBeCloseTo(total(transactions.map(({ amount }) => amount)));

  await trader.openList('Pending orders');
  // The books list the oldest order first and the page the newest. Since map creates a new array,
  // reversing it leaves the books untouched.
  await trader.waitForRows(...pendingOrders.map(({ id }) => id).reverse());
  for (const { id, quantity, price } of pendingOrders) {
    await trader.waitForText(`${quantity} Lots @ ${price.toFixed(5)}`, getPortfolioRow(page, id));
  }

  await trader.openList('Open positions');
  // Unlike waitFor, count returns at once, so it is repeated until the list has its final length.
  await retryUntilSuccess(async () => expect(await page.locator('[data-row-id]').count()).toBe(trades.length));
  for (const { id, quantity, profit } of trades) {
    await trader.waitForText(`${quantity} Lots @`, getPortfolioRow(page, id));
    await trader.waitForText(`NET P/L ${formatSignedMoney(profit)} EUR`, getPortfolioRow(page, id));
  }

  await trader.press('button', /^Equity/);
  await trader.waitForText(`Balance €${formatMoney(summary.balance)}`);
  await trader.waitForText(`Equity €${formatMoney(summary.netAccountValue)}`);
  // The sign belongs before the currency symbol, as in "-€6.90", so it is added separately from
  // the amount.
  await trader.waitForText(`Total P/L ${summary.unrealisedPL < 0 ? '-' : ''}€${formatMoney(summary.unrealisedPL)}`);
}

for (const [title, account, theme, size, inputMethod] of [
  ['by touch on a phone', 'Practice EUR', 'Dark', 'phone', touchInput],
  ['by keyboard in a wide window', 'Live EUR', 'Light', 'wide', keyboardInput],
] as const) {
  journey(`lets the user open, modify and close a trade ${title}`, async (tools) => {
    const here = await openTradingSession(tools, account, theme, size, inputMethod);
    const { page, trader, books } = here;
    // Taken before any order is placed, because the totals at the end are relative to these
    // values.
    const before = { balance: books().summary.balance, orders: books().orders.length };
    const { trade, limit, stop } = await placeOrders(here);

    await trader.press('tab', 'Portfolio');
    await modifyAndCloseTrade(here, trade.id);
    await sortAndFilterTrades(here);

    await trader.openList('Pending orders');
    await trader.pressRowButton(limit.id, 'Modify');
    await trader.type('Price', '1.075');
    await trader.press('button', 'Modify');
    await trader.confirm('Confirm', '0.2 Lots at 1.07500');
    // Changing the price must not change the expiry time.
    expect(books().pendingOrders).toContainEqual(
      expect.objectContaining({ id: limit.id, price: 1.075, expiryTime: limit.expiryTime }),
    );
    await trader.pressRowButton(stop.id, 'Cancel order');
    await trader.confirm(/^Cancel order$/i, '0.1');
    await getPortfolioRow(page, stop.id).waitFor({ state: 'detached' });

    await checkTradeHistory(here);
    // One order opened the trade, two closed it and one was cancelled, so no order was sent twice.
    expect(books().orders).toHaveLength(before.orders + 4);
    expect(books().summary.balance).toBeCloseTo(before.balance + 36.8 + 27.6);
    await expectBooksToBalance(here);
  });
}

journey('a close-only account can modify and close positions, but not open new ones', async (tools) => {
  const here = await openTradingSession(tools, 'Live EUR, close only', 'Light', 'phone', touchInput);
  const { page, trader, books } = here;
  const { id } = books().trades.find(({ instrument }) => instrument === 'EURUSD')!;

  await trader.press('button', /^EUR\/USD/, page.getByRole('group', { name: 'EUR/USD', exact: true }));
  for (const name of [/^SELL/, /^BUY/]) await page.getByRole('button', { name, disabled: true }).waitFor();
  await trader.press('button', 'Cancel');

  await trader.press('tab', 'Portfolio');
  await trader.pressRowButton(id, 'Modify');
  await trader.press('switch', 'Risk Management');
  // The position is short, so its stop loss has to lie above the market price.
  await setLevel(trader, 'Stop Loss', 'Price', '1.2');
  await trader.press('button', 'Modify');
  await trader.confirm('Confirm', 'Stop Loss 1.20000');
  await trader.waitForText('Stop Loss 1.20000', getPortfolioRow(page, id));
  await trader.pressRowButton(id, 'Close');
  await trader.confirm('Close Trade', '0.2');
  // Closing must remove just the EUR/USD position and leave gold open.
  expect(books().trades.map(({ instrument }) => instrument)).toEqual(['XAUUSD']);
  await expectBooksToBalance(here);
});
