import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { launchBrowser } from '../../e2e/support/browser';
import type { Phone } from '../support/phone';
import { renderScreenHtml } from './renderScreenHtml';

const fontFile = join(__dirname, '../../node_modules/@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2');

/** Saves a screenshot of the phone's screen, rendered by a browser. */
export async function takeScreenshot({ host, engine }: Pick<Phone, 'host' | 'engine'>, path: string) {
  const html = renderScreenHtml(
    engine.natives.getPaintedViews(host.screens.at(-1)!.key),
    await readFile(fontFile, 'base64'),
  );
  const browser = await launchBrowser();
  try {
    const page = await browser.newPage({ viewport: engine.natives.screen.box, deviceScaleFactor: 2 });
    await page.setContent(html);
    await page.evaluate('document.fonts.ready.then(() => undefined)');
    await page.screenshot({ path });
  } finally {
    await browser.close();
  }
}
