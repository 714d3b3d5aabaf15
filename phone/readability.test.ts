import { phoneSystems } from './support/phoneSystems';
import { phoneJourney } from './support/phoneJourney';

phoneJourney('collapses and expands the sections of the instrument information screen', 'android', async ({ open }) => {
  const phone = await open('screen=InstrumentInfo');
  for (const [title, text] of [
    ['Instrument information', 'Margin rate'],
    ['Financing Costs', 'Annualized Rate'],
  ] as const)
    for (const isOpen of [false, true]) {
      await phone.press('button', title);
      await (isOpen ? phone.waitForText(text) : phone.waitForTextRemoval(text));
    }
});

phoneJourney(
  'deposit dialogs can be scrolled to the end',
  'android',
  async ({ open }) => {
    const phone = await open('screen=Deposit&account=Live+USD');
    await phone.tap('Details & restrictions');
    await phone.scrollTo(/^For example: .* credited within 6 business days\.$/);
    await phone.press('button', 'Close');
    await phone.press('button', 'CONTINUE');
    await phone.press('button', 'What is Deposit Limit?');
    await phone.scrollTo('Update Personal Info');
  },
  { division: 1 },
);

describe.each(phoneSystems)('on %s', (system) => {
  phoneJourney(
    'announces an invalid order price to screen readers only once while the market price keeps changing',
    system,
    async ({ open, sandbox }) => {
      const trade = (bid: number, offer: number) =>
        sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid, offer, conversion: 0.92 }] });
      trade(1.08512, 1.08527);
      const phone = await open('account=Practice+EUR');
      await phone.within('group', 'EUR/USD').press('button', /^BUY/);
      await phone.press('radio', 'Limit');
      await phone.type('Volume', '0.02');
      await phone.type('Price', '1.09');
      for (const last of [1, 2, 3, 1]) {
        trade(1.0851 + last / 1e5, 1.0852 + last / 1e5);
        await phone.waitForText(`must be 1.0847${last} or lower`);
      }
      await phone.until('the announcement', () => phone.getAnnouncements('The price must be').length > 0);
      await phone.press('radio', 'Stop');
      await phone.type('Price', '1.08');
      await phone.waitForText('must be higher than 1.08571');
      await phone.until('the announcement', () => phone.getAnnouncements('The price must be higher').length > 0);
      expect(phone.getAnnouncements('The price must be').map((text) => text.replace(/[\d.]+\d/, '…'))).toEqual([
        'The price must be … or lower.',
        'The price must be higher than ….',
      ]);
    },
  );
});
