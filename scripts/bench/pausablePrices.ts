import type { Page } from 'playwright-core';

/**
 * Lets a benchmark pause the price updates on a page. Runs before the page's own scripts. All pages receive the same
 * stream, but the messages are empty on paused pages, so that the machine is free for the page that is being measured.
 */
export const pausablePricesScript = `{
  const gate = (window.priceGate = { isOpen: true, changes: 0 });
  const parse = JSON.parse;
  JSON.parse = (text, ...rest) => {
    if (typeof text !== 'string' || !text.startsWith('[{"instrument":')) return parse(text, ...rest);
    if (!gate.isOpen) return [];
    const prices = parse(text);
    gate.changes += prices.length;
    return prices;
  };
}`;

export const resumePrices = (page: Page) => page.evaluate('Object.assign(priceGate, { isOpen: true, changes: 0 })');

/** Pauses the price updates. Returns how many price changes the page has received since they were resumed. */
export const pausePrices = (page: Page) => page.evaluate<number>('((priceGate.isOpen = false), priceGate.changes)');
