import type { Locator, Route } from 'playwright-core';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { journey } from './support/journey';
import { getPortfolioRow, getPortfolioRows } from './support/portfolio';

const PRESS_INTERVAL_MS = 500;
/** Minimum time for a person to see and reach a new control. */
const REACTION_TIME_MS = 400;
const CLOCK_STEP_MS = 50;

const isShielded = (control: Element) => {
  const { left, top, width, height } = control.getBoundingClientRect();
  const touched = document.elementFromPoint(left + width / 2, top + height / 2);
  return touched?.closest('[data-testid=double_tap_shield]') != null;
};

journey(
  'no tap is lost if the user taps every half second',
  async ({ open }) => {
    const page = await open('account=Practice+USD');
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    await button('Search').waitFor();

    // The page's clock is only advanced by `press`, so the speed of the machine doesn't matter.
    await page.clock.install();
    // If the page is busy, the given time may have passed before the call arrives. The call then fails, but still stops
    // the clock, so the next attempt succeeds.
    await retryUntilSuccess(() => page.clock.pauseAt(Date.now() + 1000));
    const press = async (control: Locator) => {
      let passed = 0;
      const pass = async () => {
        await page.clock.runFor(CLOCK_STEP_MS);
        passed += CLOCK_STEP_MS;
      };
      await retryUntilSuccess(async () => {
        await pass();
        expect(await control.isVisible()).toBe(true);
      });
      for (const due = Math.max(PRESS_INTERVAL_MS, passed + REACTION_TIME_MS); passed < due;) await pass();
      expect([String(control), await control.evaluate(isShielded)]).toEqual([String(control), false]);
      // The clock must continue during the tap, because the page may still be processing the last change.
      let isTapped = false;
      const goOn = async () => {
        while (!isTapped) await pass();
      };
      await Promise.all([control.tap().finally(() => (isTapped = true)), goOn()]);
    };

    await press(button('Search'));
    await press(page.getByRole('textbox'));
    await page.keyboard.type('gold');
    expect(await page.getByRole('textbox').inputValue()).toBe('gold');
    await press(button('Close'));

    await press(page.getByRole('group', { name: 'EUR/USD', exact: true }).getByRole('button', { name: /^SELL/ }));
    await press(button('Increase Volume'));
    await press(button(/^SELL/));
    await press(button('Confirm'));

    await press(page.getByRole('tab', { name: 'Portfolio' }));
    await press(button('Open positions'));
    await press(page.getByRole('radio', { name: 'Open positions' }));
    for (const { id } of (await getPortfolioRows(page)).slice(0, 2)) {
      await press(getPortfolioRow(page, id).getByRole('button', { name: '@' }));
      await press(getPortfolioRow(page, id).getByRole('button', { name: 'Close' }));
      await press(button('Close Trade'));
    }
  },
  { scene: 'open-positions' },
);

journey(
  'a mouse click counts even if a banner appears before the mouse button is released',
  async ({ visit }) => {
    const page = await visit('/portal/reports/statements', { size: 'wide' });
    const held = new Promise<Route>((hold) => void page.route('**/divisionConfig', hold));
    await page.reload();
    const answer = await held;
    await page.getByRole('button', { name: 'Profile' }).hover();
    await page.mouse.down();
    await answer.continue();
    await page.getByText('New statement layout').waitFor();
    await page.mouse.up();
    await page.getByText('Sign out').waitFor();
  },
  { division: 4 },
);

journey('a click counts even if the mouse moves slightly while its button is pressed', async ({ open }) => {
  const page = await open();
  const { x, y, width } = (await page.getByText('Portfolio').boundingBox())!;
  await page.mouse.move(x + width / 2, y + 5);
  await page.mouse.down();
  await page.mouse.move(x + width - 1, y + 5);
  await page.mouse.up();
  await page.getByRole('button', { name: 'Open positions' }).waitFor();
});
