import { startSandbox, type Sandbox } from '../index';
import { createFundingClient } from './createFundingClient';
import { wednesdayNoon } from '../world/wednesdayNoon';

let sandbox: Sandbox;
let callFunding: ReturnType<typeof createFundingClient>;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
  callFunding = createFundingClient(sandbox);
});
afterAll(() => sandbox.close());

const [kc, kap, kel] = [1, 3, 4];
const resetToIdleMoney = (division = kel) => sandbox.control.reset({ division, scene: 'idle-money' });
const getBalance = async (id: number) => {
  const { accounts } = (
    await callFunding<{ accounts: { account_id: number; balance: string }[] }>('v1/trading-accounts')
  ).body;
  return accounts.find(({ account_id }) => account_id === id)!.balance;
};
const createWithdrawalRequest = (amount: string, destination?: object, source = '502', currency = 'USD') => ({
  amount,
  currency,
  source_account: { id: source },
  destination_account: destination,
});

test('refunds a bank withdrawal if it is cancelled', async () => {
  resetToIdleMoney();
  expect((await callFunding('v1/fees', { body: { account_id: '5', transfer_method: 'bank' } })).body).toEqual({
    amount: '20.00',
    domestic_amount: '2.50',
  });
  const { body } = await callFunding<{ id: string }>('v2/bank/withdrawals', {
    body: createWithdrawalRequest('500', { id: '5' }),
  });
  expect(await getBalance(502)).toBe('9500.00');
  const [transfer] = sandbox.control.transfers();
  expect(transfer).toMatchObject({
    reference: body.id,
    totalAmount: '480.00',
    service_fee_amount: '20.00',
    status: 'pending',
    cancellable: true,
  });
  expect((await callFunding(`v1/account-transfers/cancel/${body.id}`, { body: {} })).body.status).toBe('canceled');
  expect(await getBalance(502)).toBe('10000.00');
  expect((await callFunding(`v1/account-transfers/cancel/${body.id}`, { body: {} })).body.code).toBe(2505);
});

test.each([
  ['with a fee above the amount', kel, 'v2/bank/withdrawals', createWithdrawalRequest('19.99', { id: '5' }), 2019],
  ['above the balance', kel, 'v2/bank/withdrawals', createWithdrawalRequest('10000.01', { id: '5' }), 2017],
  ['to a disabled bank account', kel, 'v2/bank/withdrawals', createWithdrawalRequest('100', { id: '3' }), 2450],
  [
    'to a bank account in another currency',
    kel,
    'v2/bank/withdrawals',
    createWithdrawalRequest('100', { id: '7' }),
    2450,
  ],
  [
    'to a PayPal account without an email address',
    kel,
    'v1/paypal/withdrawal',
    createWithdrawalRequest('100', { id: '3' }),
    2023,
  ],
  ['to an unknown card', kel, 'v1/spreedly/withdrawal', createWithdrawalRequest('100', { id: '99' }), 2023],
  ['with a method of other divisions', kel, 'v1/check/withdrawal', createWithdrawalRequest('100'), 2007],
  ['to a card that was never scanned', kc, 'v1/nuvei/withdrawal', createWithdrawalRequest('100', { id: '3' }), 1301],
  [
    'by FAST to a bank that does not support it',
    kap,
    'v1/fast/withdrawal',
    createWithdrawalRequest('100', { id: '5' }, '510', 'SGD'),
    2450,
  ],
])('rejects a withdrawal %s', async (_why, division, path, body, code) => {
  resetToIdleMoney(division);
  expect((await callFunding(path, { body })).body.code).toBe(code);
  expect(sandbox.control.transfers()[0]!.transaction_type).toBe('deposit');
});

test("rejects a card withdrawal above the card's refund allowance", async () => {
  resetToIdleMoney();
  const getCards = async () =>
    (
      await callFunding<{ accounts: { account_id: number; currency: string; allowance: string }[] }>(
        'v1/spreedly/cards',
      )
    ).body.accounts;
  const dollarCards = (await getCards()).filter(({ currency }) => currency === 'USD');
  expect(dollarCards.map(({ allowance }) => allowance)).toEqual(['400.00', '1500.50']);
  const id = String(dollarCards[1]!.account_id);
  const getRemainingAllowance = async () =>
    (await getCards()).find(({ account_id }) => String(account_id) === id)!.allowance;
  const { body } = await callFunding<{ id: string }>('v1/spreedly/withdrawal', {
    body: createWithdrawalRequest('100', { id }),
  });
  expect(await getRemainingAllowance()).toBe('1400.50');
  expect(
    (await callFunding('v1/spreedly/withdrawal', { body: createWithdrawalRequest('1400.51', { id }) })).body.code,
  ).toBe(2020);
  sandbox.control.moveTransfer({ reference: body.id, status: 'returned' });
  expect(await getRemainingAllowance()).toBe('1500.50');
});

test('saves a new PayPal address when it is used for a withdrawal', async () => {
  resetToIdleMoney();
  await callFunding('v1/paypal/withdrawal', {
    body: createWithdrawalRequest('10', { email: 'x@y.co', currency: 'USD' }),
  });
  const { accounts } = (await callFunding<{ accounts: { email: string }[] }>('v1/paypal/accounts')).body;
  expect(accounts.at(-1)).toMatchObject({ email: 'x@y.co', currency: 'USD' });
  await callFunding('v1/game/withdrawal', { fund: 'demo', body: createWithdrawalRequest('10000', undefined, '501') });
  expect(sandbox.control.transfers()[0]).toMatchObject({ status: 'completed', totalAmount: '10000.00' });
});
