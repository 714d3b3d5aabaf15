import type { Locator, Page } from 'playwright-core';
import { eventually } from './eventually';
import type { InputMethod } from './inputMethods';
import { getPortfolioRow, getPortfolioRows } from './portfolio';

type ControlRole = Parameters<Page['getByRole']>[0];
type ControlName = string | RegExp;

/** What a customer does in the trading app, by what its controls are called. */
export function createTrader(page: Page, hands: InputMethod) {
  const control = (role: ControlRole, name: ControlName, place: Page | Locator = page) =>
    place.getByRole(role, { name, exact: true });
  const press = (role: ControlRole, name: ControlName, place?: Locator) => hands.press(control(role, name, place));
  const sheet = page.getByRole('dialog');
  const lists = /^(Open positions|Pending orders|Closed positions|Activity|Order history)$/;

  return {
    press,
    type: (name: string, text: string) => hands.type(control('textbox', name), text),
    /** Waits until the page reads so, whatever elements the words stand in. */
    sees: (text: ControlName, place = page.locator('body')) =>
      eventually(async () => expect((await place.innerText()).replace(/\s+/g, ' ')).toMatch(text)),

    /** Picks one of a sheet's options, upon which it closes. */
    async pick(name: string) {
      await press('radio', name, sheet);
      await sheet.waitFor({ state: 'detached' });
    },

    /** Accepts a confirmation that says all this, and waits until he is back among the tabs. */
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

    /** Unfolds a row of the portfolio and presses one of its buttons. */
    async act(id: string, action: string) {
      const row = getPortfolioRow(page, id);
      await hands.press(row.getByRole('button', { name: '@' }));
      await press('button', action, row);
    },

    /** Waits until the list begins with such rows. */
    findsOnTop: (...rows: RegExp[]) =>
      eventually(async () => {
        const texts = (await getPortfolioRows(page)).map(({ text }) => text);
        expect(texts.slice(0, rows.length)).toEqual(rows.map((row) => expect.stringMatching(row)));
      }),

    /** Waits until the list has these rows and no others. */
    findsOnly: (...ids: string[]) =>
      eventually(async () => expect((await getPortfolioRows(page)).map(({ id }) => id)).toEqual(ids)),
  };
}

export type Trader = ReturnType<typeof createTrader>;
