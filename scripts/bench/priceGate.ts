import type { Page } from 'playwright-core';

/**
 * Runs in a page before all else. All pages listen to the same stream; while the gate is shut a page finds its
 * messages empty, and so leaves the machine to the page whose turn it is.
 */
export const priceGateScript = `{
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

export const openPriceGate = (page: Page) => page.evaluate('Object.assign(priceGate, { isOpen: true, changes: 0 })');

/** Tells how many price changes the page has got since the gate was opened. */
export const closePriceGate = (page: Page) => page.evaluate<number>('((priceGate.isOpen = false), priceGate.changes)');
