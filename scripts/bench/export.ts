// `npm run bench:export`: measures how long the app takes to export 50,000 transactions, and how long it blocks the
// main thread. The baseline is a handwritten page that writes them all at once.
import type { Page } from 'playwright-core';
import { type BenchmarkContext, median, openBenchmarkPage, pause, rotateOrder, runBenchmark } from './runBenchmark';

const ROUNDS = 7;
/**
 * Both ratios divide the app's median by that of the handwritten page. A missed target only shows
 * in the output, while exceeding the limit fails the benchmark.
 */
const exportTimeRatio = { target: 1.1, limit: 1.5 };
const longestTaskRatio = { target: 0.25, limit: 0.5 };
const TRANSACTION_COUNT = 50_000;
const desktopViewport = { width: 1280, height: 800 };

/**
 * Built inside the page by `exportFile`. The duration runs from just before the button is clicked
 * until the app clicks its download link, and the hash is the SHA-256 digest as decimal bytes.
 */
type SavedExport = { duration: number; hash: string; rows: number; titles: string[] };

/**
 * Runs in each page. Captures the exported file instead of downloading it, and records changes to the title of the
 * export button.
 */
const exportProbeScript = `{
  const seen = {};
  const { createObjectURL } = URL;
  let file;
  URL.createObjectURL = (blob) => createObjectURL.call(URL, (file = blob));
  HTMLAnchorElement.prototype.click = function () {
    seen.saved = { at: performance.now(), file };
  };
  window.beginExport = (title) => {
    const button = [...document.querySelectorAll('button, [role=button]')].find((one) => one.textContent === title);
    Object.assign(seen, { saved: undefined, titles: [], start: performance.now() });
    new MutationObserver(() => seen.titles.push(button.textContent)).observe(button, { subtree: true, characterData: true, childList: true });
    button.click();
  };
  window.seen = seen;
}`;

/**
 * Durations in a trace are in microseconds, and events without a length have no `dur`.
 */
type TraceEvent = { name: string; pid: number; tid: number; dur?: number; args: { name?: string } };

/**
 * Returns the duration of the longest main-thread task across all pages, in milliseconds. Idle pages don't affect the
 * result, because they have no tasks.
 */
function findLongestTaskDuration(trace: Buffer) {
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  // A thread id is only meaningful within its process, so the key joins both.
  const getThreadKey = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  // Chromium names its threads in metadata events; this is the name of a renderer's main thread.
  // The names are collected first, because tasks carry only the ids.
  const isNamed = ({ name, args }: TraceEvent) => name === 'thread_name' && args.name === 'CrRendererMain';
  const mainThreads = new Set(traceEvents.filter(isNamed).map(getThreadKey));
  const tasks = traceEvents.filter((event) => event.name === 'RunTask' && mainThreads.has(getThreadKey(event)));
  // A `dur` of 85,000 becomes 85 ms. Without any matching task the result is 0.
  return tasks.reduce((longest, { dur = 0 }) => Math.max(longest, dur / 1000), 0);
}

/** Clicks the export button and waits for the file. */
async function exportFile(page: Page, title: string): Promise<SavedExport> {
  // `JSON.stringify` turns the title into a quoted literal for the evaluated script.
  await page.evaluate(`beginExport(${JSON.stringify(title)})`);
  // `beginExport` has already cleared `saved`, so an earlier export can't end this wait. The
  // polling interval doesn't distort the duration, because the page takes both times itself.
  await page.waitForFunction('seen.saved', undefined, { polling: 50 });
  // Hashing and decoding start after the duration is fixed. `rows` is the number of line breaks: a
  // header and 50,000 lines without a final break give 50,000.
  return page.evaluate<SavedExport>(`seen.saved.file.arrayBuffer().then((bytes) =>
    crypto.subtle.digest('SHA-256', bytes).then((digest) => ({
      duration: seen.saved.at - seen.start,
      hash: [...new Uint8Array(digest)].join(' '),
      rows: new TextDecoder().decode(bytes).split('\\r\\n').length - 1,
      titles: seen.titles,
    })))`);
}

/** Measures the longest task of an export. This needs a separate run, because tracing slows the browser down. */
async function measureLongestTask({ browser }: BenchmarkContext, page: Page, title: string) {
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline'] });
  await page.evaluate(`beginExport(${JSON.stringify(title)})`);
  await page.waitForFunction('seen.saved', undefined, { polling: 50 });
  // Gives the task that saved the file time to end, so that the trace includes it.
  await pause(100);
  return findLongestTaskDuration(await browser.stopTracing());
}

/** Returns the percentages that the button has shown, in order. */
const getShownPercentages = ({ titles }: SavedExport) =>
  titles.flatMap((title) => /(\d+)%/.exec(title)?.slice(1).map(Number) ?? []);
/**
 * Progress has to start at 0, show more than ten values and never fall. Repeats are fine: 0, 5, 5,
 * 9 is in order, but too short to pass.
 */
const hasShownProgress = (saved: SavedExport) => {
  const shown = getShownPercentages(saved);
  return shown[0] === 0 && shown.length > 10 && shown.every((percent, index) => percent >= (shown[index - 1] ?? 0));
};

// The app exports first, because its recorded requests tell the handwritten page what to load.
// After the timed rounds come the comparison of the files, the check on leaving the page, and the
// ratios.
void runBenchmark(
  {
    scene: 'big-history',
    files: ['handwritten/export.html', '../../node_modules/papaparse/papaparse.min.js'],
  },
  async (bench) => {
    const { control, url } = bench.sandbox;
    const getBatchCalls = () => control.calls('/api/hub/v1/transactionHistory/batch/*');
    const problems: string[] = [];
    // Collects problems instead of throwing, so that one run reports all of them.
    const check = (isGood: boolean, problem: string) => {
      if (!isGood) problems.push(problem);
    };

    const app = await openBenchmarkPage(
      bench,
      '/portal/reports/transaction-history',
      desktopViewport,
      exportProbeScript,
    );
    await app.getByRole('button', { name: 'Show transactions', disabled: false }).click();
    await app.getByRole('button', { name: 'Export to CSV' }).waitFor();
    // Also serves as the app's warm-up and is left out of the medians, but its file is compared
    // with the others.
    const first = await exportFile(app, 'Export to CSV');
    check(first.rows === TRANSACTION_COUNT, `The file has ${first.rows} rows instead of ${TRANSACTION_COUNT}.`);

    // The first recorded batch request supplies the address, with its page number turned into a
    // placeholder: `/batch/1/` becomes `/batch/{page}/`. This only works after the app's first
    // export.
    const settings = {
      batches: url + getBatchCalls()[0]!.path.replace('/batch/1/', '/batch/{page}/'),
      token: control.token({ seconds: 36_000 }).accessToken,
      pagesPerBatch: 20,
    };
    const plain = await openBenchmarkPage(
      bench,
      `/export.html#${encodeURIComponent(JSON.stringify(settings))}`,
      desktopViewport,
      exportProbeScript,
    );
    await plain.waitForLoadState();
    // The app has exported once by now, so the handwritten page does too before anything is timed.
    // The result is dropped.
    await exportFile(plain, 'Export');

    const runs = { app: [] as SavedExport[], plain: [] as SavedExport[] };
    const tasks = { app: [] as number[], plain: [] as number[] };
    const pages = [
      { name: 'app', page: app, title: 'Export to CSV' },
      { name: 'plain', page: plain, title: 'Export' },
    ] as const;
    for (let round = 0; round < ROUNDS; round += 1)
      for (const { name, page, title } of rotateOrder([...pages], round)) {
        // The timed export runs without tracing, and a second export supplies the longest task.
        runs[name].push(await exportFile(page, title));
        tasks[name].push(await measureLongestTask(bench, page, title));
      }

    const all = [first, ...runs.app, ...runs.plain];
    // One distinct hash among all 15 files means that they are identical byte for byte.
    check(new Set(all.map(({ hash }) => hash)).size === 1, 'The exported files differ.');
    check(
      [first, ...runs.app].every(hasShownProgress),
      `The button showed incorrect progress: ${getShownPercentages(first).join(', ')}`,
    );

    await app.evaluate('beginExport("Export to CSV")');
    // Waits for a percentage that doesn't start with 0, so the user leaves in the middle of the
    // export.
    await app.getByText(/^Generating... [1-9]/).waitFor();
    await app.getByText('Accounts', { exact: true }).first().click();
    // Requests that were just starting may still arrive in this half second. After it, the count
    // has to stay the same for a whole second.
    await pause(500);
    const callCount = getBatchCalls().length;
    await pause(1000);
    check(
      getBatchCalls().length === callCount,
      'The app continued to load transactions after the user had left the page.',
    );
    // `beginExport` cleared `saved` above, so a value here can only come from the abandoned
    // export.
    check(!(await app.evaluate('seen.saved')), 'The app saved a file after the user had left the page.');

    const getMedianTime = (saved: SavedExport[]) => median(saved.map(({ duration }) => duration));
    const reportRatio = (
      label: string,
      [appTime = 0, plainTime = 0]: number[],
      { target, limit }: typeof exportTimeRatio,
    ) => {
      // For example, 1,300 ms against 1,000 ms gives 1.30, which misses a target of 1.1 but stays
      // within a limit of 1.5.
      const ratio = appTime / plainTime;
      console.log(
        `${label}: app ${appTime.toFixed(0)} ms, handwritten page ${plainTime.toFixed(0)} ms, ratio ${ratio.toFixed(2)} (target ${target}, limit ${limit})`,
      );
      check(ratio <= limit, `${label}: the ratio exceeds the limit.`);
    };
    console.log(`Medians of ${ROUNDS} exports of ${TRANSACTION_COUNT} transactions:`);
    reportRatio(
      'Time until the file is complete',
      [getMedianTime(runs.app), getMedianTime(runs.plain)],
      exportTimeRatio,
    );
    reportRatio('Longest main-thread task', [median(tasks.app), median(tasks.plain)], longestTaskRatio);
    for (const problem of problems) console.error(problem);
    return problems.length === 0;
  },
);
