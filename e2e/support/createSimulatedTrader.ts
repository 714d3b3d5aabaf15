import type { Locator, Page } from 'playwright-core';
import { retryUntilSuccess } from './retryUntilSuccess';
import type { InputMethod } from './inputMethods';
import { getPortfolioRow, getPortfolioRows } from './portfolio';

type ControlRole = Parameters<Page['getByRole']>[0];
type ControlName = string | RegExp;

/** Simulates a user of the trading app who finds controls by their accessible names. */
export function createSimulatedTrader(page: Page, inputMethod: InputMethod) {
  const control = (role: ControlRole, name: ControlName, container: Page | Locator = page) =>
    container.getByRole(role, { name, exact: true });
  const press = (role: ControlRole, name: ControlName, container?: Locator) =>
    inputMethod.press(control(role, name, container));
  const sheet = page.getByRole('dialog');
  const lists = /^(Open positions|Pending orders|Closed positions|Activity|Order history)$/;

  return {
    press,
    type: (name: string, text: string) => inputMethod.type(control('textbox', name), text),
    /** Waits until the text is visible, even if it is spread over several elements. */
    waitForText: (text: ControlName, container = page.locator('body')) =>
      retryUntilSuccess(async () => expect((await container.innerText()).replace(/\s+/g, ' ')).toMatch(text)),

    /** Selects an option in a sheet, which then closes. */
    async selectOption(name: string) {
      await press('radio', name, sheet);
      await sheet.waitFor({ state: 'detached' });
    },

    /** Checks the text of a confirmation, accepts it and waits until the tabs are visible again. */
    async confirm(name: ControlName, ...texts: string[]) {
      for (const text of texts) await this.waitForText(text, sheet);
      await press('button', name, sheet);
      await sheet.waitFor({ state: 'detached' });
      await page.getByRole('tablist').waitFor();
    },

    async openList(list: string) {
      await press('button', lists);
      await this.selectOption(list);
      await control('heading', list).waitFor();
    },

    /** Expands a portfolio row and presses one of its buttons. */
    async pressRowButton(id: string, action: string) {
      const row = getPortfolioRow(page, id);
      await inputMethod.press(row.getByRole('button', { name: '@' }));
      await press('button', action, row);
    },

    /** Waits until the portfolio list starts with these rows. */
    waitForFirstRows: (...rows: RegExp[]) =>
      retryUntilSuccess(async () => {
        const texts = (await getPortfolioRows(page)).map(({ text }) => text);
        expect(texts.slice(0, rows.length)).toEqual(rows.map((row) => expect.stringMatching(row)));
      }),

    /** Waits until the portfolio list contains exactly these rows, in this order. */
    waitForRows: (...ids: string[]) =>
      retryUntilSuccess(async () => expect((await getPortfolioRows(page)).map(({ id }) => id)).toEqual(ids)),
  };
}

export type Trader = ReturnType<typeof createSimulatedTrader>;
