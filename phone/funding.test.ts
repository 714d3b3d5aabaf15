import type { Sandbox } from '~sandbox';
import { getAccountBooks } from '../e2e/support/portfolio';
import { phoneJourney } from './support/phoneJourney';
import { phoneSystems } from './support/phoneSystems';

const [KC, KEL, KT] = [1, 4, 14];

const getBalance = (sandbox: Sandbox, accountId: string) => getAccountBooks(sandbox, accountId).summary.balance;
const formatMoney = (amount: number) => amount.toLocaleString('en', { minimumFractionDigits: 2 });

phoneJourney(
  'deposits money from a manually added bank account',
  'android',
  async ({ open, sandbox }) => {
    const { control } = sandbox;
    const phone = await open('screen=Deposit&account=Live+USD');
    const before = getBalance(sandbox, '7100002');
    await phone.press('button', 'Add Bank Account');
    await phone.press('button', /^Get verified manually/);
    await phone.type('ABA routing number', '000067894');
    await phone.waitForText('Harbour Trust');
    await phone.type('Account Number', '12345678');
    for (const type of ['Checking', 'Saving']) {
      await phone.press('combobox', 'Account type');
      await phone.press('option', type);
      await phone.waitForRemoval('option', type);
    }
    phone.engine.natives.files.picked = { name: 'statement.pdf', mimeType: 'application/pdf', size: 6 };
    await phone.press('button', 'Choose file');
    await phone.press('button', 'Add Bank Account');

    await phone.find('button', /^Select bank account: Harbour Trust \*{4}5678 USD/);
    await phone.press('button', 'CONTINUE');
    await phone.type('Deposit Amount', '300');
    await phone.press('button', 'CONTINUE');
    await phone.waitForText('Account type Savings');
    await phone.press('button', 'CONFIRM');
    await phone.find('button', 'DEPOSIT AGAIN');
    await phone.waitForText('ACH Authorized $ 300.00 USD');
    const [deposit] = control.transfers();
    expect(deposit).toMatchObject({ method: 'payflow_ach', status: 'in flight', amount: '300.00' });
    expect(getBalance(sandbox, '7100002')).toBe(before);

    control.moveTransfer({ reference: deposit!.reference, status: 'completed' });
    expect(getBalance(sandbox, '7100002')).toBeCloseTo(before + 300);
    await phone.press('button', 'DEPOSIT AGAIN');
    await phone.find('button', new RegExp(`^Select account: Live USD .*${formatMoney(before + 300)}`));
  },
  { division: KC },
);

phoneJourney(
  'shows how much money the user can withdraw to each of their cards',
  'ios',
  async ({ open, sandbox }) => {
    const phone = await open('screen=Withdrawal&account=Live+USD');
    await phone.press('button', 'Select method');
    await phone.press('radio', /^Credit & Debit Card/);
    await phone.press('button', 'CONTINUE');
    for (const [card, most] of [
      [/Visa/, '$400'],
      [/Mastercard/, '$1,500.50'],
    ] as const) {
      await phone.press('button', /^Select card/);
      await phone.press('radio', card);
      await phone.waitForText(`Available to withdraw: ${most}`);
    }
    await phone.type('Withdrawal Amount', '100');
    await phone.press('button', 'CONTINUE');
    await phone.press('button', 'CONFIRM');
    await phone.waitForText('Withdrawal Confirmed $ 97.50 USD');
    const [withdrawal] = sandbox.control.transfers();
    expect(withdrawal).toMatchObject({ method: 'spreedly', amount: '100.00', totalAmount: '97.50' });
    expect(getBalance(sandbox, '7100002')).toBe(9900);
    await phone.press('button', 'WITHDRAW AGAIN');
    await phone.find('button', /^Select account: Live USD .*\$9,900 USD/);
  },
  { division: KEL, scene: 'idle-money' },
);

phoneJourney(
  'on the smallest phone, announces an invalid IBAN to screen readers only once',
  'ios',
  async ({ open }) => {
    const phone = await open('screen=Withdrawal&account=Live+USD&size=320x568');
    await phone.press('button', 'Select method');
    await phone.press('radio', /^International Bank Transfer/);
    await phone.press('button', 'Add Bank Account');
    await phone.press('button', 'Select Country');
    await phone.press('textbox', 'Search country');
    for (const sign of 'germ') phone.engine.natives.pressKey(sign);
    await phone.waitForRemoval('button', 'France');
    await phone.press('button', 'Germany');
    await phone.type('IBAN', 'DE89 3704 0044');
    const reason = 'Only digits and letters are allowed.';
    await phone.waitForText(reason);
    expect(phone.getAnnouncements(reason)).toEqual([`IBAN: ${reason}`]);
  },
  { division: KEL, scene: 'idle-money' },
);

phoneJourney(
  'transfers the quoted amount between accounts in different currencies',
  'android',
  async ({ open, sandbox }) => {
    const { control } = sandbox;
    control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.0849, offer: 1.0851 }] });
    const phone = await open('screen=Transfer&account=Live+USD');
    await phone.press('button', 'Transfer to: Select account');
    await phone.press('radio', /^Live GBP/);
    await phone.press('button', /^Transfer to: Live GBP/);
    await phone.press('radio', /^Live EUR TORVEK/);
    await phone.type('Amount to transfer', '425');
    await phone.waitForText('€391.7000 EUR');
    await phone.press('button', 'CONFIRM');
    await phone.waitForText('Transfer Confirmed € 391.70 EUR');
    expect(control.transfers()[0]).toMatchObject({ amount: '425.00', totalAmount: '391.70', status: 'completed' });
    expect(['7100002', '7100004'].map((id) => getBalance(sandbox, id))).toEqual([9575, 10_391.7]);
  },
  { division: KEL, scene: 'idle-money' },
);

phoneJourney(
  "executes a Polish customer's transfer only after the correct SMS code has been entered",
  'ios',
  async ({ open, sandbox }) => {
    const { control } = sandbox;
    const phone = await open('screen=Transfer&account=PL/1001');
    await phone.press('button', 'Transfer to: Select account');
    await phone.press('radio', /^PL\/1002/);
    await phone.type('Amount', '200');
    await phone.press('button', 'SEND');
    const field = 'Code from the text message';
    await phone.find('textbox', field);
    const { code } = control.sms()[0]!;
    await phone.type(field, code === '000000' ? '111111' : '000000');
    await phone.press('button', 'CONFIRM AND CONTINUE');
    await phone.waitForText('This code is incorrect.');
    expect(control.transfers()[0]).not.toMatchObject({ amount: '200.00' });
    await phone.type(field, code);
    await phone.press('button', 'CONFIRM AND CONTINUE');
    await phone.waitForText('Transfer Confirmed zł 200.00 PLN');
    const [transfer] = control.transfers();
    expect(transfer).toMatchObject({ amount: '200.00', status: 'completed' });
    expect(getBalance(sandbox, transfer!.from.accountId!)).toBe(4800);
    await phone.press('button', 'TRANSFER AGAIN');
    await phone.find('button', /^Transfer from: PL\/1001 .*zł4,800 PLN/);
  },
  { division: KT },
);

phoneJourney(
  'shows an incoming deposit on a newly opened account',
  'android',
  async ({ open, sandbox }) => {
    const { control } = sandbox;
    const phone = await open('account=Live+MARL');
    await phone.press('button', /^Accounts/);
    await phone.press('button', 'Create account');
    for (const currency of ['EUR', 'USD']) {
      await phone.press('button', /^Currency/);
      await phone.press('radio', currency);
    }
    await phone.type('Password', 'Abcdef1!');
    await phone.type('Confirm password', 'Abcdef1!');
    await phone.press('button', 'Create');
    await phone.waitForText('Please wait, your TORVEK One account is being created.');
    await control.clock({ forward: 25_000 });
    await phone.press('button', 'Refresh to show the account');

    const id = '7100017';
    expect(getBalance(sandbox, id)).toBe(0);
    await phone.press('button', /^Accounts/);
    await phone.press('radio', new RegExp(`^TORVEK One USD.*${id}`));
    control.receive({ account: id, amount: 5000, method: 'wire' });
    await phone.waitForText('Balance $5,000.00');
    expect(control.transfers()[0]).toMatchObject({ amount: '5000.00', to: { accountId: id } });
  },
  { division: KEL, scene: 'no-mt5' },
);

describe.each(phoneSystems)('on %s', (system) => {
  phoneJourney(
    "a double tap on an error message's close button doesn't submit the transfer form behind it",
    system,
    async ({ open, sandbox }) => {
      const { control } = sandbox;
      const phone = await open('screen=Transfer&account=PL/1001');
      await phone.press('button', 'Transfer to: Select account');
      await phone.press('radio', /^PL\/1002/);
      await phone.type('Amount', '200');
      await phone.press('button', 'SEND');
      await phone.find('textbox', 'Code from the text message');
      const path = '*/accounts/transfer';
      const refusal = { errors: { error: 'The account may not send money now.' } };
      control.fault({ path, method: 'POST', kind: 'status', status: 422, body: refusal });
      await phone.type('Code from the text message', control.sms()[0]!.code);
      await phone.press('button', 'CONFIRM AND CONTINUE');
      await phone.waitForText('may not send money now');
      await phone.pressTwice('button', 'Close');
      await phone.press('button', 'CONFIRM AND CONTINUE');
      await phone.waitForText('Transfer Confirmed');
      expect(control.calls(path).filter(({ method }) => method === 'POST')).toHaveLength(2);
    },
    { division: KT },
  );
});
