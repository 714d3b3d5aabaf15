import type { Page } from 'playwright-core';

/**
 * Runs in a page before the page's own scripts. All pages receive the same stream. While its gate is closed, a page
 * receives empty messages, so that the machine is free for the page that is being measured.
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

/** Closes the gate, and returns how many price changes the page has received since it was opened. */
export const pausePrices = (page: Page) => page.evaluate<number>('((priceGate.isOpen = false), priceGate.changes)');
