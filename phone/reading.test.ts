import { phoneJourney } from './support/phoneJourney';

phoneJourney('android', 'what folds closes and opens again', async ({ open }) => {
  const phone = await open('screen=InstrumentInfo');
  for (const [title, text] of [
    ['Instrument information', 'Margin rate'],
    ['Financing Costs', 'Annualized Rate'],
  ] as const)
    for (const isOpen of [false, true]) {
      await phone.press('button', title);
      await (isOpen ? phone.sees(text) : phone.seesNo(text));
    }
});

phoneJourney(
  'android',
  'the dialogs of a deposit can be read to their end',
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
