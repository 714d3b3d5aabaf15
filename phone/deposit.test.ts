import { phoneSystems } from './support/phoneSystems';
import { phoneJourney } from './support/phoneJourney';

describe.each(phoneSystems)('on %s', (system) => {
  phoneJourney("moves the screen reader's focus to each new step of a deposit", system, async ({ open }) => {
    const phone = await open('screen=Deposit&account=Practice+USD');
    const { screenReaderFocusLog } = phone.engine.natives;
    await phone.press('button', 'CONTINUE');
    // The second tap must not press "CONTINUE", which is at the same position by then.
    await phone.pressTwice('button', 'BACK');
    await phone.press('button', /^Select method/);
    await phone.press('radio', /^Add virtual funds/);
    await phone.press('button', 'CONTINUE');
    await phone.tap('$500');
    await phone.press('button', 'CONTINUE');
    await phone.press('button', 'CONFIRM');
    await phone.waitForText('Deposit Confirmed');
    await phone.until('the outcome to receive focus', () => screenReaderFocusLog.includes('Deposit Confirmed'));
    expect([...screenReaderFocusLog]).toEqual([
      'Add virtual funds',
      'Add Funds',
      'Confirm Deposit',
      'Deposit Confirmed',
    ]);
  });
});
