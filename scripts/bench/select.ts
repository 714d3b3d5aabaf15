// What it costs the page's main thread to open a select with 500 options, beside one with 20. `npm run bench:select`
import type { Page } from 'playwright-core';
import { inTurn, mainThreadClock, median, openPage, pause, phone, runBench } from './harness';

const ROUNDS = 15;
const LIMIT = 1.5;
/** A list draws more rows after its first ones and a sheet slides in: all of that belongs to the opening. */
const SETTLING_MS = 600;

const windows = {
  'beside its control': { width: 1280, height: 800 },
  'as a sheet': phone,
};
const lists = ['20 options', '500 options'] as const;
type List = (typeof lists)[number];
type Times = Record<List, number[]>;

/** Runs in the page: presses the button and resolves once the first rows are painted. */
const openList = (title: string) =>
  new Promise<void>((resolve) => {
    [...document.querySelectorAll('button')].find(({ textContent }) => textContent === title)?.click();
    const rows = new MutationObserver(() => {
      if (!document.querySelector('[role=option]')) return;
      rows.disconnect();
      requestAnimationFrame(() => setTimeout(resolve));
    });
    rows.observe(document.body, { childList: true, subtree: true });
  });

async function measure(page: Page): Promise<Record<string, Times>> {
  await page.getByRole('button', { name: '500 options' }).waitFor();
  const clock = await mainThreadClock(page);
  const firstRows: Times = { '20 options': [], '500 options': [] };
  const atRest: Times = { '20 options': [], '500 options': [] };
  // The first round only warms up.
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const list of inTurn([...lists], round)) {
      const start = await clock();
      await page.evaluate(openList, list);
      const painted = await clock();
      await pause(SETTLING_MS);
      const settled = await clock();
      if (round > 0) {
        firstRows[list].push(painted - start);
        atRest[list].push(settled - start);
      }
      await page.keyboard.press('Escape');
      await page.locator('[role=listbox]:not([inert] *)').waitFor({ state: 'detached' });
      await pause(SETTLING_MS);
    }
  }
  return { 'until its first rows show': firstRows, 'until it is at rest': atRest };
}

void runBench({}, async (bench) => {
  let isWithinLimit = true;
  console.log(`medians of ${ROUNDS} rounds, limit ${LIMIT}`);
  for (const [form, viewport] of Object.entries(windows)) {
    const page = await openPage(bench, '/?screen=Gallery&search=Select&bare', viewport);
    for (const [span, times] of Object.entries(await measure(page))) {
      const [few, many] = [median(times['20 options']), median(times['500 options'])];
      console.log(
        `${form}, ${span}: 20 options ${few.toFixed(1)} ms, 500 options ${many.toFixed(1)} ms, ratio ${(many / few).toFixed(2)}`,
      );
      isWithinLimit &&= many / few <= LIMIT;
    }
    await page.close();
  }
  return isWithinLimit;
});
