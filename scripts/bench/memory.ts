// `npm run bench:memory`: checks the trading app for memory leaks. Simulates an hour's worth of price changes in a few
// minutes, while streams are interrupted and the user switches between screens.
import type { CDPSession, Page } from 'playwright-core';
import {
  type BenchmarkContext,
  openBenchmarkPage,
  pause,
  phoneViewport,
  runBenchmark,
  tradingAppPath,
} from './runBenchmark';
import { pausablePricesScript, pausePrices, resumePrices } from './pausablePrices';

const ROUNDS = 6;
const FAST_TICK_MS = 10;
const MAX_MEMORY_RATIO = 1.05;
/**
 * Tolerance for the number of DOM nodes. The browser also counts detached nodes that are still referenced, and image
 * nodes, which it may free at any time.
 */
const ALLOWED_EXTRA_NODES = 20;

/** Opens several screens, switches accounts, and returns to the first screen. Interrupts the streams on the way. */
async function walkThroughApp(page: Page, { sandbox: { control } }: BenchmarkContext) {
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  const press = (name: string | RegExp) => page.getByRole('button', { name }).first().click();
  const cutStreams = async () => {
    const reconnected = page.waitForResponse(/\/prices\/stream/);
    control.fault({ path: '*/stream', kind: 'cut' });
    await reconnected;
  };

  await press(/^BUY/);
  await page.getByRole('textbox', { name: 'Volume' }).fill('0.5');
  await cutStreams();
  await press('Cancel');

  await tab('Portfolio');
  await page.getByText('Stop Loss').first().waitFor();
  await cutStreams();

  await tab('More');
  await press('Support code');
  await page.getByRole('dialog').waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  for (const account of ['Practice EUR', 'Practice USD']) {
    await press(/^Accounts/);
    await page.getByRole('radio', { name: new RegExp(account) }).click();
    await page.getByText(`• ${account.slice(-3)}`).waitFor();
  }
  await page.getByTestId('EURUSD').waitFor();
  await cutStreams();
}

/** Estimates how many price changes the first screen receives in an hour at the market's normal rate. */
async function measureChangesPerHour(page: Page) {
  await resumePrices(page);
  await pause(10_000);
  return 360 * (await pausePrices(page));
}

type HeapSnapshot = { snapshot: { meta: { node_fields: string[]; node_types: [string[]] } }; nodes: number[] };

/**
 * Returns the size of the data and of the compiled code on the heap, in bytes. They are counted separately, because the
 * browser recompiles functions that are used often.
 */
async function measureHeap(session: CDPSession) {
  let text = '';
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => (text += chunk));
  await session.send('HeapProfiler.takeHeapSnapshot');
  const { snapshot, nodes } = JSON.parse(text) as HeapSnapshot;
  const {
    node_fields: fields,
    node_types: [types],
  } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  const bytes = { data: 0, code: 0 };
  for (let node = 0; node < nodes.length; node += fields.length)
    bytes[types[nodes[node + type]!] === 'code' ? 'code' : 'data'] += nodes[node + size]!;
  return bytes;
}

/** Measures the page's memory after garbage collection. */
async function measurePageMemory(page: Page) {
  // Waits until toasts and the arrows next to prices have disappeared.
  await pause(6000);
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  // Each garbage collection may allow the next one to free more memory.
  for (let turn = 0; turn < 5; turn += 1) {
    await session.send('HeapProfiler.collectGarbage');
    await pause(200);
  }
  const { metrics } = await session.send('Performance.getMetrics');
  const getMetric = (name: string) => metrics.find((metric) => metric.name === name)?.value ?? NaN;
  const { data, code } = await measureHeap(session);
  await session.detach();
  const elements = await page.evaluate(() => document.querySelectorAll('*').length);
  return { memory: data, code, elements, nodes: getMetric('Nodes'), listeners: getMetric('JSEventListeners') };
}

const formatMegabytes = (bytes: number) => `${(bytes / 1e6).toFixed(2)} MB`;
const formatMeasurement = ({
  memory,
  code,
  elements,
  nodes,
  listeners,
}: Awaited<ReturnType<typeof measurePageMemory>>) =>
  `${formatMegabytes(memory)} (plus ${formatMegabytes(code)} of compiled code), ${elements} elements, ${nodes} DOM nodes, ${listeners} listeners`;

void runBenchmark({}, async (bench) => {
  const page = await openBenchmarkPage(bench, tradingAppPath, phoneViewport, pausablePricesScript);
  await page.getByTestId('EURUSD').waitFor();
  const changesPerHour = await measureChangesPerHour(page);
  bench.sandbox.control.prices({ tickMs: FAST_TICK_MS });

  const round = async () => {
    await resumePrices(page);
    await walkThroughApp(page, bench);
    await page.waitForFunction(`pausablePrices.changes >= ${changesPerHour / ROUNDS}`, null, { polling: 200 });
    return pausePrices(page);
  };
  // The warm-up loads everything that is loaded only once. It visits the screens twice, because React keeps the last
  // two renders.
  await walkThroughApp(page, bench);
  await round();
  const before = await measurePageMemory(page);
  let changes = 0;
  for (let count = 0; count < ROUNDS; count += 1) {
    changes += await round();
  }
  const after = await measurePageMemory(page);

  const memoryRatio = after.memory / before.memory;
  console.log(`${ROUNDS} rounds with a total of ${changes} price changes (normally ${changesPerHour} per hour)`);
  console.log(`After the warm-up: ${formatMeasurement(before)}`);
  console.log(`At the end: ${formatMeasurement(after)}`);
  console.log(`Memory ratio: ${memoryRatio.toFixed(3)} (limit ${MAX_MEMORY_RATIO})`);
  const hasNoLeaks = after.elements <= before.elements && after.listeners <= before.listeners;
  return hasNoLeaks && after.nodes <= before.nodes + ALLOWED_EXTRA_NODES && memoryRatio <= MAX_MEMORY_RATIO;
});
