import type { Locator, Page } from 'playwright-core';
import { eventually } from './eventually';
import type { InputMethod } from './inputMethods';
import { getPortfolioRow, getPortfolioRows } from './portfolio';

type ControlRole = Parameters<Page['getByRole']>[0];
type ControlName = string | RegExp;

/** Uses the trading app like a user would, and finds controls by their accessible names. */
export function createTrader(page: Page, inputMethod: InputMethod) {
  const control = (role: ControlRole, name: ControlName, place: Page | Locator = page) =>
    place.getByRole(role, { name, exact: true });
  const press = (role: ControlRole, name: ControlName, place?: Locator) =>
    inputMethod.press(control(role, name, place));
  const sheet = page.getByRole('dialog');
  const lists = /^(Open positions|Pending orders|Closed positions|Activity|Order history)$/;

  return {
    press,
    type: (name: string, text: string) => inputMethod.type(control('textbox', name), text),
    /** Waits until the text is visible, even if it is spread over several elements. */
    sees: (text: ControlName, place = page.locator('body')) =>
      eventually(async () => expect((await place.innerText()).replace(/\s+/g, ' ')).toMatch(text)),

    /** Selects an option in a sheet, which then closes. */
    async pick(name: string) {
      await press('radio', name, sheet);
      await sheet.waitFor({ state: 'detached' });
    },

    /** Checks the text of a confirmation, accepts it and waits until the tabs are visible again. */
    async confirm(name: ControlName, ...texts: string[]) {
      for (const text of texts) await this.sees(text, sheet);
      await press('button', name, sheet);
      await sheet.waitFor({ state: 'detached' });
      await page.getByRole('tablist').waitFor();
    },

    async turnTo(list: string) {
      await press('button', lists);
      await this.pick(list);
      await control('heading', list).waitFor();
    },

    /** Expands a portfolio row and presses one of its buttons. */
    async act(id: string, action: string) {
      const row = getPortfolioRow(page, id);
      await inputMethod.press(row.getByRole('button', { name: '@' }));
      await press('button', action, row);
    },

    /** Waits until the list starts with these rows. */
    findsOnTop: (...rows: RegExp[]) =>
      eventually(async () => {
        const texts = (await getPortfolioRows(page)).map(({ text }) => text);
        expect(texts.slice(0, rows.length)).toEqual(rows.map((row) => expect.stringMatching(row)));
      }),

    /** Waits until the list contains exactly these rows, in this order. */
    findsOnly: (...ids: string[]) =>
      eventually(async () => expect((await getPortfolioRows(page)).map(({ id }) => id)).toEqual(ids)),
  };
}

export type Trader = ReturnType<typeof createTrader>;
