/*
 * Exercises the trading app's main screens: live prices, long lists, favourites, accounts, the
 * back button, lost connections, maintenance and accessibility. The page is operated as a user
 * would do it, while the sandbox's control sets quotes, balances, faults and the time, and reports
 * the calls it has received. The browser's clock, where a journey installs one, is separate from
 * the sandbox's, so moving one leaves the other as it is. Updates arrive with a delay, which is
 * why most checks wait for a text or are retried.
 */
import type { Page } from 'playwright-core';
import type { Sandbox } from '~sandbox';
import { findAccessibilityViolations } from './support/accessibility';
import { button } from './support/button';
import { journey } from './support/journey';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { getAccountBooks } from './support/portfolio';

const USD_ACCOUNT_ID = '7100001';

const row = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
const getAccountsButton = (page: Page) => button(page, /^Accounts AM/);
/**
 * Unlike `row`, this also accepts a tab whose name merely contains the text.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const getFocusedElement = (page: Page) => page.locator(':focus');

/**
 * The quote is held, so that live prices don't move it before it has been checked. The fixed low
 * and high make the position within the day's range predictable, too.
 */
const setEurUsdQuote = ({ control }: Sandbox, bid: number, offer: number) =>
  control.prices({ hold: [{ instrument: 'EURUSD', bid, offer, low: 1.09, high: 1.11 }] });
const getFavouriteIds = ({ control }: Sandbox) =>
  (control.books(USD_ACCOUNT_ID) as { favourites: string[] }).favourites;

/**
 * The button in the main heading opens the choice of lists. Several names are pressed one after
 * the other, each on the level that the previous one has opened, as with "Share CFDs" and then
 * "Share CFDs – US".
 */
async function selectInstrumentList(page: Page, ...names: string[]) {
  await page.getByRole('heading', { level: 1 }).getByRole('button').click();
  for (const name of names) await button(page, name).click();
}

/**
 * Drags the row 100 pixels to the left of its centre to uncover the star. The star's button is
 * returned but not pressed, so the caller has to click it.
 */
async function swipeToFavouriteButton(page: Page, name: string) {
  await row(page, name).hover();
  // Measured after hovering, because that may scroll the row into view and change its position.
  const { x, y, width, height } = (await row(page, name).boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + width / 2 - 100, y + height / 2, { steps: 4 });
  await page.mouse.up();
  return button(page, `${name}: Favourites`);
}

/** Returns the position of the dot on the bar between "L" and "H", from 0 to 1. */
const getRangeDotPosition = (page: Page, name: string) =>
  row(page, name)
    .getByText('L', { exact: true })
    .evaluate(({ nextElementSibling: bar }) => {
      // The dot is taken to be the last element inside the bar, so adding another one after it
      // would change the result.
      const dot = [...bar!.querySelectorAll('*')].at(-1)!.getBoundingClientRect();
      const { left, width } = bar!.getBoundingClientRect();
      // For example, a bar from 100 to 300 with a dot centred at 200 gives (200 - 100) / 200 =
      // 0.5.
      return (dot.left + dot.width / 2 - left) / width;
    });

journey("formats live prices in the user's language", async ({ open, sandbox }) => {
  for (const [language, sell, spread] of [
    ['de', 'VERKAUFEN 1,10000', '1,2'],
    ['en', 'SELL 1.10000', '1.2'],
  ] as const) {
    const page = await open(`language=${language}`);
    await row(page, 'EUR/USD').waitFor();
    // The difference between the two prices is 0.00012 and is shown as a spread of 1.2, so one
    // unit of the spread is 0.0001.
    setEurUsdQuote(sandbox, 1.1, 1.10012);
    await button(page, sell).waitFor();
    await row(page, 'EUR/USD').getByText(spread, { exact: true }).waitFor();
    // The middle of the two prices is 1.10006, and (1.10006 - 1.09) / (1.11 - 1.09) = 0.503. With
    // two digits, a deviation of less than 0.005 is accepted.
    expect(await getRangeDotPosition(page, 'EUR/USD')).toBeCloseTo(0.503, 2);
    if (language === 'de') continue;

    // DOM nodes can't be handed over to the test, so they are collected on `window`. A later call
    // reads them there and returns only their texts.
    await page.evaluate(() => {
      const changed = new Set<Node>();
      new MutationObserver((changes) => changes.forEach(({ target }) => changed.add(target))).observe(
        document.querySelector('[data-testid=EURUSD]')!,
        { subtree: true, childList: true, characterData: true },
      );
      Object.assign(window, { changed });
    });
    // Only the offer moves, from 1.10012 to 1.10015. The spread thus grows from 1.2 to 1.5, and
    // the digits before the last one should be left alone.
    setEurUsdQuote(sandbox, 1.1, 1.10015);
    await button(page, 'BUY 1.10015').waitFor();
    const changed = await page.evaluate(() =>
      [...(window as unknown as { changed: Set<Node> }).changed].map(({ textContent }) => textContent),
    );
    // Only the offer's last digit and the spread have changed. The daily change may follow later, so it is ignored.
    expect(new Set(changed.filter((text) => !/^[+–]/.test(text!)))).toEqual(new Set(['5', '1.5']));
  }
});

journey('loads 45 instruments in three pages while the user scrolls', async ({ open, sandbox }) => {
  const page = await open();
  await selectInstrumentList(page, 'Share CFDs', 'Share CFDs – US');
  await row(page, 'Apple').hover();
  const last = row(page, 'Apple in lots');
  // Each attempt scrolls a bit further. A single long scroll would end at the last row loaded so
  // far, before the next page has arrived.
  const scrollUntil = (isReached: () => Promise<boolean>) =>
    retryUntilSuccess(async () => {
      await page.mouse.wheel(0, 600);
      expect(await isReached()).toBe(true);
    });
  await scrollUntil(() => last.isVisible());
  await last.getByTestId('BUY-BUTTON').click();
  await tab(page, 'Portfolio').waitFor({ state: 'hidden' });
  await page.goBack();
  await tab(page, 'Portfolio').waitFor();
  await retryUntilSuccess(async () => expect(await getFocusedElement(page).innerText()).toMatch(/^BUY/));
  // The list must have kept its place while the ticket was open. If the row is no longer in the
  // page, its box is null and the comparison fails as well.
  expect((await last.boundingBox())?.y).toBeLessThan(844);

  const pages = sandbox.control.calls('*/instruments/extended').filter(({ query }) => query.category);
  // With 20 instruments per page, the 45 are requested at 0, 20 and 40, and the last page holds 5.
  // A page that was loaded again after going back would show up here as a repeated offset.
  expect(pages.map(({ query }) => query.offset)).toEqual(['0', '20', '40']);
});

journey(
  'offers a retry at the end of an instrument list if the next page fails to load',
  async ({ open, sandbox, allowErrors }) => {
    allowErrors(/403/);
    const page = await open();
    await selectInstrumentList(page, 'Currencies');
    await row(page, 'AUD/USD').hover();
    // Hovering has waited for the first page. If the fault were set sooner, it could hit that page
    // instead of the next one.
    sandbox.control.fault({ path: '*/instruments/extended', kind: 'status', status: 403 });
    await page.mouse.wheel(0, 2000);
    await button(page, 'Try again').click();
    await row(page, 'USD/CZK').waitFor();
  },
);

journey('lets the user change their favourite instruments by swiping or by keyboard', async ({ open, sandbox }) => {
  const page = await open();
  await (await swipeToFavouriteButton(page, 'GBP/USD')).click();
  await row(page, 'GBP/USD').waitFor({ state: 'detached' });
  expect(getFavouriteIds(sandbox)).not.toContain('GBPUSD');
  // The row that has moved into view replaces the removed one in the price stream.
  await retryUntilSuccess(() => {
    const streams = sandbox.control.calls('*/prices/stream').filter(({ open: isOpen }) => isOpen);
    // Exactly one stream may be open, and it must ask for the first eight favourites in their
    // order. Removing one of them moves the ninth into eighth place.
    expect(streams.map(({ query }) => query.instruments)).toEqual([getFavouriteIds(sandbox).slice(0, 8).join()]);
  });

  await selectInstrumentList(page, 'Commodities');
  // One press of the Tab key leads from the buy button to the star, which Enter then presses.
  await row(page, 'Silver').getByTestId('BUY-BUTTON').focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Silver: Favourites', pressed: true }).waitFor();
  await retryUntilSuccess(() => expect(getFavouriteIds(sandbox).at(-1)).toBe('XAGUSD'));

  await selectInstrumentList(page, 'My watchlist');
  await row(page, 'EUR/USD').hover();
  await page.mouse.wheel(0, 2000);
  await row(page, 'Silver').waitFor();
});

journey('the Tab key moves through the rows of a long instrument list in order', async ({ open }) => {
  const page = await open('', { size: 'wide' });
  await selectInstrumentList(page, 'Share CFDs', 'Share CFDs – US');
  await row(page, 'Apple').getByRole('button').first().focus();
  const passed = new Set<string | null>();
  // The first page holds 20 instruments, so 30 rows also cover the transition to rows that are
  // loaded later.
  while (passed.size < 30) {
    const name = await getFocusedElement(page).evaluate(
      (stop) => stop.closest('[role=group]')?.getAttribute('aria-label') ?? null,
    );
    // Fails if the focus has left the rows, as the name is then null, or if it has returned to a
    // row that was already passed.
    expect([name, passed.has(name)]).toEqual([expect.any(String), false]);
    passed.add(name);
    // Each row has four stops: its name, both prices and the star.
    for (let stop = 0; stop < 4; stop += 1) await page.keyboard.press('Tab');
    // Two frames give the list time to render the rows that come next before the focus is read
    // again.
    await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))));
  }
});

journey('shows no data from the previous account after the user switches accounts', async ({ open }) => {
  const page = await open();
  // Seeing this row first gives its absence a meaning later on.
  await row(page, 'US 500').waitFor();
  await tab(page, 'More').click();
  await getAccountsButton(page).click();
  await page.getByRole('radio', { name: /^Practice EUR/ }).click();
  await page.getByText(/^ID: \d+ • EUR$/).waitFor();
  await page.getByTestId('stat:equity').getByText(/^€\d/).waitFor();
  await row(page, 'Gold').waitFor();
  expect(await row(page, 'US 500').count()).toBe(0);
  // The new account is kept in euros, so a dollar sign would be left over from the previous one.
  expect(await page.locator('body').innerText()).not.toContain('$');
});

journey("the browser's back button goes back one step at a time within the app", async ({ open }) => {
  const page = await open('theme=Light');
  await row(page, 'EUR/USD').waitFor();
  const address = page.url();
  // Expects the dialog to be opening or open already. It must not have changed the address, and a
  // single step back has to close it.
  const backFrom = async (name: string) => {
    const dialog = page.getByRole('dialog', { name });
    await dialog.waitFor();
    expect(page.url()).toBe(address);
    await page.goBack();
    await dialog.waitFor({ state: 'hidden' });
  };
  await tab(page, 'More').click();
  await button(page, 'App version').click();
  await backFrom('App version');
  await getAccountsButton(page).click();
  await backFrom('Accounts');
  // The first step back closes the screen that the host has opened on top of the app.
  const deposit = page.getByRole('heading', { name: 'Add Funds' });
  await button(page, 'Deposit').click();
  await deposit.waitFor();
  await page.goBack();
  await deposit.waitFor({ state: 'hidden' });
  await button(page, 'Log out').waitFor();
  await page.goBack();
  await row(page, 'EUR/USD').waitFor();
  await tab(page, 'Portfolio').click();
  await button(page, 'Open positions').click();
  await page.getByRole('radio', { name: 'Activity' }).waitFor();
  await page.goBack();
  await page.getByRole('radio', { name: 'Activity' }).waitFor({ state: 'hidden' });
  await page.goBack();
  await row(page, 'EUR/USD').waitFor();

  await button(page, 'My watchlist').click();
  await button(page, 'Share CFDs').click();
  await button(page, 'Share CFDs – US').waitFor();
  await page.goBack();
  await button(page, 'Indices').waitFor();
  // Reloads while the choice of lists is still open. The app must start with its first screen
  // again, since the address says nothing about the steps taken.
  await page.reload();
  await row(page, 'EUR/USD').waitFor();
  expect(page.url()).toBe(address);
});

journey('updates prices and balances once the network connection is back', async ({ open, sandbox, allowErrors }) => {
  allowErrors(/ERR_/);
  const { control } = sandbox;
  const page = await open();
  await page.context().clock.install();
  // Timers that the app started before the clock was installed would still follow real time, so
  // the app is started again.
  await page.reload();
  await selectInstrumentList(page, 'Currencies');
  await row(page, 'AUD/USD').waitFor();
  await page.getByTestId('stat:equity').click();

  await page.context().setOffline(true);
  control.fault({ path: '*', kind: 'cut' });
  const notice = page.getByText('No connection. The prices are not up to date.');
  // Twelve jumps of 5 seconds make up a minute. `fastForward` fires a due timer at most once per
  // jump, so one long jump would run repeated timers only once.
  for (let seconds = 0; seconds < 60; seconds += 5) await page.clock.fastForward(5000);
  await notice.waitFor();
  await selectInstrumentList(page, 'Commodities');
  // The notice stays visible, so it must not cover the button.
  await button(page, 'Try again').click({ trial: true });
  await selectInstrumentList(page, 'Currencies');
  // Both values change while the page is offline. It can show them later only if it fetches fresh
  // data after the connection is back.
  setEurUsdQuote(sandbox, 1.1, 1.10012);
  control.balance({ account: USD_ACCOUNT_ID, balance: 54_321 });

  await page.context().setOffline(false);
  await notice.waitFor({ state: 'hidden' });
  await button(page, 'SELL 1.10000').waitFor();
  expect(getAccountBooks(sandbox, USD_ACCOUNT_ID).summary.balance).toBe(54_321);
  await page.getByTestId('stat:balance').getByText('$54,321.00').waitFor();
  // The list that was chosen while offline must still be the selected one.
  await button(page, 'Currencies').waitFor();
});

journey(
  'during maintenance, tells the user when it will end',
  async ({ open, sandbox }) => {
    const ten = Date.UTC(2026, 2, 4, 10);
    // Starts ten minutes before the end of the maintenance, which is the span that the page's
    // clock is moved by below.
    await sandbox.control.clock({ at: ten - 600_000 });
    sandbox.control.maintenance({ maintenanceTypes: ['KEL'], to: ten });
    const page = await open();
    await page.context().clock.install();
    await page.reload();
    // Formatted within the page, because its time zone may differ from that of the test. The first
    // five characters are the hours and minutes.
    const time = await page.evaluate((at) => new Date(at).toTimeString().slice(0, 5), ten);
    await page.getByText(time).waitFor();
    await button(page, 'Accounts').click();
    await page.getByRole('radio', { name: /^Practice EUR/ }).waitFor();
    // The EUR account has been waited for, so the list is complete enough for a count of zero to
    // mean something.
    expect(await page.getByRole('radio', { name: /^Practice USD/ }).count()).toBe(0);
    await page.keyboard.press('Escape');

    // The sandbox's clock goes first, so that the maintenance is over when the page's timers make
    // it ask again.
    await sandbox.control.clock({ at: ten });
    await page.clock.fastForward(600_000);
    await row(page, 'EUR/USD').waitFor();
  },
  { at: Date.UTC(2026, 2, 4, 9) },
);

journey('the main screens of the trading app are accessible in the dark and the light theme', async ({ open }) => {
  const page = await open();
  const check = async () => retryUntilSuccess(async () => expect(await findAccessibilityViolations(page)).toEqual([]));
  // `sign` must be something that is visible only while the opened view is. After Escape, the
  // focus has to be back on `opener`, so that keyboard users don't lose their place.
  const visit = async (opener: ReturnType<typeof button>, sign: ReturnType<typeof button>) => {
    await opener.focus();
    await page.keyboard.press('Enter');
    await sign.waitFor();
    await check();
    await page.keyboard.press('Escape');
    await sign.waitFor({ state: 'hidden' });
    await opener.and(getFocusedElement(page)).waitFor();
  };
  // The app starts in the dark theme. The first pass ends by switching to the light one and
  // returning to the instruments, where the second pass begins.
  for (const theme of ['dark', 'light']) {
    await page.locator(`html[data-theme=${theme}]`).waitFor();
    await row(page, 'EUR/USD').waitFor();
    await check();
    await visit(button(page, 'My watchlist'), button(page, 'Indices'));
    await visit(getAccountsButton(page), button(page, 'SIGN OUT'));
    await tab(page, 'More').press('Enter');
    await visit(button(page, 'Contact us'), button(page, 'support@torvek.example'));
    await check();
    // Leaves the loop with the "More" tab still open, as the button for logging out is there.
    if (theme === 'light') break;
    await page.getByRole('switch', { name: 'Light mode' }).click();
    await tab(page, 'Instruments').click();
  }
  await button(page, 'Log out').click();
  await button(page, 'Sign in').waitFor();
});
