import type { Page } from 'playwright-core';
import { otherDevice } from '../test/otherDevice';
import { eventually } from './support/eventually';
import { finger } from './support/hands';
import { button } from './support/button';
import { journey } from './support/journey';
import { booksOf, drawnRows, rowOf } from './support/portfolio';

const focusedRow = (page: Page) =>
  page.evaluate(() => document.activeElement?.closest<HTMLElement>('[data-row-id]')?.dataset.rowId);

/** How far the list that holds the rows is scrolled. */
const scrollOffset = (page: Page) =>
  page
    .locator('[data-row-id]')
    .first()
    .evaluate((row) => row.closest('[tabindex="0"]')!.scrollTop);

journey(
  'after one of 45 positions was closed on the first page, the keyboard reaches each of the others once',
  async ({ open, sandbox }) => {
    const { accountId } = await otherDevice(sandbox, 'Practice USD');
    const [closed, ...others] = booksOf(sandbox, accountId)
      .trades.map(({ id }) => id)
      .reverse();
    expect(others).toHaveLength(44);
    const page = await open();
    await page.getByRole('tab', { name: 'Portfolio' }).click();
    await rowOf(page, closed!).click();
    await finger.press(button(page, 'Close'));
    await button(page, 'Close Trade').click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await rowOf(page, closed!).waitFor({ state: 'detached' });

    await eventually(async () => expect(await focusedRow(page)).toBe(others[0]));
    for (const id of others.slice(1)) {
      await rowOf(page, id).waitFor({ state: 'attached' });
      await page.keyboard.press('ArrowDown');
      expect(await focusedRow(page)).toBe(id);
    }
    expect((await drawnRows(page)).at(-1)?.id).toBe(others.at(-1));
  },
  { scene: 'open-positions' },
);

journey(
  'a pending order that is cancelled from its row leaves the focus to the next one',
  async ({ open }) => {
    const page = await open();
    await page.getByRole('tab', { name: 'Portfolio' }).click();
    await button(page, 'Open positions').click();
    await page.getByRole('radio', { name: 'Pending orders' }).click();
    await page
      .getByRole('button', { name: /^USD\/JPY/ })
      .first()
      .click();
    await button(page, 'Cancel order').waitFor();
    const [order, next] = (await drawnRows(page)).map(({ id }) => id);
    await button(page, 'Cancel order').press('Enter');
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /^Cancel order$/i })
      .press('Enter');
    await rowOf(page, order!).waitFor({ state: 'detached' });
    await eventually(async () => expect(await focusedRow(page)).toBe(next));
  },
  { scene: 'open-positions' },
);

journey('each visit to the portfolio starts afresh; meanwhile its rows are out of reach', async ({ open, sandbox }) => {
  const { accountId, send } = await otherDevice(sandbox, 'Practice USD');
  const { id } = booksOf(sandbox, accountId).trades.find(({ instrument }) => instrument === 'EURUSD')!;
  const page = await open();
  await page.getByRole('tab', { name: 'Portfolio' }).click();
  await rowOf(page, id).click();
  const unfolded = (await button(page, 'Reduce').elementHandle())!;

  await page.getByRole('tab', { name: 'Instruments' }).click();
  await page.waitForFunction((reduce) => !reduce.isConnected, unfolded);
  await rowOf(page, id).locator('[role=button]').first().focus();
  expect(await focusedRow(page)).toBeUndefined();

  // No stream tells of a changed level.
  await send('PUT', `trades/${id}`, { instrument: 'EURUSD', takeProfit: 1.98765, stopLoss: 0 });
  await page.getByRole('tab', { name: 'Portfolio' }).click();
  await rowOf(page, id).getByText('1.98765').waitFor();
  expect(await button(page, 'Reduce').count()).toBe(0);
});

journey(
  'a closing shows at once at the top of its list; further down a pill counts it and leads there',
  async ({ open, sandbox }) => {
    const { accountId, send } = await otherDevice(sandbox, 'Practice USD');
    const closeOne = async () => {
      const { id, instrument, quantity } = booksOf(sandbox, accountId).trades.at(-1)!;
      await send('DELETE', `trades/${id}`, { instrument, quantity, fillType: 'FOK' });
      return booksOf(sandbox, accountId).transactions.at(-1)!.id;
    };
    const page = await open();
    await page.getByRole('tab', { name: 'Portfolio' }).click();
    await button(page, 'Open positions').click();
    await page.getByRole('radio', { name: 'Closed positions' }).click();
    await page.getByText('Trade Closed').first().waitFor();

    const first = await closeOne();
    await rowOf(page, first).waitFor();
    expect(await scrollOffset(page)).toBe(0);

    // Below the shield that the last press has left.
    await page.mouse.move(200, 650);
    await page.mouse.wheel(0, 300);
    await eventually(async () => expect(await scrollOffset(page)).toBe(300));
    await closeOne();
    await closeOne();
    const pill = button(page, /^2 new/i);
    await pill.click();
    await pill.waitFor({ state: 'detached' });
    expect(await scrollOffset(page)).toBe(0);
  },
  { scene: 'open-positions' },
);

/** Counts the places that a panel takes until it has come. */
const placesOf = (panel: Element) =>
  new Promise<number>((resolve) => {
    const places = new Set<number>();
    const look = () => {
      const { left } = panel.getBoundingClientRect();
      places.add(left);
      if (left === 0) resolve(places.size);
      else requestAnimationFrame(look);
    };
    look();
  });

journey('whoever asks for less motion has the accounts at once', async ({ open }) => {
  const page = await open();
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await button(page, /^Accounts/).waitFor();
  const places = page.getByRole('dialog', { includeHidden: true }).evaluate(placesOf);
  await button(page, /^Accounts/).click();
  // There, and away before.
  expect(await places).toBe(2);
});
