import type { FrameLocator, Page } from 'playwright-core';
import { findAccessibilityViolations } from './support/accessibility';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { touchInput } from './support/inputMethods';
import { journey } from './support/journey';
import { createSimulatedTrader } from './support/createSimulatedTrader';

const eurUsdQuote = { instrument: 'EURUSD', bid: 1.0851, offer: 1.0853 };
const candlesPath = '*/candles/EURUSD';

const getChartFrame = (page: Page) => page.frameLocator('iframe[title^="Chart"]').last();

/** Counts the chart's pixels that have the colour of a rising or falling candle. */
const countCandlePixels = (chart: FrameLocator) =>
  chart.locator('body').evaluate(() => {
    const style = getComputedStyle(document.documentElement);
    const probe = document.createElement('canvas').getContext('2d')!;
    const colors = ['--rise', '--fall'].map((name) => {
      probe.fillStyle = style.getPropertyValue(name);
      probe.fillRect(0, 0, 1, 1);
      return String(probe.getImageData(0, 0, 1, 1).data);
    });
    const pixelCounts = [...document.querySelectorAll('canvas')].map((canvas) => {
      const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
      let count = 0;
      for (let index = 0; index < data.length; index += 4)
        if (colors.includes(String(data.subarray(index, index + 4)))) count += 1;
      return count;
    });
    return Math.max(...pixelCounts);
  });

journey('loads older prices when the user drags the full-screen chart', async (all) => {
  const { open, sandbox } = all;
  const { control } = sandbox;
  control.prices({ hold: [eurUsdQuote] });
  const page = await open('theme=Light');
  const trader = createSimulatedTrader(page, touchInput);
  const getCandleRequests = (granularity: string) =>
    control.calls(candlesPath).filter(({ query }) => query.granularity === granularity);

  await page
    .getByRole('button', { name: /^EUR\/USD/ })
    .first()
    .click();
  await trader.press('button', /^BUY/);
  await trader.type('Volume', '0.5');
  await retryUntilSuccess(async () => expect(await countCandlePixels(getChartFrame(page))).toBeGreaterThan(200));
  await trader.press('button', 'Interval 1D');
  await trader.selectOption('15 minutes');
  await page.getByRole('button', { name: 'Interval 15M' }).waitFor();
  await retryUntilSuccess(async () => expect(getCandleRequests('M15').length).toBeGreaterThan(0));

  await trader.press('button', 'Enlarge');
  const full = getChartFrame(page);
  // Moves the pointer off the chart. Otherwise the chart would show the prices of the candle under the pointer.
  await page.mouse.move(1, 1);
  await full.getByText('C 1.08520').waitFor();
  expect(await findAccessibilityViolations(page)).toEqual([]);
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.0861, offer: 1.0863 }] });
  await full.getByText('C 1.08620').waitFor();
  await full.getByRole('button', { name: '1 hour' }).click();
  await retryUntilSuccess(async () => expect(getCandleRequests('H1').length).toBeGreaterThan(0));

  const isOlder = () =>
    getCandleRequests('H1').some(({ query }) => query.countback === '300' && Number(query.to) < sandbox.clock.now());
  await retryUntilSuccess(async () => {
    await page.mouse.move(60, 500);
    await page.mouse.down();
    await page.mouse.move(300, 500, { steps: 5 });
    await page.mouse.up();
    expect(isOlder()).toBe(true);
  });
  await full.getByRole('button', { name: 'Close' }).click();
  await retryUntilSuccess(async () =>
    expect(await page.getByLabel('Volume', { exact: true }).inputValue()).toBe('0.5'),
  );

  const before = getCandleRequests('D1').length;
  // The closed chart may still be navigating back, which would cancel the reload.
  await retryUntilSuccess(() => page.reload());
  await page
    .getByRole('button', { name: /^EUR\/USD/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Interval 15M' }).waitFor();
  expect(getCandleRequests('D1')).toHaveLength(before);
});

journey('allows trading even if the price chart fails to load', async ({ open, sandbox, allowErrors }) => {
  const { control } = sandbox;
  allowErrors(/404/);
  control.prices({ hold: [eurUsdQuote] });
  control.fault({ path: '*/candles/*', kind: 'status', status: 404, times: 99 });
  const page = await open('theme=Dark');
  const trader = createSimulatedTrader(page, touchInput);
  await page
    .getByRole('button', { name: /^EUR\/USD/ })
    .first()
    .click();
  await page.getByText('This could not be loaded').waitFor();
  await trader.press('button', /^BUY/);
  await trader.type('Volume', '0.5');
  await trader.press('button', /^BUY/);
  await trader.confirm('Confirm', 'EUR/USD');
  control.endFaults();
  await page
    .getByRole('button', { name: /^EUR\/USD/ })
    .first()
    .click();
  await retryUntilSuccess(async () => expect(await countCandlePixels(getChartFrame(page))).toBeGreaterThan(200));
});

const createMaliciousArticle = (link: string) => `
  <script>parent.postMessage('https://script.example', '*')</script>
  <img src="data:," onerror="parent.postMessage('https://image.example', '*')">
  <iframe src="${link}?frame"></iframe><meta http-equiv="refresh" content="0;url=${link}?refresh">
  <p><a href="javascript:print()">Print</a> <a href="#end">To the end</a> <a href="${link}">Read more</a></p>${'<p>More and more.</p>'.repeat(80)}<p>The very end.</p>`;

journey('opens a news article without running its scripts', async (all) => {
  const { open, sandbox } = all;
  const { control, url } = sandbox;
  const link = `${url}/api/pages/public/more`;
  const timestamp = sandbox.clock.now();
  control.news({
    add: [
      { id: 'odd', title: 'An odd article', contentType: 'html', content: createMaliciousArticle(link), timestamp },
    ],
  });
  const page = await open('theme=Light');
  const trader = createSimulatedTrader(page, touchInput);
  const opened: Page[] = [];
  page.context().on('page', (other) => opened.push(other));

  await trader.press('tab', 'Labs');
  await trader.press('button', 'An odd article');
  const article = page.frameLocator('iframe').last();
  await article.getByText('The very end.').scrollIntoViewIfNeeded();
  await article.getByText('The very end.').click({ trial: true });
  // The article gets longer in a narrower window.
  await page.setViewportSize({ width: 320, height: 700 });
  const isFullyVisible = () => article.locator('html').evaluate((root) => root.scrollHeight <= window.innerHeight);
  await retryUntilSuccess(async () => expect(await isFullyVisible()).toBe(true));
  await page.setViewportSize({ width: 390, height: 844 });
  expect(control.calls('/api/pages/public/more')).toEqual([]);
  expect(opened).toEqual([]);
  // Playwright doesn't notice a double-tap shield that covers an iframe.
  await page.getByTestId('double_tap_shield').first().waitFor({ state: 'detached' });
  for (const name of ['Print', 'To the end', 'Read more']) await article.getByText(name, { exact: true }).click();
  await retryUntilSuccess(async () => expect(control.calls('/api/pages/public/more')).toHaveLength(1));
  expect(opened).toHaveLength(1);
  await opened[0]!.close();
  await trader.press('button', 'Close');

  await trader.press('button', 'Calendar');
  const day = page.getByRole('radio', { checked: true });
  await day.waitFor();
  const first = await day.getAttribute('aria-label');
  await day.press('ArrowLeft');
  await retryUntilSuccess(async () => expect(await day.getAttribute('aria-label')).not.toBe(first));
  await page.getByRole('button', { name: 'Back to today' }).waitFor();
  expect(await findAccessibilityViolations(page)).toEqual([]);
  await trader.press('button', 'Back');

  await trader.press('button', "Traders' sentiment");
  await trader.press('button', /^Most active/);
  await trader.press('button', 'Euro vs US Dollar');
  await retryUntilSuccess(async () => expect(await countCandlePixels(getChartFrame(page))).toBeGreaterThan(200));
});
