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
  const unanswered = new Set<Request>();
  page.on('request', (request) => unanswered.add(request));
  page.on('response', (response) => unanswered.delete(response.request()));
  page.on('requestfailed', (request) => unanswered.delete(request));

  /** Waits until the page has stopped changing and no request is in flight. */
  const rest = async () => {
    let isAtRest = false;
    while (!isAtRest && !page.isClosed()) {
      // This call fails while the page is navigating.
      const isStill = await page.evaluate(() => window.finger.waitUntilStill()).catch(() => false);
      isAtRest = isStill && unanswered.size === 0;
    }
  };
  const tap = async (name: string, orNext = false) => {
    const point = await page.evaluate((sought) => window.finger.getTapPoint(sought.name, sought.orNext), {
      name,
      orNext,
    });
    if (point) await page.touchscreen.tap(point.x, point.y);
    return point !== undefined;
  };
  const go = async (step: Step) => {
    const [name, text] = typeof step === 'string' ? [step] : step;
    const begin = performance.now();
    await retryUntilSuccess(async () => {
      // For the first five seconds, only tries the first match, because another element may briefly cover it while the
      // page opens.
      if (await tap(name, performance.now() - begin > 5000)) return;
      const controls = await page.evaluate(() => window.finger.getControlNames('*'));
      throw new Error(`Can't tap “${name}”. These controls can be tapped: ${controls.join(', ')}`);
    });
    if (text) await page.keyboard.type(text);
    await rest();
  };
  const start = async () => {
    await context.clearCookies();
    await page.evaluate(() => [localStorage, sessionStorage].forEach((kept) => kept.clear())).catch(() => undefined);
    sandbox.control.reset(options);
    await prepare?.(sandbox);
    unanswered.clear();
    await page.goto(sandbox.url + path);
    await rest();
    for (const step of steps) await go(step);
  };
  const close = () => context.close().finally(() => sandbox.close());
  return { page, rest, tap, go, start, close };
}

/**
 * Taps each control of a page. With `sheet`, first taps the control with that name, and then each control of the sheet
 * that it opens.
 */
async function tapAllControls(browser: Browser, place: TestedPage, sheet?: string) {
  const { page, rest, tap, go, start, close } = await openTestedPage(browser, place);
  const reaches = async (names: readonly string[]) => {
    await rest();
    return page.evaluate((controls) => window.finger.canReachAll(controls), names);
  };
  const countSheets = () => page.locator('[role=dialog], [role=listbox], [role=menu]').count();
  const found: string[] = [];
  const sheets: string[] = [];
  try {
    await start();
    if (sheet) await go(sheet);
    const count = await countSheets();
    const controls = await page.evaluate(
      (part) => window.finger.getControlNames(part),
      sheet ? '*' : (place.within ?? '*'),
    );
    for (const [index, control] of controls.entries()) {
      if (!(await tap(control))) continue;
      const pressed = await page.evaluate(() => window.finger.secondTapTargets).catch(() => []);
      found.push(...pressed.map((what) => `${sheet ? `${sheet}, ` : ''}${control}: ${what}`));
      // Reopens the page only if the remaining controls have disappeared and don't come back after Escape, because
      // reopening it takes longer.
      const others = controls.slice(index + 1);
      const areThere = await reaches(others);
      if ((await countSheets()) > count) sheets.push(control);
      if (areThere) continue;
      await page.keyboard.press('Escape');
      if (await reaches(others)) continue;
      if (!sheet || !(await reaches([sheet]))) await start();
      if (sheet) await go(sheet);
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
export async function findAccidentalSecondTaps(browser: Browser, place: TestedPage): Promise<string[]> {
  const { found, sheets } = await tapAllControls(browser, place);
  for (const sheet of sheets) found.push(...(await tapAllControls(browser, place, sheet)).found);
  return found;
}
