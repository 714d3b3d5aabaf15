import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { type Sandbox, type SandboxOptions, startSandbox, wednesdayNoon } from '~sandbox';
import { launchBrowser } from './browser';
import { WAIT_TIMEOUT_MS } from './retryUntilSuccess';
import { cacheFolder, distFolder } from './folders';
import { watchForLeakedSecrets } from './secrets';

const sizes = {
  phone: { viewport: { width: 390, height: 844 }, hasTouch: true },
  tablet: { viewport: { width: 1000, height: 800 } },
  wide: { viewport: { width: 1280, height: 800 } },
};

export type OpenPageOptions = {
  size?: keyof typeof sizes;
  /** System colour scheme. The host sets the theme of the screens separately. */
  colorScheme?: 'light' | 'dark';
  /** The device's time zone. Defaults to Tokyo. */
  timezoneId?: string;
};

export type JourneyContext = {
  sandbox: Sandbox;
  /**
   * Opens the simulated phone in a new tab, without the settings panel, for example
   * `open('screen=Deposit&theme=Light')`.
   */
  open: (address?: string, options?: OpenPageOptions) => Promise<Page>;
  /** Opens the page with the settings panel. The simulated phone is in `page.frameLocator('iframe')`. */
  openPanel: (address?: string, options?: OpenPageOptions) => Promise<Page>;
  /** Opens a page of the portal or the back office, for example `visit('/portal/accounts')`. */
  visit: (path: string, options?: OpenPageOptions) => Promise<Page>;
  /** Allows console errors that match the pattern. */
  allowErrors: (pattern: RegExp) => void;
};

let browser: Promise<Browser> | undefined;
afterAll(async () => (await browser)?.close(), WAIT_TIMEOUT_MS);

/**
 * Defines a test in a real browser with its own sandbox. The test also fails if the console shows an error or if a
 * secret has leaked. After a failure, screenshots of all tabs are in .cache/journeys.
 */
export function journey(title: string, run: (journey: JourneyContext) => Promise<void>, options: SandboxOptions = {}) {
  test(title, async () => {
    browser ??= launchBrowser();
    const sandbox = await startSandbox({ dist: distFolder, at: wednesdayNoon, ...options });
    const contexts = new Map<string, BrowserContext>();
    const findSecrets: (() => Promise<string[]>)[] = [];
    const errors: string[] = [];
    const expected: RegExp[] = [];

    const getContext = async ({
      size = 'phone',
      colorScheme = 'light',
      timezoneId = process.env.TZ,
    }: OpenPageOptions) => {
      const key = `${size} ${colorScheme} ${timezoneId}`;
      const existingContext = contexts.get(key);
      if (existingContext) return existingContext;
      const context = await (await browser)!.newContext({ ...sizes[size], colorScheme, timezoneId });
      context.setDefaultTimeout(WAIT_TIMEOUT_MS);
      context.on('console', (message) => {
        if (message.type() === 'error') errors.push(`${message.text()} (${message.location().url})`);
      });
      context.on('weberror', (error) => errors.push(String(error.error().stack)));
      findSecrets.push(await watchForLeakedSecrets(context, sandbox));
      contexts.set(key, context);
      return context;
    };
    const visit = async (path: string, openOptions: OpenPageOptions = {}) => {
      const page = await (await getContext(openOptions)).newPage();
      await page.goto(sandbox.url + path);
      return page;
    };
    const openPanel = (address = '', openOptions?: OpenPageOptions) => visit(`/?${address}`, openOptions);

    try {
      await run({
        sandbox,
        visit,
        openPanel,
        open: (address = '', openOptions) => openPanel(`${address}&bare`, openOptions),
        allowErrors: (pattern) => expected.push(pattern),
      });
      expect(errors.filter((error) => !expected.some((pattern) => pattern.test(error)))).toEqual([]);
      expect((await Promise.all(findSecrets.map((find) => find()))).flat()).toEqual([]);
    } catch (error) {
      const pages = [...contexts.values()].flatMap((context) => context.pages());
      await takeScreenshots(title, pages);
      throw new Error([...(await Promise.all(pages.map(getPageText))), ...errors].join('\n'), { cause: error });
    } finally {
      await Promise.all([...contexts.values()].map((context) => context.close())).finally(() => sandbox.close());
    }
  });
}

async function takeScreenshots(title: string, pages: Page[]) {
  const folder = join(cacheFolder, 'journeys');
  mkdirSync(folder, { recursive: true });
  const name = title.replace(/\W+/g, '-').slice(0, 80);
  // Ignores failed screenshots, because a page that hangs can't be captured, and the test's own error is more useful.
  await Promise.allSettled(
    pages.map((page, index) => page.screenshot({ path: join(folder, `${name}-${index + 1}.png`), timeout: 5000 })),
  );
}

/** Returns the page's text for the error message, because some environments keep only the output and no screenshots. */
async function getPageText(page: Page) {
  const texts = page.frames().map((frame) =>
    frame
      .locator('body')
      .innerText({ timeout: 5000 })
      .catch(() => '…'),
  );
  return `${page.url()}: ${(await Promise.all(texts)).join(' | ').replace(/\s+/g, ' ')}`;
}
