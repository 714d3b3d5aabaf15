// `npm run picture`: takes the README's screenshots, docs/running-app.png and docs/running-portal.png, from the built
// app.
import { join } from 'node:path';
import { launchBrowser } from '../e2e/support/browser';
import { distFolder } from '../e2e/support/folders';
import { startSandbox } from '../sandbox';

const getDocsPath = (name: string) => join(__dirname, '../docs', name);

async function takeReadmeScreenshots() {
  const sandbox = await startSandbox({ dist: distFolder, at: Date.UTC(2026, 2, 4, 14) });
  const browser = await launchBrowser('--disable-lcd-text');
  try {
    const page = await browser.newPage({ viewport: { width: 1000, height: 760 } });
    await page.goto(sandbox.url);
    await page.frameLocator('iframe').getByText('EUR/USD').first().waitFor();
    // Waits until most prices have changed and show their trend.
    await page.waitForTimeout(4000);
    await page.screenshot({ path: getDocsPath('running-app.png') });

    await page.goto(`${sandbox.url}/portal/accounts`);
    await page.getByText('Live USD').first().waitFor();
    await page.waitForLoadState('networkidle');
    await page.screenshot({ path: getDocsPath('running-portal.png') });
  } finally {
    await browser.close();
    await sandbox.close();
  }
}

void takeReadmeScreenshots();
