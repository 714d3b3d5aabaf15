import type { Page } from 'playwright-core';
import { journey } from './support/journey';

const ROW_COUNT = 1000;
const ROW_HEIGHT = 80;
/** About ten screens per second. Measured per frame and not per second, so that slow machines scroll the same way. */
const PIXELS_PER_FRAME = 120;

/** Returns the element that scrolls the rows. */
const getScrollContainer = (page: Page) =>
  page
    .getByTestId('SELL-BUTTON')
    .first()
    .evaluateHandle((price) => {
      let box = price as HTMLElement;
      while (getComputedStyle(box).overflowY !== 'auto') box = box.parentElement as HTMLElement;
      return box;
    });

/**
 * Runs in the page. Scrolls to the top of the list by up to `fullSpeed` pixels per frame, and checks each frame just
 * before it is painted. Returns how many instruments were visible, and the scroll positions with a gap or with a row
 * without prices.
 */
const scrollUpAndFindBlankRows = (list: HTMLElement, fullSpeed: number) =>
  new Promise<{ seen: number; blankAt: number[] }>((resolve) => {
    const seen = new Set<string>();
    const blankAt: number[] = [];
    const { top, bottom } = list.getBoundingClientRect();
    let speed = 0;
    const frame = () => {
      speed = Math.min(speed + 20, fullSpeed);
      list.scrollTop -= speed;
      const rows = Array.from(list.querySelectorAll('[role=group]'))
        .filter((row) => /SELL.*[1-9].*BUY.*[1-9]/.test(row.textContent))
        .map((row) => ({ name: row.getAttribute('data-testid') ?? '', box: row.getBoundingClientRect() }))
        .filter(({ box }) => box.bottom > top && box.top < bottom)
        .sort((one, other) => one.box.top - other.box.top);
      const ends = [top].concat(rows.map(({ box }) => box.bottom));
      const starts = rows.map(({ box }) => box.top).concat(bottom);
      if (starts.some((start, index) => start - ends[index]! > 20)) blankAt.push(list.scrollTop);
      rows.forEach(({ name }) => seen.add(name));
      if (list.scrollTop === 0) resolve({ seen: seen.size, blankAt });
      else setTimeout(() => requestAnimationFrame(frame));
    };
    requestAnimationFrame(frame);
  });

journey(
  'shows no blank rows while the user scrolls quickly through 1000 instruments',
  async ({ open }) => {
    const page = await open();
    await page.getByRole('button', { name: 'My watchlist' }).click();
    for (const name of ['Share CFDs', 'Share CFDs – US']) await page.getByRole('button', { name, exact: true }).click();
    await page.getByTestId('EURUSD').waitFor({ state: 'detached' });
    const list = await getScrollContainer(page);
    // Each time the end is reached, the next page is loaded.
    for (let rows = 40; rows <= ROW_COUNT; rows += 20)
      await page.waitForFunction(
        ({ box, height }) => {
          box.scrollTop = box.scrollHeight;
          return box.scrollHeight >= height;
        },
        { box: list, height: rows * ROW_HEIGHT },
      );
    await page.waitForFunction((box) => {
      box.scrollTop = box.scrollHeight;
      const { left, bottom } = box.getBoundingClientRect();
      return document.elementFromPoint(left + 30, bottom - 40)?.closest('[role=group]');
    }, list);

    expect(await list.evaluate(scrollUpAndFindBlankRows, PIXELS_PER_FRAME)).toEqual({ seen: ROW_COUNT, blankAt: [] });
  },
  { scene: 'many-instruments' },
);
