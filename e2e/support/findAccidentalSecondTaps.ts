import type { Browser, Request } from 'playwright-core';
import { type Sandbox, type SceneOptions, startSandbox, wednesdayNoon } from '~sandbox';
import { retryUntilSuccess, WAIT_TIMEOUT_MS } from './retryUntilSuccess';
import { installTapProbe } from './installTapProbe';
import { distFolder } from './folders';

/** Control to tap, identified by part of its name, with optional text to type into it. */
type Step = string | readonly [field: string, text: string];

export type TestedPage = Pick<SceneOptions, 'scene' | 'division'> & {
  /** Path and query, for example '/?screen=Deposit&bare'. */
  path: string;
  /** Steps that lead from the page to the state to test. */
  steps?: readonly Step[];
  /** Prepares the sandbox, for example with simulated faults. */
  prepare?: (sandbox: Sandbox) => unknown;
  /** Selector for the part of the page to test. Useful if other tests cover the rest. */
  within?: string;
  /** Uses a desktop window, in which lists open below their controls. */
  isWide?: boolean;
};

/** Opens the page at phone or desktop size, with its own sandbox and a stopped clock. */
async function openTestedPage(browser: Browser, { path, steps = [], prepare, isWide, scene, division }: TestedPage) {
  const options = { at: wednesdayNoon, scene, division };
  const sandbox = await startSandbox({ dist: distFolder, held: true, ...options });
  const viewport = isWide ? { width: 1280, height: 800 } : { width: 390, height: 844 };
  const context = await browser.newContext({ viewport, hasTouch: true });
  context.setDefaultTimeout(WAIT_TIMEOUT_MS);
  await context.addInitScript(installTapProbe);
  const page = await context.newPage();
  // Closes the new tabs that some controls open, because the test doesn't need them.
  context.on('page', (other) => void other.close());
  const pendingRequests = new Set<Request>();
  page.on('request', (request) => pendingRequests.add(request));
  page.on('response', (response) => pendingRequests.delete(response.request()));
  page.on('requestfailed', (request) => pendingRequests.delete(request));

  /** Waits until the page has stopped changing and no request is in flight. */
  const waitUntilIdle = async () => {
    let isIdle = false;
    while (!isIdle && !page.isClosed()) {
      // This call fails while the page is navigating.
      const isStill = await page.evaluate(() => window.tapProbe.waitUntilStill()).catch(() => false);
      isIdle = isStill && pendingRequests.size === 0;
    }
  };
  const tap = async (name: string, orNext = false) => {
    const point = await page.evaluate((target) => window.tapProbe.getTapPoint(target.name, target.orNext), {
      name,
      orNext,
    });
    if (point) await page.touchscreen.tap(point.x, point.y);
    return point !== undefined;
  };
  const performStep = async (step: Step) => {
    const [name, text] = typeof step === 'string' ? [step] : step;
    const startTime = performance.now();
    await retryUntilSuccess(async () => {
      // For the first five seconds, only tries the first match, because another element may briefly cover it while the
      // page opens.
      if (await tap(name, performance.now() - startTime > 5000)) return;
      const controls = await page.evaluate(() => window.tapProbe.getControlNames('*'));
      throw new Error(`Can't tap “${name}”. These controls can be tapped: ${controls.join(', ')}`);
    });
    if (text) await page.keyboard.type(text);
    await waitUntilIdle();
  };
  const restart = async () => {
    await context.clearCookies();
    await page
      .evaluate(() => [localStorage, sessionStorage].forEach((storage) => storage.clear()))
      .catch(() => undefined);
    sandbox.control.reset(options);
    await prepare?.(sandbox);
    pendingRequests.clear();
    await page.goto(sandbox.url + path);
    await waitUntilIdle();
    for (const step of steps) await performStep(step);
  };
  const close = () => context.close().finally(() => sandbox.close());
  return { page, waitUntilIdle, tap, performStep, restart, close };
}

/**
 * Taps each control of a page. With `sheet`, first taps the control with that name, and then each control of the sheet
 * that it opens.
 */
async function tapAllControls(browser: Browser, testedPage: TestedPage, sheet?: string) {
  const { page, waitUntilIdle, tap, performStep, restart, close } = await openTestedPage(browser, testedPage);
  const canReachAll = async (names: readonly string[]) => {
    await waitUntilIdle();
    return page.evaluate((controls) => window.tapProbe.canReachAll(controls), names);
  };
  const countSheets = () => page.locator('[role=dialog], [role=listbox], [role=menu]').count();
  const found: string[] = [];
  const sheets: string[] = [];
  try {
    await restart();
    if (sheet) await performStep(sheet);
    const count = await countSheets();
    const controls = await page.evaluate(
      (part) => window.tapProbe.getControlNames(part),
      sheet ? '*' : (testedPage.within ?? '*'),
    );
    for (const [index, control] of controls.entries()) {
      if (!(await tap(control))) continue;
      const pressed = await page.evaluate(() => window.tapProbe.secondTapTargets).catch(() => []);
      found.push(...pressed.map((target) => `${sheet ? `${sheet}, ` : ''}${control}: ${target}`));
      // Reopens the page only if the remaining controls have disappeared and don't come back after Escape, because
      // reopening it takes longer.
      const others = controls.slice(index + 1);
      const areReachable = await canReachAll(others);
      if ((await countSheets()) > count) sheets.push(control);
      if (areReachable) continue;
      await page.keyboard.press('Escape');
      if (await canReachAll(others)) continue;
      if (!sheet || !(await canReachAll([sheet]))) await restart();
      if (sheet) await performStep(sheet);
    }
    return { found, sheets };
  } finally {
    await close();
  }
}

/**
 * Taps each control of a page and of the sheets that it opens. Returns what an accidental second tap would have
 * pressed.
 */
export async function findAccidentalSecondTaps(browser: Browser, testedPage: TestedPage): Promise<string[]> {
  const { found, sheets } = await tapAllControls(browser, testedPage);
  for (const sheet of sheets) found.push(...(await tapAllControls(browser, testedPage, sheet)).found);
  return found;
}
