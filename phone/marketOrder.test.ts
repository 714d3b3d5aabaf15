import { otherDevice } from '../test/otherDevice';
import { phoneJourney, systems } from './support/phoneJourney';

describe.each(systems)('on %s', (system) => {
  phoneJourney(system, 'a market order is placed by a finger', async ({ open, sandbox }) => {
    const { accountId } = await otherDevice(sandbox, 'Practice EUR');
    const phone = await open(`account=${accountId}`);
    await phone.within('group', 'EUR/USD').press('button', /^BUY/);
    await phone.type('Volume', '0.02');
    await phone.press('button', /^BUY/);
    await phone.press('button', 'Confirm');
    await phone.press('tab', 'Portfolio');
    await phone.sees('0.02 Lots');
  });
});
