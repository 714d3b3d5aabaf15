// From opening the trading app to its first real price, beside an empty app with the same libraries that asks for
// one price; and the scripts that each root screen loads until its first figure. `npm run bench:start`
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { cache } from '../../e2e/support/folders';
import { rootScreens, screenGroups } from '../../host/screens';
import { appAddress, type Bench, inTurn, mainThreadClock, median, openPage, phone, runBench } from './harness';

const ROUNDS = 21;
const AIM = 1;
const SLOW_ROUNDS = 9;
const SLOW_AIM = 2;
const SCRIPTS_AIM = 1;
/** For the two roots of the trading app. */
const TRADING_SCRIPTS_AIM = 1.2;
const wide = { width: 1440, height: 900 };
const EURUSD = { instrument: 'EURUSD', bid: 1.08512, offer: 1.08527 };

/** Runs in the page before all else. The time counts from the opening, and ends when the price has been painted. */
const watchForPrice = `window.firstPrice = new Promise((resolve) => {
  const observer = new MutationObserver(() => {
    const sells = [...document.querySelectorAll('[data-testid=SELL-BUTTON]')];
    const price = sells.find(({ textContent }) => textContent.endsWith('${EURUSD.bid}'));
    if (!price) return;
    observer.disconnect();
    const isSeen = () => price.checkVisibility({ opacityProperty: true });
    const look = () => (isSeen() ? setTimeout(() => resolve(performance.now())) : requestAnimationFrame(look));
    requestAnimationFrame(look);
  });
  observer.observe(document, { subtree: true, childList: true, characterData: true });
});`;

/** A phone of some years ago in a fair network. */
const SLOW = { latency: 80, slowdown: 4 };

/** A first visit: nothing is in the browser's caches. A page without scripts has started the tab's process. */
async function open(bench: Bench, path: string, isSlow: boolean) {
  const page = await openPage(bench, '/control/clock', phone, watchForPrice);
  const clock = await mainThreadClock(page);
  if (isSlow) {
    const session = await page.context().newCDPSession(page);
    const unlimited = { offline: false, downloadThroughput: -1, uploadThroughput: -1 };
    await session.send('Network.emulateNetworkConditions', { ...unlimited, latency: SLOW.latency });
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOW.slowdown });
  }
  await page.goto(bench.sandbox.url + path, { waitUntil: 'commit' });
  const time = (await (await page.waitForFunction('window.firstPrice')).jsonValue()) as number;
  const work = await clock();
  const bytes = await scriptsUntil(page, time);
  await page.context().close();
  return { time, work, bytes };
}

type Start = Awaited<ReturnType<typeof open>>;

/** How many bytes of packed scripts have come in this time since the opening. */
const scriptsUntil = (page: Page, time: number) =>
  page.evaluate(
    (until) =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < until)
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
    time,
  );

/** These begin without a figure: their first text counts. */
const wordy = new Set(['SupportCode', 'Splash', ...(screenGroups['New products'] ?? [])]);

/** What a first visit to a root screen or to the portal loads until its first real figure shows. */
async function weigh(bench: Bench, name: string) {
  const isPortal = name === 'the portal';
  const page = await openPage(bench, isPortal ? '/portal/accounts' : `/?screen=${name}&bare`, isPortal ? wide : phone);
  const shown = await page.waitForFunction(
    ([place, figure]) => {
      const text = document.querySelector<HTMLElement>(place!)?.innerText;
      return text && new RegExp(figure!).test(text) && performance.now();
    },
    [isPortal ? 'main' : '.block-page, .root-screen', wordy.has(name) ? '\\S' : '\\d'],
  );
  const bytes = await scriptsUntil(page, (await shown.jsonValue()) as number);
  await page.context().close();
  return bytes;
}

void runBench({ files: ['emptyApp.html', join(cache, 'emptyApp.js')] }, async (bench) => {
  const { sandbox, gateway } = bench;
  sandbox.control.prices({ hold: [EURUSD] });

  async function compare(rounds: number, isSlow: boolean) {
    const app = { name: 'the app', path: appAddress, starts: [] as Start[] };
    const empty = { name: 'the empty app', path: `/emptyApp.html${gateway.settings()}`, starts: [] as Start[] };
    // The first round only warms up the browser and the sandbox.
    for (let round = 0; round <= rounds; round += 1) {
      for (const { path, starts } of inTurn([app, empty], round)) {
        const start = await open(bench, path, isSlow);
        if (round > 0) starts.push(start);
      }
    }
    for (const { name, starts } of [app, empty]) {
      const middle = (figure: keyof Start) => Math.round(median(starts.map((start) => start[figure])));
      const scripts = `${Math.round(middle('bytes') / 1000)} kB of packed scripts`;
      console.log(`${name}: ${middle('time')} ms, its main thread works ${middle('work')} ms, ${scripts}`);
    }
    const ratioOf = (figure: keyof Start) =>
      median(app.starts.map((start, round) => start[figure] / empty.starts[round]![figure])).toFixed(2);
    // An aim is no limit. A price that never comes or an error in a page fails the command by itself.
    const isMeasured = [app, empty].every(({ starts }) =>
      starts.every(({ time, work, bytes }) => time > 0 && work > 0 && bytes > 0),
    );
    const bytes = {
      app: median(app.starts.map((start) => start.bytes)),
      empty: median(empty.starts.map((start) => start.bytes)),
    };
    return { time: ratioOf('time'), work: ratioOf('work'), bytes, isMeasured };
  }

  console.log(`from opening to the first price, with empty caches, ${SLOW_ROUNDS} rounds on a slow phone`);
  const slow = await compare(SLOW_ROUNDS, true);
  console.log(`slow phone: ratio ${slow.time} (aim: at most ${SLOW_AIM})`);

  console.log(`the same on this machine as it is, ${ROUNDS} rounds`);
  const desk = await compare(ROUNDS, false);

  console.log('packed scripts up to the first real figure, against the empty app');
  for (const name of [...Object.keys(rootScreens), 'the portal']) {
    const bytes = name === 'Quenro' ? desk.bytes.app : await weigh(bench, name);
    const aim = screenGroups.Trading?.includes(name) ? TRADING_SCRIPTS_AIM : SCRIPTS_AIM;
    const ratio = (bytes / desk.bytes.empty).toFixed(2);
    console.log(`${name}: ${Math.round(bytes / 1000)} kB, ratio ${ratio} (aim: at most ${aim})`);
  }

  console.log(`main-thread time: ratio ${desk.work}`);
  console.log(`ratio ${desk.time} (aim: at most ${AIM})`);
  return slow.isMeasured && desk.isMeasured;
});
