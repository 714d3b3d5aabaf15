import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { type Sandbox, type SandboxOptions, startSandbox, wednesdayNoon } from '~sandbox';
import { launchBrowser } from './browser';
import { WAIT_TIMEOUT_MS } from './eventually';
import { cacheFolder, distFolder } from './folders';
import { watchForLeakedSecrets } from './secrets';

const sizes = {
  phone: { viewport: { width: 390, height: 844 }, hasTouch: true },
  tablet: { viewport: { width: 1000, height: 800 } },
  wide: { viewport: { width: 1280, height: 800 } },
};

export type OpenPageOptions = {
  size?: keyof typeof sizes;
  /** What the system asks for; the screens' theme comes from the host. */
  colorScheme?: 'light' | 'dark';
  /** Where the device is; in Tokyo when left out. */
  timezoneId?: string;
};

export type JourneyContext = {
  sandbox: Sandbox;
  /** Opens the phone alone, as `open('screen=Deposit&theme=Light')`; each call is a tab of the same browser. */
  open: (address?: string, options?: OpenPageOptions) => Promise<Page>;
  /** Opens the page with the panel; the phone is `page.frameLocator('iframe')`. */
  openPanel: (address?: string, options?: OpenPageOptions) => Promise<Page>;
  /** Opens a page of the portal or the back office: `visit('/portal/accounts')`. */
  visit: (path: string, options?: OpenPageOptions) => Promise<Page>;
  /** Errors of the page's console that the journey means to cause. */
  expectErrors: (pattern: RegExp) => void;
};

let browser: Promise<Browser> | undefined;
afterAll(async () => (await browser)?.close(), WAIT_TIMEOUT_MS);

/**
 * A test in a real browser, with a sandbox of its own. It fails when the page's console shows an error or a secret
 * has gone where it doesn't belong, and leaves a picture of each tab in .cache/journeys when it fails.
 */
export function journey(title: string, run: (journey: JourneyContext) => Promise<void>, options: SandboxOptions = {}) {
  test(title, async () => {
    browser ??= launchBrowser();
    const sandbox = await startSandbox({ dist: distFolder, at: wednesdayNoon, ...options });
    const contexts = new Map<string, BrowserContext>();
    const findSecrets: (() => Promise<string[]>)[] = [];
    const errors: string[] = [];
    const expected: RegExp[] = [];

    const contextFor = async ({
      size = 'phone',
      colorScheme = 'light',
      timezoneId = process.env.TZ,
    }: OpenPageOptions) => {
      const key = `${size} ${colorScheme} ${timezoneId}`;
      const known = contexts.get(key);
      if (known) return known;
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
      const page = await (await contextFor(openOptions)).newPage();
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
        expectErrors: (pattern) => expected.push(pattern),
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
  // A page that hangs has no picture; the journey's own error says more.
  await Promise.allSettled(
    pages.map((page, index) => page.screenshot({ path: join(folder, `${name}-${index + 1}.png`), timeout: 5000 })),
  );
}

/** Where only the output is kept, nobody sees the pictures. */
async function getPageText(page: Page) {
  const words = page.frames().map((frame) =>
    frame
      .locator('body')
      .innerText({ timeout: 5000 })
      .catch(() => '…'),
  );
  return `${page.url()}: ${(await Promise.all(words)).join(' | ').replace(/\s+/g, ' ')}`;
}
