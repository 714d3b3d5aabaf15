// `npm run bench:input`: measures how long the app takes to respond to key presses and clicks while many prices arrive.
// The baseline is a plain HTML page without a framework.
import type { Page } from 'playwright-core';
import {
  type BenchmarkContext,
  median,
  openBenchmarkPage,
  pause,
  phoneViewport,
  rotateOrder,
  runBenchmark,
  tradingAppPath,
} from './runBenchmark';
import { pausablePricesScript, pausePrices, resumePrices } from './pausablePrices';

const CHANGES_PER_SECOND = 500;
const ROUNDS = 7;
const MAX_EXTRA_DELAY_MS = 16;
const KEY_PAUSE_MS = 50;
/** Pause before each click, in milliseconds. Gives the previous tab time to re-render in the background. */
const CLICK_PAUSE_MS = 300;

const repeatItems = <Item>(times: number, items: Item[]) => Array.from({ length: times }, () => items).flat();
/**
 * Each round consists of 32 key presses and 18 clicks. `value` is the text that the field should contain after the key
 * press. `text` only appears on the tab that the click opens.
 */
const keyPresses = repeatItems(4, [
  ...['1', '1.', '1.2', '1.25'].map((value) => ({ key: value.slice(-1), value })),
  ...['1.2', '1.', '1', ''].map((value) => ({ key: 'Backspace', value })),
]);
const tabClicks = repeatItems(9, [
  { tab: 'Portfolio', text: 'Stop Loss' },
  { tab: 'Instruments', text: 'H' },
]);

/** Runs in the page. Measures the time from the next event of this type until its result has been painted. */
const stopwatchScript = `window.timeNext = (type, isAnswered) => {
  window.delay = new Promise((resolve) =>
    addEventListener(type, ({ timeStamp }) => {
      const stop = () => resolve(performance.now() - timeStamp);
      const look = () => (isAnswered() ? scheduler.postTask(stop, { priority: 'user-blocking' }) : requestAnimationFrame(look));
      requestAnimationFrame(look);
    }, { capture: true, once: true }),
  );
};
window.shows = (path) => {
  const element = document.evaluate(path, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE).singleNodeValue;
  return Boolean(element?.checkVisibility() && !element.closest('[aria-hidden=true]'));
};`;

async function measureResponseTime(page: Page, type: string, isAnswered: string, action: () => Promise<void>) {
  await page.evaluate(`timeNext('${type}', () => ${isAnswered})`);
  await action();
  return (await (await page.waitForFunction('delay')).jsonValue()) as number;
}

/**
 * Each screen streams a different number of instruments, so the interval between price updates is adjusted to keep the
 * total number of price changes per second constant.
 */
function keepPriceRateConstant({ sandbox: { control } }: BenchmarkContext) {
  let tickMs: number | undefined;
  const timer = setInterval(() => {
    const streamed = String(control.calls('*/prices/stream').at(-1)?.query.instruments).split(',').length;
    const next = (streamed * 1000) / CHANGES_PER_SECOND;
    if (next !== tickMs) control.prices({ tickMs: (tickMs = next) });
  }, 20);
  return () => clearInterval(timer);
}

async function measureInputRound(page: Page) {
  const delays = { keys: [] as number[], clicks: [] as number[] };
  await page.getByRole('button', { name: /^BUY/ }).first().click();
  await page.getByRole('textbox', { name: 'Volume' }).click();
  await resumePrices(page);
  const start = performance.now();
  for (const { key, value } of keyPresses) {
    await pause(KEY_PAUSE_MS);
    const isAnswered = `document.activeElement.value === '${value}'`;
    delays.keys.push(await measureResponseTime(page, 'keydown', isAnswered, () => page.keyboard.press(key)));
  }
  await page.getByRole('button', { name: 'Cancel' }).click();
  for (const { tab, text } of tabClicks) {
    const { x, y } = (await page.getByRole('tab', { name: tab }).boundingBox())!;
    await pause(CLICK_PAUSE_MS);
    const isAnswered = `shows('//*[text()="${text}"]')`;
    delays.clicks.push(
      await measureResponseTime(page, 'pointerup', isAnswered, () => page.mouse.click(x + 20, y + 20)),
    );
  }
  const rate = (await pausePrices(page)) / ((performance.now() - start) / 1000);
  const slowestTwo = [...delays.keys, ...delays.clicks].toSorted((a, b) => b - a).slice(0, 2);
  return { ...delays, slowestTwo, rate };
}

type InputRound = Awaited<ReturnType<typeof measureInputRound>>;
const ms = (duration: number) => `${duration.toFixed(0)} ms`;

void runBenchmark({ files: ['handwritten'] }, async (bench) => {
  const open = async (name: string, path: string) => {
    const page = await openBenchmarkPage(bench, path, phoneViewport, pausablePricesScript, stopwatchScript);
    await page.getByTestId('EURUSD').waitFor();
    await pausePrices(page);
    return { name, page, measurements: [] as InputRound[] };
  };
  const app = await open('App', tradingAppPath);
  const plain = await open('Handwritten page', `/handwritten/trade.html${bench.gateway.settings()}`);

  const stop = keepPriceRateConstant(bench);
  try {
    // The first round loads the screens and is only a warm-up.
    for (let round = 0; round <= ROUNDS; round += 1)
      for (const { page, measurements } of rotateOrder([app, plain], round)) {
        const measurement = await measureInputRound(page);
        if (round > 0) measurements.push(measurement);
      }
  } finally {
    stop();
  }

  console.log(`Medians of ${ROUNDS} rounds with ${keyPresses.length} key presses and ${tabClicks.length} clicks:`);
  let hadEnoughPrices = true;
  for (const { name, measurements } of [app, plain]) {
    const getMedian = (read: (measurement: InputRound) => number) => median(measurements.map(read));
    const rate = getMedian((measurement) => measurement.rate);
    hadEnoughPrices &&= rate >= 0.8 * CHANGES_PER_SECOND;
    const typicalDelays = `key press ${ms(getMedian((measurement) => median(measurement.keys)))}, click ${ms(getMedian((measurement) => median(measurement.clicks)))}`;
    const slowest = [0, 1].map((index) => ms(getMedian((measurement) => measurement.slowestTwo[index]!))).join(' and ');
    console.log(`${name}: ${typicalDelays}, two slowest ${slowest}, ${rate.toFixed(0)} price changes per second`);
  }
  if (!hadEnoughPrices)
    console.log(`The result is invalid, because too few prices arrived (expected ${CHANGES_PER_SECOND} per second).`);
  const extraDelay = median(
    app.measurements.map(({ slowestTwo }, round) =>
      Math.max(...slowestTwo.map((delay, index) => delay - plain.measurements[round]!.slowestTwo[index]!)),
    ),
  );
  console.log(
    `The app's two slowest responses take up to ${ms(extraDelay)} longer than the handwritten page's (limit ${ms(MAX_EXTRA_DELAY_MS)}).`,
  );
  return hadEnoughPrices && extraDelay <= MAX_EXTRA_DELAY_MS;
});
