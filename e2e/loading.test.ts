/*
 * Guards how much code each screen downloads. A part of the app counts as loaded if its
 * characteristic text occurs in one of the scripts that the page has fetched. The result therefore
 * covers everything since the page was loaded, not just what is on display. The journeys first
 * wait for real content, because a check on a page that is still starting would find too little,
 * and then compare the full list or look for single parts.
 */
import type { Page } from 'playwright-core';
import { screenGroups } from '../host/screens';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { journey } from './support/journey';

/** For each part of the app, a string that occurs only in its code. */
const textsByCodePart = {
  navigation: 'NavigationContainer',
  markets: 'INSTUMENTS_LIST',
  ticket: 'ticket-volume',
  'instrument browser': 'InstrumentBrowser-discover',
  inbox: 'marketing-inbox',
  coins: 'RiskManagementContainer',
  graphql: 'ROOT_QUERY',
  chart: 'ChartInitiated',
  drawing: 'Lightweight Charts',
  olderHome: 'header-drawer',
  funding: '[HALVIX] ErrorBoundary',
  'texts of funding': 'BankDepositInstructions.title',
  'funding in Poland': '/payment-limits',
  strip: 'SharedCFDCampaign',
  'terms of crypto trading': 'confirmationCftc',
  'steps of the portal': 'BANK ACCOUNT PROFILES',
};

/**
 * The parts are returned in the order of `textsByCodePart`, not in the order of loading, so
 * expected lists have to follow the table.
 */
async function getLoadedCodeParts(page: Page) {
  const code = await page.evaluate(() => {
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
    // Resource entries hold names and timings but no contents, so the page fetches its scripts
    // again as text.
    return Promise.all(scripts.map(({ name }) => fetch(name).then((reply) => reply.text())));
  });
  // A mark has to occur in the built code word for word. If the app's text changes, the mark must
  // change with it, or the part no longer counts as loaded.
  return Object.entries(textsByCodePart).flatMap(([part, mark]) =>
    code.some((text) => text.includes(mark)) ? part : [],
  );
}

journey('screens that open outside the trading app load none of its code', async ({ open }) => {
  for (const screen of screenGroups.Details ?? []) {
    const page = await open(`screen=${screen}&account=Practice+MARL`);
    await page.locator('.root-screen').getByText(/\S/).first().waitFor();
    // The screen's name is compared along with the parts only so that a failure tells which screen
    // it was.
    expect([screen, await getLoadedCodeParts(page)]).toEqual([screen, []]);
    await page.close();
  }
});

journey('loads only the code that the current screen needs', async ({ open, allowErrors }) => {
  const deposit = await open('screen=Deposit');
  await deposit.locator('.root-screen').getByRole('button').first().waitFor();
  expect(await getLoadedCodeParts(deposit)).toEqual(['funding', 'texts of funding']);

  const liveAccounts = await open('screen=AccountsList&account=Live USD');
  await liveAccounts.getByText('Live GBP').first().waitFor();
  // Only these five parts are compared on this screen. Whether others are loaded doesn't matter
  // here.
  const offers = ['funding', 'texts of funding', 'strip', 'terms of crypto trading', 'steps of the portal'];
  // The campaign strip loads after the accounts.
  await retryUntilSuccess(async () =>
    expect((await getLoadedCodeParts(liveAccounts)).filter((part) => offers.includes(part))).toEqual(['strip']),
  );

  const page = await open();
  await page.getByTestId('EURUSD').waitFor();
  expect(await getLoadedCodeParts(page)).toEqual(['navigation', 'markets']);
  await page.getByRole('tab', { name: 'Labs' }).click();
  await page.getByText('Latest news').waitFor();
  // The list is the same as before, so opening the other tab has added none of the parts in the
  // table.
  expect(await getLoadedCodeParts(page)).toEqual(['navigation', 'markets']);
  expect(
    await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name)),
  ).not.toContainEqual(expect.stringContaining('charts.bundle'));
  await page.getByRole('tab', { name: 'Instruments' }).click();

  allowErrors(/ERR_FAILED|could not be loaded/);
  const ticketCode = '**/Ticket-*.js';
  // The code of the ticket is requested when the user presses the button, so it must be blocked
  // before that.
  await page.route(ticketCode, (route) => route.abort());
  await page.getByTestId('BUY-BUTTON').first().click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await tryAgain.waitFor();
  // The first retry fails, too. After that, the code is loaded automatically.
  const failure = page.waitForEvent('requestfailed', (request) => request.url().includes('/Ticket-'));
  await tryAgain.click();
  await failure;
  // The block is lifted only after the retry has failed. If it were lifted sooner, the retry could
  // succeed and the automatic attempt would go untested. Nothing is clicked from here on, so the
  // ticket has to appear by itself.
  await page.unroute(ticketCode);
  await page.getByRole('textbox', { name: 'Volume' }).waitFor();
  await page.getByRole('button', { name: /^Interval/ }).waitFor();
  // The charting library is only loaded by the chart's own page.
  expect(await getLoadedCodeParts(page)).toEqual(['navigation', 'markets', 'ticket', 'chart']);
});

/**
 * Gives names such as `enableRestOrderTicketMargin`, which are joined by commas into one parameter
 * below.
 */
const flags = ['OrderTicketMargin', 'ModifyOrderMargin', 'ModifyTradeMargin', 'OpenTradesTab', 'PendingOrders']
  .concat('ActivityTab', 'OrderHistoryTab', 'InstrumentsList')
  .map((name) => `enableRest${name}`);

journey('older screens load no GraphQL code if all their data comes from the REST API', async ({ open, sandbox }) => {
  const page = await open(`flags=${flags.join()}`);
  const back = () => page.getByRole('button', { name: 'Cancel', exact: true }).click();
  await page.getByTestId('EURUSD').getByTestId('BUY-BUTTON').click();
  await page.getByRole('textbox', { name: 'Volume' }).waitFor();
  await back();
  await page.getByRole('button', { name: 'Currencies' }).click();
  await page.getByTestId('AUDUSD').waitFor();

  await page.getByRole('tab', { name: 'Portfolio' }).click();
  for (const list of ['Open positions', 'Pending orders']) {
    await page.getByRole('button', { name: list }).click();
    await page
      .getByRole('button', { name: /Ticket 4/ })
      .first()
      .click();
    await page.getByRole('button', { name: 'Modify', exact: true }).click();
    await page.getByRole('textbox').first().waitFor();
    await back();
  }
  for (const list of ['Closed positions', 'Activity', 'Order history']) {
    await page.getByRole('button', { name: list }).click();
    // `:visible` skips rows that are in the page but not shown. They could otherwise end the wait
    // before the chosen list has appeared.
    await page.locator('[data-row-id]:visible').first().waitFor();
  }
  // Scripts stay in the list once they are loaded, so a single check at the end covers all the
  // screens visited above.
  const parts = await getLoadedCodeParts(page);
  // Proves that the older screens were really in use. Without it, the missing GraphQL code could
  // simply mean that other screens were shown.
  expect(parts).toContain('olderHome');
  expect(parts).not.toContain('graphql');
  // No request may have gone to GraphQL either, whichever code sent it.
  expect([...sandbox.control.calls('/api/graphql'), ...sandbox.control.calls('/api/subscriptions')]).toEqual([]);
});

journey('loads the GraphQL client for the instrument search only if the REST search is disabled', async ({ open }) => {
  // The two runs differ only in `enableRestSearch`, so the additional part must be due to that
  // flag. Within the loop, `flags` hides the constant of the same name.
  for (const [flags, parts] of [
    ['enableZelmoMilestone1,enableRestSearch', ['navigation', 'markets']],
    ['enableZelmoMilestone1', ['navigation', 'markets', 'graphql']],
  ] as const) {
    const page = await open(`flags=${flags}`);
    await page.getByRole('button', { name: 'Search' }).click();
    await page.getByRole('textbox', { name: 'Search' }).waitFor();
    expect(await getLoadedCodeParts(page)).toEqual(parts);
  }
});

journey('the screens of a crypto account load no GraphQL code', async ({ open }) => {
  const page = await open('account=Practice+Crypto');
  await page.getByTestId('SOLUSD').waitFor();
  const parts = await getLoadedCodeParts(page);
  expect(parts).toContain('coins');
  expect(parts).not.toContain('graphql');
  await page.getByTestId('SOLUSD').getByTestId('BUY-BUTTON').click();
  await page.getByRole('textbox', { name: 'Solana' }).waitFor();
  // Checked again, as opening the ticket may load code that the list didn't need.
  expect(await getLoadedCodeParts(page)).not.toContain('graphql');
});
