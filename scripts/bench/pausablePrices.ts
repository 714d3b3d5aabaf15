import type { Page } from 'playwright-core';

/**
 * Lets a benchmark pause the price updates on a page. Runs before the page's own scripts. All pages receive the same
 * stream, but the messages are empty on paused pages, so that the machine is free for the page that is being measured.
 */
export const pausablePricesScript = `{
  const state = (window.pausablePrices = { isPaused: false, changes: 0 });
  const parse = JSON.parse;
  JSON.parse = (text, ...rest) => {
    if (typeof text !== 'string' || !text.startsWith('[{"instrument":')) return parse(text, ...rest);
    if (state.isPaused) return [];
    const prices = parse(text);
    state.changes += prices.length;
    return prices;
  };
}`;

/** Resumes the price updates and resets the number of price changes. */
export const resumePrices = (page: Page) =>
  page.evaluate('Object.assign(pausablePrices, { isPaused: false, changes: 0 })');

/** Pauses the price updates. Returns how many price changes the page has received since they were resumed. */
export const pausePrices = (page: Page) =>
  page.evaluate<number>('((pausablePrices.isPaused = true), pausablePrices.changes)');
