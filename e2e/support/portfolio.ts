import type { Page } from 'playwright-core';
import type { Sandbox } from '~sandbox';

type Row = { id: string; instrument: string; quantity: number; price: number; creationTime: number };
type TradeLevels = { takeProfit?: number | null; stopLoss?: number | null };

export type AccountBooks = {
  summary: { balance: number; netAccountValue: number; unrealisedPL: number };
  trades: (Row & TradeLevels & { profit: number })[];
  pendingOrders: (Row & TradeLevels & { type: string; expiryTime?: number | null })[];
  orders: Row[];
  transactions: { id: string; type: string; amount: number; profit?: number }[];
};

/** Returns the broker's data for an account. */
export const getAccountBooks = ({ control }: Sandbox, accountId: string) => control.books(accountId) as AccountBooks;

/** Returns the rendered rows of the portfolio from top to bottom. Their order in the DOM is arbitrary. */
export const getPortfolioRows = (page: Page) =>
  page.locator('[data-row-id]').evaluateAll((rows) =>
    rows
      .map((row) => ({
        id: (row as HTMLElement).dataset.rowId!,
        text: (row as HTMLElement).innerText.replace(/\s+/g, ' '),
        top: row.getBoundingClientRect().top,
      }))
      .sort((a, b) => a.top - b.top),
  );

export const getPortfolioRow = (page: Page, id: string) => page.locator(`[data-row-id="${id}"]`);
