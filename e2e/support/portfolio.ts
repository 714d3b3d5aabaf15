import type { Page } from 'playwright-core';
import type { Sandbox } from '~sandbox';

type Row = { id: string; instrument: string; quantity: number; price: number; creationTime: number };
type Levels = { takeProfit?: number | null; stopLoss?: number | null };

export type Books = {
  summary: { balance: number; netAccountValue: number; unrealisedPL: number };
  trades: (Row & Levels & { profit: number })[];
  pendingOrders: (Row & Levels & { type: string; expiryTime?: number | null })[];
  orders: Row[];
  transactions: { id: string; type: string; amount: number; profit?: number }[];
};

/** What the broker holds for an account. */
export const booksOf = ({ control }: Sandbox, accountId: string) => control.books(accountId) as Books;

/** The rows that the portfolio's list has drawn, from top to bottom; in the page they stand in any order. */
export const drawnRows = (page: Page) =>
  page.locator('[data-row-id]').evaluateAll((rows) =>
    rows
      .map((row) => ({
        id: (row as HTMLElement).dataset.rowId!,
        text: (row as HTMLElement).innerText.replace(/\s+/g, ' '),
        top: row.getBoundingClientRect().top,
      }))
      .sort((a, b) => a.top - b.top),
  );

export const rowOf = (page: Page, id: string) => page.locator(`[data-row-id="${id}"]`);
