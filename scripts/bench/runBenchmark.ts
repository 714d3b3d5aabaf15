import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import type { Browser, Page, ViewportSize } from 'playwright-core';
import { launchBrowser } from '../../e2e/support/browser';
import { cacheFolder, distFolder } from '../../e2e/support/folders';
import { type Account, type Sandbox, type SceneOptions, startSandbox } from '../../sandbox';

export const tradingAppPath = '/?screen=Quenro&bare';
export const phoneViewport = { width: 390, height: 844 };

/** The font in which the app is drawn where the system has none of its own. */
const fontFile = '../../node_modules/@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2';

export type BenchmarkContext = { sandbox: Sandbox; browser: Browser; gateway: ReturnType<typeof createGatewayClient> };
type BenchmarkOptions = SceneOptions & { /** Served beside the app. */ files?: string[] };

/** Gives a benchmark a browser and a sandbox with open markets. The command fails unless it answers true. */
export async function runBenchmark(
  { files = [], ...scene }: BenchmarkOptions,
  measure: (bench: BenchmarkContext) => Promise<boolean>,
) {
  const folder = mkdtempSync(join(tmpdir(), 'torvek-bench-'));
  cpSync(distFolder, folder, { recursive: true });
  cpSync(join(__dirname, fontFile), join(folder, 'Roboto.woff2'));
  for (const file of files) cpSync(resolve(__dirname, file), join(folder, basename(file)), { recursive: true });

  const sandbox = await startSandbox({ dist: folder, ...scene });
  const browser = await launchBrowser();
  try {
    const gateway = createGatewayClient(sandbox, scene);
    sandbox.control.markets({ open: true });
    if (!(await measure({ sandbox, browser, gateway }))) process.exitCode = 1;
  } catch (error) {
    console.error(`It could not be measured: ${String(error)}`);
    await saveScreenshots(browser);
    process.exitCode = 1;
  } finally {
    await browser.close();
    await sandbox.close();
    rmSync(folder, { recursive: true });
  }
}

/** What the pages show when a benchmark gives up. */
async function saveScreenshots(browser: Browser) {
  const pages = browser.contexts().flatMap((context) => context.pages());
  for (const [index, page] of pages.entries()) {
    const path = join(cacheFolder, `bench-${index}.png`);
    await page.screenshot({ path }).then(
      () => console.error(`${page.url().replace(/#.*/, '')} looked like ${path}`),
      () => undefined,
    );
  }
}

/** Calls the trading gateway for the account "Practice USD", as the app does. */
export function createGatewayClient({ url, control }: Sandbox, scene: SceneOptions = {}) {
  const { accounts } = control.reset(scene);
  const account = accounts.find(({ displayName }) => displayName === 'Practice USD') as Account;
  const token = control.token({ seconds: 36_000 }).accessToken;
  const address = `${url}/api/gateway/v4/user/accounts/${account.server}/${account.id}`;
  const send = async <Data>(path: string, method = 'GET', body?: unknown): Promise<Data> => {
    const reply = await fetch(address + path, {
      method,
      headers: { Authorization: `Bearer ${token}`, ...(body !== undefined && { 'content-type': 'application/json' }) },
      body: JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`${method} ${path} answered ${reply.status}`);
    return (await reply.json()) as Data;
  };
  /** What a page of a benchmark reads from its address, where the app asks its host. */
  const settings = (more = {}) => `#${encodeURIComponent(JSON.stringify({ gateway: address, token, ...more }))}`;
  return { send, settings, address, token };
}

/** Each page has a window of its own, and so a process of its own. Scripts run before all that the page brings. */
export async function openBenchmarkPage(
  { browser, sandbox }: BenchmarkContext,
  path: string,
  viewport: ViewportSize,
  ...scripts: string[]
) {
  const page = await browser.newPage({ viewport });
  page.setDefaultTimeout(30_000);
  page.on('pageerror', (error) => {
    console.error(error);
    process.exitCode = 1;
  });
  for (const script of scripts) await page.addInitScript(script);
  await page.goto(sandbox.url + path, { waitUntil: 'commit' });
  return page;
}

/**
 * How long a page's main thread has worked so far, in milliseconds: its own time, which other programs on a busy
 * machine don't lengthen.
 */
export async function createMainThreadClock(page: Page): Promise<() => Promise<number>> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? NaN) * 1000;
  };
}

export const median = (numbers: number[]) =>
  numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] as number;

export const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** Who goes first changes with each round, so that no page is always the one after another. */
export const rotateOrder = <Item>(items: Item[], round: number) =>
  items.map((_, index) => items[(index + round) % items.length] as Item);
