import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import type { Browser, Page, ViewportSize } from 'playwright-core';
import { launchBrowser } from '../../e2e/support/browser';
import { cacheFolder, distFolder } from '../../e2e/support/folders';
import { type Account, type Sandbox, type SceneOptions, startSandbox } from '../../sandbox';

export const tradingAppPath = '/?screen=Quenro&bare';
export const phoneViewport = { width: 390, height: 844 };

/**
 * Font for the handwritten pages that the app is compared with. The app uses the same font on systems that have none of
 * its preferred fonts.
 */
const fontFile = '../../node_modules/@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2';

export type BenchmarkContext = { sandbox: Sandbox; browser: Browser; gateway: ReturnType<typeof createGatewayClient> };
type BenchmarkOptions = SceneOptions & { /** Files that are served next to the app. */ files?: string[] };

/**
 * Runs a benchmark with a browser and a sandbox whose markets are open. The command fails unless `measure` returns
 * true.
 */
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
    console.error(`The benchmark failed: ${String(error)}`);
    await saveScreenshots(browser);
    process.exitCode = 1;
  } finally {
    await browser.close();
    await sandbox.close();
    rmSync(folder, { recursive: true });
  }
}

async function saveScreenshots(browser: Browser) {
  const pages = browser.contexts().flatMap((context) => context.pages());
  for (const [index, page] of pages.entries()) {
    const path = join(cacheFolder, `bench-${index}.png`);
    await page.screenshot({ path }).then(
      () => console.error(`Saved a screenshot of ${page.url().replace(/#.*/, '')} to ${path}`),
      () => undefined,
    );
  }
}

/** Creates a client that calls the trading gateway for the account "Practice USD", as the app does. */
export function createGatewayClient({ url, control }: Sandbox, scene: SceneOptions = {}) {
  const { accounts } = control.reset(scene);
  const account = accounts.find(({ displayName }) => displayName === 'Practice USD') as Account;
  const token = control.token({ seconds: 36_000 }).accessToken;
  const address = `${url}/api/gateway/v4/user/accounts/${account.server}/${account.id}`;
  const send = async <Data>(path: string, method = 'GET', body?: unknown): Promise<Data> => {
    const response = await fetch(address + path, {
      method,
      headers: { Authorization: `Bearer ${token}`, ...(body !== undefined && { 'content-type': 'application/json' }) },
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${method} ${path} failed with status ${response.status}`);
    return (await response.json()) as Data;
  };
  /**
   * Returns the URL fragment with the settings for a comparison page. The app receives these settings from its host.
   */
  const settings = (more = {}) => `#${encodeURIComponent(JSON.stringify({ gateway: address, token, ...more }))}`;
  return { send, settings, address, token };
}

/** Opens a page in a separate window, so that it has its own process. The given scripts run before the page's own. */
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
 * Returns a function that reads how much CPU time the page's main thread has used so far, in milliseconds. Unlike
 * elapsed time, CPU time hardly depends on other programs on the machine.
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

/** Starts each round with a different item, so that no page is always measured last. */
export const rotateOrder = <Item>(items: Item[], round: number) =>
  items.map((_, index) => items[(index + round) % items.length] as Item);
