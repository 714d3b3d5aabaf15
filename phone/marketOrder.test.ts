import { booksOf } from '../e2e/support/portfolio';
import { otherDevice } from '../test/otherDevice';
import { systems } from './support/day';
import { phoneJourney } from './support/phoneJourney';

describe.each(systems)('on %s', (system) => {
  phoneJourney(system, 'a market order goes from the price to the portfolio', async ({ open, sandbox }) => {
    const { accountId } = await otherDevice(sandbox, 'Practice EUR');
    sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.08512, offer: 1.08527, conversion: 0.92 }] });
    const phone = await open(`account=${accountId}`);

    await phone.within('group', 'EUR/USD').press('button', /^BUY/);
    await phone.type('Volume', '0.02');
    await phone.press('button', /^BUY/);
    await phone.press('button', 'Confirm');

    await phone.tap('Portfolio');
    await phone.sees('0.02 Lots @ 1.08527');
    expect(booksOf(sandbox, accountId).trades.at(-1)).toMatchObject({ quantity: 0.02, price: 1.08527 });
  });
});
