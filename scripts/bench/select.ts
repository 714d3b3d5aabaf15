// `npm run bench:select`: measures how much main-thread time it takes to open a select with 500 options. The baseline
// is a select with 20 options.
import type { Page } from 'playwright-core';
import {
  createMainThreadClock,
  median,
  openBenchmarkPage,
  pause,
  phoneViewport,
  rotateOrder,
  runBenchmark,
} from './runBenchmark';

const ROUNDS = 15;
const MAX_RATIO = 1.5;
/**
 * Pause after opening or closing a select, in milliseconds. After the first rows have been painted, the list renders
 * more rows, and a bottom sheet may still be sliding in. Both count as part of opening the select.
 */
const SETTLING_MS = 600;

const viewportsByLayout = {
  'Next to its control': { width: 1280, height: 800 },
  'As a bottom sheet': phoneViewport,
};
const lists = ['20 options', '500 options'] as const;
type List = (typeof lists)[number];
type TimesByList = Record<List, number[]>;

/** Runs in the page. Clicks the button, and resolves when the first rows have been painted. */
const openSelect = (title: string) =>
  new Promise<void>((resolve) => {
    [...document.querySelectorAll('button')].find(({ textContent }) => textContent === title)?.click();
    const rows = new MutationObserver(() => {
      if (!document.querySelector('[role=option]')) return;
      rows.disconnect();
      requestAnimationFrame(() => setTimeout(resolve));
    });
    rows.observe(document.body, { childList: true, subtree: true });
  });

async function measureSelectOpening(page: Page): Promise<Record<string, TimesByList>> {
  await page.getByRole('button', { name: '500 options' }).waitFor();
  const clock = await createMainThreadClock(page);
  const firstRows: TimesByList = { '20 options': [], '500 options': [] };
  const complete: TimesByList = { '20 options': [], '500 options': [] };
  // The first round is only a warm-up.
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const list of rotateOrder([...lists], round)) {
      const start = await clock();
      await page.evaluate(openSelect, list);
      const painted = await clock();
      await pause(SETTLING_MS);
      const settled = await clock();
      if (round > 0) {
        firstRows[list].push(painted - start);
        complete[list].push(settled - start);
      }
      await page.keyboard.press('Escape');
      await page.locator('[role=listbox]:not([inert] *)').waitFor({ state: 'detached' });
      await pause(SETTLING_MS);
    }
  }
  return {
    'main-thread time until the first rows are painted': firstRows,
    'main-thread time until rendering is complete': complete,
  };
}

void runBenchmark({}, async (bench) => {
  let isWithinLimit = true;
  console.log(`Medians of ${ROUNDS} rounds (limit for the ratio: ${MAX_RATIO}):`);
  for (const [layout, viewport] of Object.entries(viewportsByLayout)) {
    const page = await openBenchmarkPage(bench, '/?screen=Gallery&search=Select&bare', viewport);
    for (const [measurement, times] of Object.entries(await measureSelectOpening(page))) {
      const [few, many] = [median(times['20 options']), median(times['500 options'])];
      console.log(
        `${layout}, ${measurement}: 20 options ${few.toFixed(1)} ms, 500 options ${many.toFixed(1)} ms, ratio ${(many / few).toFixed(2)}`,
      );
      isWithinLimit &&= many / few <= MAX_RATIO;
    }
    await page.close();
  }
  return isWithinLimit;
});
