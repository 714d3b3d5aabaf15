// `npm run bench:chart`: compares the full-screen chart with a handwritten page on which the charting library draws the
// same candles.
import type { Frame, Page } from 'playwright-core';
import {
  createMainThreadClock,
  median,
  openBenchmarkPage,
  pause,
  phoneViewport,
  rotateOrder,
  runBenchmark,
  tradingAppPath,
} from './runBenchmark';

const ROUNDS = 9;
const TARGET_RATIO = 1.1;
const MAX_RATIO = 1.25;
const MOUSE_STEP_MS = 16;
const IDLE_MS = 1500;

/**
 * Runs in the page and its iframes. Records when the first candles were painted, and which candles the app has sent to
 * the chart.
 */
const chartProbeScript = `{
  let drawn = 0;
  const { fillRect } = CanvasRenderingContext2D.prototype;
  CanvasRenderingContext2D.prototype.fillRect = function (...box) {
    drawn += 1;
    if (drawn === 50) {
      CanvasRenderingContext2D.prototype.fillRect = fillRect;
      requestAnimationFrame(() => setTimeout(() => (window.paintedAfter = performance.now())));
    }
    return fillRect.apply(this, box);
  };
  addEventListener('message', ({ data }) => {
    const { type, payload } = String(data).startsWith('{') ? JSON.parse(data) : {};
    if (type === 'CANDLE_PAYLOAD_DATA') window.candles ??= payload.payload;
  });
}`;

const getFirstPaintTime = async (frame: Frame | Page) =>
  (await (await frame.waitForFunction('window.paintedAfter')).jsonValue()) as number;
const getCandles = (frame: Frame | Page) =>
  frame.evaluate(() => JSON.stringify((window as { candles?: unknown }).candles));

/** Measures how much main-thread time an action uses, and how long the action takes. */
async function measureAction(clock: () => Promise<number>, action: () => Promise<unknown>) {
  const [before, start] = [await clock(), performance.now()];
  await action();
  return { work: (await clock()) - before, time: performance.now() - start };
}

async function openChart(page: Page): Promise<Frame> {
  await page.getByRole('button', { name: 'Enlarge' }).click();
  // The first iframe is the small chart in the ticket, and the second one is the enlarged chart.
  const element = await page.locator('iframe').nth(1).elementHandle();
  return (await element!.contentFrame())!;
}

async function closeChart(page: Page, chart: Frame | Page) {
  await chart.getByRole('button', { name: 'Close' }).click();
  await page.locator('iframe').nth(1).waitFor({ state: 'detached' });
}

/**
 * Performs the same drags and zooms on both pages. All candles that become visible were already loaded at the start.
 */
async function dragAndZoom(page: Page, { x, y }: { x: number; y: number }) {
  const drag = async (distance: number) => {
    await page.mouse.move(x, y);
    await page.mouse.down();
    for (let step = 1; step <= 20; step += 1) {
      await page.mouse.move(x + (distance * step) / 20, y);
      await pause(MOUSE_STEP_MS);
    }
    await page.mouse.up();
  };
  const zoom = async (notch: number) => {
    for (let step = 0; step < 10; step += 1) {
      await page.mouse.wheel(0, notch);
      await pause(MOUSE_STEP_MS);
    }
  };
  for (const distance of [150, -150, 150, -150]) await drag(distance);
  await zoom(-40);
  await zoom(40);
}

void runBenchmark(
  {
    files: [
      'handwritten/chart.html',
      '../../node_modules/lightweight-charts/dist/lightweight-charts.standalone.production.js',
    ],
  },
  async (bench) => {
    const { gateway } = bench;
    const { control } = bench.sandbox;
    control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.0851, offer: 1.0853 }] });
    const app = await openBenchmarkPage(bench, tradingAppPath, phoneViewport, chartProbeScript);
    await app.getByRole('button', { name: /^BUY/ }).first().click();
    await app.getByRole('button', { name: 'Enlarge' }).waitFor();
    const first = await openChart(app);
    await getFirstPaintTime(first);
    const box = (await first.locator('main').boundingBox())!;
    const size = { width: box.width, height: box.height };
    const plain = await openBenchmarkPage(
      bench,
      `/chart.html${gateway.settings({ size })}`,
      phoneViewport,
      chartProbeScript,
    );
    await getFirstPaintTime(plain);
    const hasSameCandles = (await getCandles(first)) === (await getCandles(plain));
    await closeChart(app, first);

    const pages = [
      { name: 'app', page: app, top: box.y, starts: [] as number[], works: [] as number[] },
      { name: 'handwritten page', page: plain, top: 0, starts: [] as number[], works: [] as number[] },
    ];
    const clocks = new Map(
      await Promise.all(pages.map(async ({ page }) => [page, await createMainThreadClock(page)] as const)),
    );
    // The first round is only a warm-up.
    for (let round = 0; round <= ROUNDS; round += 1)
      for (const { page, top, starts, works } of rotateOrder(pages, round)) {
        if (page === plain) await plain.reload();
        const frame = page === app ? await openChart(app) : plain;
        const start = await getFirstPaintTime(frame);
        await pause(500);
        const clock = clocks.get(page)!;
        // The ticket below the chart and the account's streams also use the main thread. Their share is measured while
        // the chart is idle, and then subtracted.
        const atRest = await measureAction(clock, () => pause(IDLE_MS));
        const inUse = await measureAction(clock, () =>
          dragAndZoom(page, { x: size.width / 2, y: top + size.height / 2 }),
        );
        const work = inUse.work - (atRest.work / atRest.time) * inUse.time;
        if (round > 0) {
          starts.push(start);
          works.push(work);
        }
        if (page === app) await closeChart(page, frame);
        await pause(300);
      }

    const reportRatio = (label: string, getTimes: (page: (typeof pages)[number]) => number[], target: number) => {
      const [appTime, baseline] = pages.map((page) => median(getTimes(page))) as [number, number];
      const times = pages.map((page) => `${page.name} ${median(getTimes(page)).toFixed(0)} ms`).join(', ');
      console.log(`${label}: ${times}, ratio ${(appTime / baseline).toFixed(2)} (target ${target})`);
      return appTime / baseline;
    };
    console.log(`Medians of ${ROUNDS} rounds:`);
    reportRatio('Time until the candles are painted', ({ starts }) => starts, MAX_RATIO);
    const ratio = reportRatio('Main-thread time for dragging and zooming', ({ works }) => works, TARGET_RATIO);
    if (!hasSameCandles) console.log('The pages show different candles.');
    return hasSameCandles && ratio <= MAX_RATIO;
  },
);
