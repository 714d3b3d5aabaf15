// `npm run bench:start`: measures the time from opening the trading app until its first price is painted. The baseline
// is an empty app that has the same libraries and requests one price. Also measures the size of the scripts that each
// root screen loads until its first number is visible.
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { cacheFolder } from '../../e2e/support/folders';
import { rootScreens, screenGroups } from '../../host/screens';
import {
  type BenchmarkContext,
  createMainThreadClock,
  median,
  openBenchmarkPage,
  phoneViewport,
  rotateOrder,
  runBenchmark,
  tradingAppPath,
} from './runBenchmark';

const ROUNDS = 21;
const TARGET_RATIO = 1;
const SLOW_ROUNDS = 9;
const SLOW_TARGET_RATIO = 2;
const SCRIPT_SIZE_TARGET_RATIO = 1;
/** Target for the two root screens of the trading app, which may load larger scripts than the other screens. */
const TRADING_SCRIPT_SIZE_TARGET_RATIO = 1.2;
const desktopViewport = { width: 1440, height: 900 };
const fixedPrice = { instrument: 'EURUSD', bid: 1.08512, offer: 1.08527 };

/**
 * Runs in the page before its own scripts. Measures the time from opening the page until the price has been painted.
 */
const priceObserverScript = `window.firstPrice = new Promise((resolve) => {
  const observer = new MutationObserver(() => {
    const sells = [...document.querySelectorAll('[data-testid=SELL-BUTTON]')];
    const price = sells.find(({ textContent }) => textContent.endsWith('${fixedPrice.bid}'));
    if (!price) return;
    observer.disconnect();
    const isSeen = () => price.checkVisibility({ opacityProperty: true });
    const look = () => (isSeen() ? setTimeout(() => resolve(performance.now())) : requestAnimationFrame(look));
    requestAnimationFrame(look);
  });
  observer.observe(document, { subtree: true, childList: true, characterData: true });
});`;

/**
 * Simulates a phone that is a few years old, on an average network. `latency` is in milliseconds, and `slowdown` is the
 * factor by which the CPU is slowed down.
 */
const SLOW_PHONE = { latency: 80, slowdown: 4 };

/**
 * Measures a first visit, with empty caches. The tab opens a page without scripts first, so its process is already
 * running.
 */
async function measureFirstVisit(bench: BenchmarkContext, path: string, isSlow: boolean) {
  const page = await openBenchmarkPage(bench, '/control/clock', phoneViewport, priceObserverScript);
  const clock = await createMainThreadClock(page);
  if (isSlow) {
    const session = await page.context().newCDPSession(page);
    const unlimited = { offline: false, downloadThroughput: -1, uploadThroughput: -1 };
    await session.send('Network.emulateNetworkConditions', { ...unlimited, latency: SLOW_PHONE.latency });
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOW_PHONE.slowdown });
  }
  await page.goto(bench.sandbox.url + path, { waitUntil: 'commit' });
  const time = (await (await page.waitForFunction('window.firstPrice')).jsonValue()) as number;
  const work = await clock();
  const bytes = await getLoadedScriptBytes(page, time);
  await page.context().close();
  return { time, work, bytes };
}

type FirstVisit = Awaited<ReturnType<typeof measureFirstVisit>>;

/** Returns the total size of the compressed scripts that were loaded up to this time. */
const getLoadedScriptBytes = (page: Page, time: number) =>
  page.evaluate(
    (until) =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < until)
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
    time,
  );

/** Screens that initially show no number. For them, the measurement ends at the first text instead. */
const screensWithoutNumbers = new Set(['SupportCode', 'Splash', ...(screenGroups['New products'] ?? [])]);

/**
 * Returns the size of the scripts that a first visit to a root screen or the portal loads until the first number is
 * visible.
 */
async function measureScriptSize(bench: BenchmarkContext, name: string) {
  const isPortal = name === 'the portal';
  const page = await openBenchmarkPage(
    bench,
    isPortal ? '/portal/accounts' : `/?screen=${name}&bare`,
    isPortal ? desktopViewport : phoneViewport,
  );
  const shown = await page.waitForFunction(
    ([selector, pattern]) => {
      const text = document.querySelector<HTMLElement>(selector!)?.innerText;
      return text && new RegExp(pattern!).test(text) && performance.now();
    },
    [isPortal ? 'main' : '.block-page, .root-screen', screensWithoutNumbers.has(name) ? '\\S' : '\\d'],
  );
  const bytes = await getLoadedScriptBytes(page, (await shown.jsonValue()) as number);
  await page.context().close();
  return bytes;
}

void runBenchmark({ files: ['emptyApp.html', join(cacheFolder, 'emptyApp.js')] }, async (bench) => {
  const { sandbox, gateway } = bench;
  sandbox.control.prices({ hold: [fixedPrice] });

  async function compare(rounds: number, isSlow: boolean) {
    const app = { name: 'App', path: tradingAppPath, starts: [] as FirstVisit[] };
    const empty = { name: 'Empty app', path: `/emptyApp.html${gateway.settings()}`, starts: [] as FirstVisit[] };
    // The first round only warms up the browser and the sandbox.
    for (let round = 0; round <= rounds; round += 1) {
      for (const { path, starts } of rotateOrder([app, empty], round)) {
        const start = await measureFirstVisit(bench, path, isSlow);
        if (round > 0) starts.push(start);
      }
    }
    for (const { name, starts } of [app, empty]) {
      const getMedian = (field: keyof FirstVisit) => Math.round(median(starts.map((start) => start[field])));
      const scripts = `${Math.round(getMedian('bytes') / 1000)} kB of compressed scripts`;
      console.log(`${name}: ${getMedian('time')} ms, ${getMedian('work')} ms of main-thread time, ${scripts}`);
    }
    const getMedianRatio = (field: keyof FirstVisit) =>
      median(app.starts.map((start, round) => start[field] / empty.starts[round]![field])).toFixed(2);
    // Missing a target doesn't fail the command. It fails if a price never appears or if a page throws an error.
    const isMeasured = [app, empty].every(({ starts }) =>
      starts.every(({ time, work, bytes }) => time > 0 && work > 0 && bytes > 0),
    );
    const bytes = {
      app: median(app.starts.map((start) => start.bytes)),
      empty: median(empty.starts.map((start) => start.bytes)),
    };
    return { time: getMedianRatio('time'), work: getMedianRatio('work'), bytes, isMeasured };
  }

  console.log(`Time until the first price on a slow phone, with empty caches (medians of ${SLOW_ROUNDS} rounds):`);
  const slow = await compare(SLOW_ROUNDS, true);
  console.log(`Ratio: ${slow.time} (target ${SLOW_TARGET_RATIO})`);

  console.log(`Time until the first price on this machine, with empty caches (medians of ${ROUNDS} rounds):`);
  const fast = await compare(ROUNDS, false);

  console.log('Compressed scripts that are loaded until the first number is visible, compared with the empty app:');
  for (const name of [...Object.keys(rootScreens), 'the portal']) {
    const bytes = name === 'Quenro' ? fast.bytes.app : await measureScriptSize(bench, name);
    const target = screenGroups.Trading?.includes(name) ? TRADING_SCRIPT_SIZE_TARGET_RATIO : SCRIPT_SIZE_TARGET_RATIO;
    const ratio = (bytes / fast.bytes.empty).toFixed(2);
    console.log(`${name}: ${Math.round(bytes / 1000)} kB, ratio ${ratio} (target ${target})`);
  }

  console.log(`Ratio of the main-thread times: ${fast.work}`);
  console.log(`Ratio of the times until the first price: ${fast.time} (target ${TARGET_RATIO})`);
  return slow.isMeasured && fast.isMeasured;
});
