import { startSandbox, type Sandbox } from '../index';
import { getBroker } from '../broker/broker';
import { World } from '../world/world';
import { createFundingClient } from './createFundingClient';
import { getDepositAllowance } from './deposits';
import { getLedger } from './ledger';
import { createAccountParty } from './transferParties';
import { wednesdayNoon } from '../world/wednesdayNoon';

let sandbox: Sandbox;
let callFunding: ReturnType<typeof createFundingClient>;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
  callFunding = createFundingClient(sandbox);
});
afterAll(() => sandbox.close());

const [kc, kap, kel, vod, kgm] = [1, 3, 4, 6, 13];
const liveUsdAccountId = '7100002';
const day = 86_400_000;

const getDepositMethodIds = async (division: number, currency: string) => {
  sandbox.control.reset({ division });
  const { body } = await callFunding<Record<string, Record<string, object>>>('v1/deposit-methods');
  return Object.keys(body).filter((method) => body[method]![currency]);
};

test.each([
  [kc, 'USD', ['payflow_ach', 'braintree', 'nuvei', 'wire']],
  [kc, 'EUR', ['nuvei', 'wire']],
  [vod, 'GBP', ['wire']],
  [kap, 'SGD', ['dbs_paynow', 'dbs_fast', 'dbs_bill_payment', 'check', 'paypal', 'wire']],
  [kel, 'JPY', ['wire']],
  [kgm, 'JPY', []],
])('for division %d and the currency %s, returns the deposit methods %j', async (division, currency, methods) => {
  expect(await getDepositMethodIds(division, currency)).toEqual(methods);
});

test('returns the deposit methods only if the URL contains the correct details of the signed-in user', async () => {
  sandbox.control.reset({ division: kel });
  const { one_id: id } = (await callFunding('v1/user')).body;
  const callWithUserPath = (rest: string) => callFunding(`v2/deposit-methods/${String(id)}/${rest}`);
  expect((await callWithUserPath('amorgan/kel/GB/false/individual')).body).toEqual(
    (await callFunding('v1/deposit-methods')).body,
  );
  expect((await callWithUserPath('amorgan/kel/DE/false/individual')).status).toBe(404);
  expect((await callFunding('v1/deposit-methods', { fund: 'demo' })).body).toEqual({
    credit_adjustment: expect.objectContaining({ USD: {}, JPY: {} }),
  });
});

const getAllowance = async () => (await callFunding('v1/deposit-limits')).body.allowance;

test("deducts the dollar value of deposits from the customer's deposit allowance", async () => {
  sandbox.control.reset({ division: kel });
  const receive = (amount: number) => sandbox.control.receive({ account: liveUsdAccountId, amount, method: 'wire' });
  expect((await callFunding('v1/deposit-limits')).body).toEqual({
    amount: '100000.00',
    allowance: '100000.00',
    currency: 'usd',
  });
  receive(1000);
  expect(await getAllowance()).toBe('99000.00');
  sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.1, offer: 1.1 }] });
  sandbox.control.receive({ account: '7100004', amount: 100, method: 'wire' });
  expect(await getAllowance()).toBe('98890.00');
  sandbox.control.funding({ limit: { amount: 2500, allowance: 250 } });
  expect(await getAllowance()).toBe('250.00');
  receive(100);
  expect(await getAllowance()).toBe('150.00');
  sandbox.control.funding({ user: { can_deposit: false } });
  expect((await callFunding('v1/deposit-limits')).body.code).toBe(2027);
});

test("restores the customer's deposit allowance after withdrawals, up to the deposit limit", () => {
  const world = new World({ held: true, at: wednesdayNoon });
  const customerParty = createAccountParty(getBroker(world).getBooks(liveUsdAccountId).account);
  const bank = { discriminator: 'bank', name: 'Harbour Trust' };
  const pay = (type: 'deposit' | 'withdrawal', amount: number) =>
    getLedger(world).startTransfer({
      type,
      method: 'wire',
      ...(type === 'deposit' ? { from: bank, to: customerParty } : { from: customerParty, to: bank }),
      amount,
      currency: 'USD',
      status: 'pending',
    }).reference;
  const withdrawal = pay('withdrawal', 500);
  expect(getDepositAllowance(world)).toBe(100_000);
  const deposit = pay('deposit', 3000);
  pay('withdrawal', 1000);
  expect(getDepositAllowance(world)).toBe(98_000);
  getLedger(world).endTransfer(deposit, 'declined');
  getLedger(world).endTransfer(withdrawal, 'completed');
  expect(getDepositAllowance(world)).toBe(100_000);
  world.close();
});

describe('ACH deposits', () => {
  const deposit = (amount: string, source: number, advance = true) =>
    callFunding<{ id: string; ach_advance_credit_remaining: string }>('v1/payflow-ach/deposit', {
      body: {
        amount,
        currency: 'USD',
        destination_account: { id: '502' },
        source_account: { id: String(source) },
        ach_advance: advance,
      },
    });
  const getBalance = () =>
    (sandbox.control.books(liveUsdAccountId) as { summary: { balance: number } }).summary.balance;
  const getRemainingCredit = async () =>
    (await callFunding('v1/payflow-ach/remaining-credit')).body.ach_advance_credit_remaining;

  beforeEach(() => void sandbox.control.reset({ division: kc, scene: 'everyday' }));

  test('credits half of an ACH deposit in advance, up to the remaining advance credit', async () => {
    const start = getBalance();
    const getBalanceIncrease = () => Math.round((getBalance() - start) * 100) / 100;
    const first = (await deposit('1200', 8)).body;
    expect([getBalanceIncrease(), first.ach_advance_credit_remaining]).toEqual([600, '400.00']);
    expect((await deposit('1000', 8)).body.ach_advance_credit_remaining).toBe('0.00');
    expect(getBalanceIncrease()).toBe(1000);
    await deposit('500', 8);
    expect(getBalanceIncrease()).toBe(1000);
    const { accounts } = (await callFunding<{ accounts: object[] }>('v1/trading-accounts')).body;
    expect(accounts[0]).toMatchObject({ ach_advances_pending: '1000.00' });

    sandbox.control.moveTransfer({ reference: first.id, status: 'completed' });
    expect([getBalanceIncrease(), await getRemainingCredit()]).toEqual([1600, '600.00']);
    await sandbox.control.clock({ at: (await sandbox.control.clock()).at + 5 * day });
    expect(sandbox.control.transfers().slice(0, 3)).toMatchObject(Array(3).fill({ status: 'completed' }));
    expect(await getRemainingCredit()).toBe('1000.00');
  });

  test.each([
    ['from a bank account that was confirmed by its statement', 5, true],
    ['if the customer does not want an advance', 8, false],
  ])('gives no advance credit for an ACH deposit %s', async (_name, source, advance) => {
    const before = getBalance();
    expect((await deposit('1200', source, advance)).body.ach_advance_credit_remaining).toBe('1000.00');
    expect(getBalance()).toBe(before);
  });

  test.each([
    ['from an unknown account', '100', 99, 2450],
    ['from a disabled account', '100', 3, 2450],
    ['from an account in another currency', '100', 7, 2450],
    ['from an account without a statement', '100', 9, 2450],
    ['above the maximum of the method', '50000.01', 5, 2011],
  ])('rejects an ACH deposit %s', async (_name, amount, source, code) => {
    const before = sandbox.control.transfers().length;
    expect(await deposit(amount, source)).toMatchObject({ status: 422, body: { code } });
    expect(sandbox.control.transfers()).toHaveLength(before);
  });

  test("rejects an ACH deposit above the customer's deposit limit", async () => {
    sandbox.control.funding({ limit: { allowance: 250 } });
    expect((await deposit('250.01', 5)).body.code).toBe(2009);
    expect((await deposit('250', 5)).status).toBe(200);
  });

  test('rejects advance credit until an expired bank login has been renewed', async () => {
    sandbox.control.funding({ expiredLogins: [8] });
    expect((await deposit('100', 8)).body).toMatchObject({
      code: 2451,
      message_params: { error_code: 'ITEM_LOGIN_REQUIRED', item_id: 'item-8' },
    });
    expect((await deposit('100', 8, false)).status).toBe(200);
    const { link_token: token } = (
      await callFunding<{ link_token: string }>('v2/plaid/link_token', { body: { item_id: 'item-8' } })
    ).body;
    await fetch(`${sandbox.url}/api/bank-link`, {
      method: 'POST',
      body: new URLSearchParams({ token, choice: 'again' }),
    });
    expect((await deposit('100', 8)).body.ach_advance_credit_remaining).toBe('950.00');
  });
});

test('returns a PayNow QR code with the payee and the trading account', async () => {
  sandbox.control.reset({ division: kap });
  expect((await callFunding('v1/dbs/paynow/qrcode/7100010')).body).toEqual({ code: 'PAYNOW|200077700K|7100010' });
  expect((await callFunding('v1/dbs/paynow/qrcode/7100002')).body.code).toBe(2007);
  expect((await callFunding('v1/dbs/paynow/qrcode/7100009')).body.code).toBe(2003);
});
