import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { launchBrowser } from '../../e2e/support/browser';
import { dist } from '../../e2e/support/folders';
import { type Account, type Sandbox, type SceneOptions, startSandbox } from '../../sandbox';

const font = '@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2';

/** A sandbox that serves the built app with pages of a benchmark beside it, so that all of them have one address. */
export async function startBench(pages: string[], scene: SceneOptions = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'torvek-bench-'));
  cpSync(dist, folder, { recursive: true });
  for (const page of pages) cpSync(resolve(__dirname, page), join(folder, basename(page)));
  // The font in which the app is drawn where the system has none of its own.
  cpSync(join(__dirname, '../../node_modules', font), join(folder, 'Roboto.woff2'));

  const sandbox = await startSandbox({ dist: folder, ...scene });
  const browser = await launchBrowser();
  const close = async () => {
    await browser.close();
    await sandbox.close();
    rmSync(folder, { recursive: true });
  };
  return { sandbox, browser, gateway: gatewayOf(sandbox, scene), close };
}

/** Calls the trading gateway for the account "Practice USD", as the app does. */
function gatewayOf({ url, control }: Sandbox, scene: SceneOptions) {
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
  return { send, settings };
}

/** Each page has a window of its own, and so a process of its own. */
export async function openPage(browser: Browser, address: string, viewport: { width: number; height: number }) {
  const context = await browser.newContext({ viewport });
  const page = await context.newPage();
  page.on('pageerror', (error) => console.error(error));
  await page.goto(address);
  return page;
}

/**
 * How long a page's main thread has worked so far, in milliseconds: its own time, which other programs on a busy
 * machine don't lengthen.
 */
export async function mainThreadClock(page: Page): Promise<() => Promise<number>> {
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
export const inTurn = <Item>(items: Item[], round: number) =>
  items.map((_, index) => items[(index + round) % items.length] as Item);

export const appAddress = '/?screen=Quenro&bare';
export const phone = { width: 390, height: 844 };
