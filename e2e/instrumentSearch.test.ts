/*
 * Tests finding instruments, rearranging the watchlist and reading notifications, by mouse and by
 * keyboard. Most results are checked twice: on the page, and in the sandbox's records of the
 * favourites and the inbox. A change reaches those records some time after the click, so such
 * checks are usually retried. Steps within a journey build on each other, as the share that is
 * found in the search is the one dragged to the top later.
 */
import type { Page } from 'playwright-core';
import type { Sandbox } from '~sandbox';
import { findAccessibilityViolations } from './support/accessibility';
import { button } from './support/button';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { journey } from './support/journey';

const USD_ACCOUNT_ID = '7100001';

/**
 * The order of the ids is the order of the watchlist: index 0 is the top row, and a newly added
 * instrument comes last.
 */
const getFavouriteIds = ({ control }: Sandbox) =>
  (control.books(USD_ACCOUNT_ID) as { favourites: string[] }).favourites;
/**
 * Without `exact`, a name also matches as part of a longer one, as "Gold" does in "Goldman Sachs".
 */
const row = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

journey('lets the user find a share and move it to the top of their watchlist', async (visit) => {
  const { open, sandbox } = visit;
  const page = await open();
  // The first click opens the search. Its close button is at the same position, but the second click must not press it.
  await button(page, 'Search').dblclick();
  // New results are shown from the top, even if the previous ones were scrolled.
  const field = page.getByRole('textbox');
  await field.fill('usd');
  // Scrolls down the results, so that the next search starts from a list that isn't at its top.
  await button(page, /^Platinum •/).scrollIntoViewIfNeeded();
  await field.fill('share');
  // A result that was scrolled out at the top would have a smaller or even negative y.
  await retryUntilSuccess(async () => expect((await button(page, /^Apple •/).boundingBox())!.y).toBeGreaterThan(100));
  await field.fill('gold');
  // The first click uncovers the search's close button at the same position. The second click must not press it.
  await button(page, /^Goldman Sachs •/).click();
  await button(page, 'Cancel').dblclick();
  // The row behind the search disappears after the first click, but the second click on the star must still count.
  const star = (await button(page, 'Gold: Favourites').boundingBox())!;
  // Both presses must hit the same spot, whatever lies there by then. A locator would look for the
  // button again, so the position is measured once.
  const pressStar = () => page.mouse.click(star.x + star.width / 2, star.y + star.height / 2);
  await pressStar();
  // `includeHidden` also finds a row that is hidden from assistive technology behind the search.
  // Otherwise the wait could end while the row still exists.
  await page.getByRole('group', { name: 'Gold', exact: true, includeHidden: true }).waitFor({ state: 'detached' });
  // Gold was a favourite already. The first press removed it and this one adds it again, which is
  // why it is expected in last place.
  await pressStar();
  await retryUntilSuccess(() => expect(getFavouriteIds(sandbox).at(-1)).toBe('XAUUSD'));
  await button(page, 'Goldman Sachs: Favourites').click();
  await retryUntilSuccess(() => expect(getFavouriteIds(sandbox).at(-1)).toBe('GS_CFD.US'));
  await button(page, 'Close').click();

  await button(page, 'Edit watchlist').click();
  // The new row is at the end of the list. The list scrolls while the row is dragged to its edge.
  const handle = button(page, 'Goldman Sachs');
  await handle.scrollIntoViewIfNeeded();
  await handle.hover();
  await page.mouse.down();
  await page.mouse.move(40, 300, { steps: 5 });
  await page.mouse.move(40, 70, { steps: 5 });
  // The mouse button stays down until EUR/USD is visible below y = 100, which shows that the list
  // has scrolled back up. Releasing it sooner would drop the row somewhere in the middle.
  await retryUntilSuccess(async () => expect((await button(page, 'EUR/USD').boundingBox())!.y).toBeGreaterThan(100));
  await page.mouse.up();
  await button(page, 'Save changes').click();
  await retryUntilSuccess(() => expect(getFavouriteIds(sandbox)[0]).toBe('GS_CFD.US'));

  await retryUntilSuccess(async () => {
    const places = [row(page, 'Goldman Sachs'), row(page, 'EUR/USD')].map((one) => one.boundingBox());
    const [first, second] = await Promise.all(places);
    expect([first!.y > 100, first!.y < second!.y]).toEqual([true, true]);
  });
  const price = async () => row(page, 'Goldman Sachs').innerText();
  // Prices change by themselves, so a different text shows that the moved row still receives them.
  const before = await price();
  await retryUntilSuccess(async () => expect(await price()).not.toBe(before));
  await row(page, 'Goldman Sachs').getByTestId('BUY-BUTTON').click();
  await page.getByRole('textbox', { name: 'Volume' }).waitFor();
  await button(page, 'Cancel').click();

  await button(page, 'Notifications').click();
  const message = page.waitForEvent('popup');
  await button(page, /^Gold at a new high/).click();
  await (await message).getByText('This page simulates the marketing service.').waitFor();
  await retryUntilSuccess(() => expect(sandbox.control.inbox().filter(({ isRead }) => !isRead)).toHaveLength(2));
  await button(page, 'More').click();
  await button(page, 'Delete all').click();
  // The button that opened the dialog has the same name, so the search is limited to the dialog.
  await page.getByRole('dialog', { name: 'Delete all' }).getByRole('button', { name: 'Delete all' }).click();
  await page.getByText('No notifications').waitFor();
  await button(page, 'More').and(page.locator(':focus')).waitFor();
  expect(sandbox.control.inbox()).toEqual([]);
});

journey('lets the user reorder their watchlist by keyboard', async ({ open, sandbox }) => {
  for (const theme of ['Dark', 'Light']) {
    // Two passes cover both themes and both window sizes. They share one sandbox, so the second
    // starts with the order that the first has saved.
    const page = await open(`theme=${theme}`, { size: theme === 'Dark' ? 'phone' : 'wide' });
    const check = () => retryUntilSuccess(async () => expect(await findAccessibilityViolations(page)).toEqual([]));
    const focused = page.locator(':focus');

    await button(page, 'Search').click();
    await button(page, 'Most popular').waitFor();
    await check();
    await button(page, 'Share CFDs').click();
    await check();
    await button(page, 'Share CFDs – DK').click();
    await button(page, /^Novo Nordisk •/).waitFor();
    await check();
    // Each press goes back one page.
    for (const name of ['Share CFDs', 'Discover']) {
      await page.keyboard.press('Escape');
      await page.getByRole('heading', { name, exact: true }).waitFor();
    }
    // Escape has led back to the search's first page. One more step in the browser's history
    // leaves the search.
    await page.goBack();

    await button(page, 'Edit watchlist').click();
    await button(page, 'Gold').focus();
    await check();
    const from = getFavouriteIds(sandbox).indexOf('XAUUSD');
    await page.keyboard.press('ArrowUp');
    await page.keyboard.press('ArrowUp');
    // The row must keep the focus while it moves, or the user couldn't press the arrow key
    // repeatedly.
    await button(page, 'Gold').and(focused).waitFor();
    await button(page, 'Save changes').press('Enter');
    // Two presses move Gold up by two places but not beyond the top: from index 5 it gets to 3,
    // from index 1 to 0.
    await retryUntilSuccess(() => expect(getFavouriteIds(sandbox).indexOf('XAUUSD')).toBe(Math.max(from - 2, 0)));
    await button(page, 'Save changes').waitFor({ state: 'detached' });

    await button(page, 'Notifications').click();
    await button(page, /^Welcome/).waitFor();
    await check();
    await button(page, 'More').click();
    await page.getByRole('switch').waitFor();
    await check();
    // The browser's back button closes only the sheet. Escape then closes the inbox.
    await page.goBack();
    await page.getByRole('switch').waitFor({ state: 'detached' });
    await button(page, /^Welcome/).waitFor();
    await page.keyboard.press('Escape');
    await button(page, /^Welcome/).waitFor({ state: 'detached' });
    await page.close();
  }
});

journey('the arrow keys move the focus between the instrument search field and the results', async ({ open }) => {
  const page = await open();
  await button(page, 'Search').click();
  await button(page, 'Currencies').click();
  // The mouse wheel scrolls what is under the pointer, so the pointer is put on the list first.
  await button(page, 'EUR/USD: Favourites').hover();
  const last = button(page, 'USD/CZK: Favourites');
  await retryUntilSuccess(async () => {
    await page.mouse.wheel(0, 600);
    expect(await last.isVisible()).toBe(true);
  });
  await page.getByRole('textbox', { name: 'Search in: Currencies' }).click();
  await page.keyboard.type('yen', { delay: 50 });
  // Once this row is gone, the results for "yen" have replaced the full list. Arrow keys pressed
  // earlier could focus a row that is about to disappear.
  await last.waitFor({ state: 'detached' });
  // The arrow keys move the focus to the results and back.
  for (const key of ['ArrowDown', 'ArrowDown']) await page.keyboard.press(key);
  await page.locator('[data-row] :focus').waitFor();
  // Two steps up lead back to the field, and End puts the caret behind "yen". The term becomes
  // "yenzzz", which finds nothing.
  for (const key of ['ArrowUp', 'ArrowUp', 'End']) await page.keyboard.press(key);
  await page.keyboard.type('zzz');
  await page.getByText('Try another name or symbol').waitFor();
});
