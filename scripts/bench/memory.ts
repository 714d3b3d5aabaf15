// Whether the trading app keeps what it should have let go of: an hour's worth of price changes in a few minutes,
// while streams break and the user walks through the screens. `npm run bench:memory`
import type { Page } from 'playwright-core';
import { launchBrowser } from '../../e2e/support/browser';
import { dist } from '../../e2e/support/folders';
import { type Sandbox, startSandbox } from '../../sandbox';

/** An instrument changes its price about once a second. */
const CHANGES = 3600;
const TICK_MS = 20;
/** The first round loads what is loaded once, and warms up. */
const ROUNDS = 6;
const ALLOWED_GROWTH = 1.05;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Once through the app, back to where it began. */
async function walk(page: Page, { control }: Sandbox) {
  const tab = (name: string) => page.getByRole('tab', { name });
  const press = (name: string | RegExp) => page.getByRole('button', { name }).first().click();

  await press(/^BUY/);
  await page.getByRole('button', { name: 'Euro / US Dollar' }).waitFor({ state: 'detached' });
  control.fault({ path: '*/stream', kind: 'cut' });
  await page.goBack();

  await tab('Portfolio').click();
  control.fault({ path: '*/updates', kind: 'cut' });
  await tab('More').click();
  await press('Support code');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  for (const account of ['Practice EUR', 'Practice USD']) {
    await press('Accounts');
    await page.getByRole('radio', { name: new RegExp(account) }).click();
    await page.getByRole('button', { name: /^BUY/ }).first().waitFor();
  }
}

/** What the page holds after its garbage has gone. */
async function measure(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  // What one collection frees may hold more.
  for (let turn = 0; turn < 5; turn += 1) {
    await session.send('HeapProfiler.collectGarbage');
    await pause(300);
  }
  const { metrics } = await session.send('Performance.getMetrics');
  const metric = (name: string) => metrics.find((each) => each.name === name)?.value ?? NaN;
  await session.detach();
  return { memory: metric('JSHeapUsedSize'), elements: metric('Nodes'), listeners: metric('JSEventListeners') };
}

type Figures = Awaited<ReturnType<typeof measure>>;
const write = ({ memory, elements, listeners }: Figures) =>
  `${(memory / 1e6).toFixed(2)} MB, ${elements} page elements, ${listeners} listeners`;

async function main() {
  const sandbox = await startSandbox({ dist });
  const browser = await launchBrowser();
  try {
    const { control } = sandbox;
    control.markets({ open: true });
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    page.setDefaultTimeout(60_000);
    page.on('pageerror', (error) => console.error(error));
    await page.goto(`${sandbox.url}/?screen=Quenro&bare`);
    await page.getByRole('button', { name: /^BUY/ }).first().waitFor();

    let before: Figures | undefined;
    let after: Figures | undefined;
    for (let round = 0; round <= ROUNDS; round += 1) {
      control.prices({ tickMs: TICK_MS });
      await walk(page, sandbox);
      await pause((CHANGES / ROUNDS) * TICK_MS);
      control.prices({ tickMs: null });
      after = await measure(page);
      before ??= after;
      console.log(`${round === 0 ? 'after the warm-up' : `round ${round}`}: ${write(after)}`);
    }
    if (!before || !after) throw new Error('Nothing was measured');

    const growth = after.memory / before.memory;
    const isSame = after.elements <= before.elements && after.listeners <= before.listeners;
    console.log(`memory ${growth.toFixed(3)} of what it was (limit ${ALLOWED_GROWTH})`);
    process.exitCode = isSame && growth <= ALLOWED_GROWTH ? 0 : 1;
  } finally {
    await browser.close();
    await sandbox.close();
  }
}

void main();
