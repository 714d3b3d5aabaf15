/*
 * Tests the Polish funding API over HTTP against one sandbox shared by all tests, which is reset
 * to division 14 before each. Operations that need an SMS code are requested with PUT and
 * confirmed with the code read from the sandbox's control interface. Results are checked through
 * the account balances as a client would see them, and through the recorded transfers.
 */
import { startSandbox, type Sandbox } from '../../index';
import { createFundingClient } from '../createFundingClient';
import { wednesdayNoon } from '../../world/wednesdayNoon';

let sandbox: Sandbox;
let callFunding: ReturnType<typeof createFundingClient>;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
  callFunding = createFundingClient(sandbox);
});
afterAll(() => sandbox.close());
beforeEach(() => void sandbox.control.reset({ division: 14 }));

const callZelmo = (path: string, body?: object, method?: 'PUT') =>
  callFunding<Record<string, never> & { errors: Record<string, string> }>(`zelmo/${path}`, { body, method });
/**
 * Flattens the three platform lists into one object from account name to balance.
 */
const getBalances = async () => {
  type Lists = Record<'connect' | 'stocks' | 'direct', { account_name: string; balance: string }[]>;
  const { connect, stocks, direct } = (await callFunding<Lists>('zelmo/accounts')).body;
  return Object.fromEntries(
    [connect, stocks, direct].flatMap((list) => list.map(({ account_name, balance }) => [account_name, balance])),
  );
};
/**
 * Messages are listed newest first, so index 0 is the code of the latest request.
 */
const getNewestSmsCode = () => sandbox.control.sms()[0]!.code;

test('requires the latest SMS code to confirm a transfer', async () => {
  const request = { account_from: 'PL/1001', account_to: 'PL/1002', amount: '200' };
  await callZelmo('accounts/transfer', request, 'PUT');
  const first = getNewestSmsCode();
  await callZelmo('accounts/transfer', request, 'PUT');
  // The second request replaced the first operation, so the first code is refused, and the
  // balances below must be unchanged.
  expect((await callZelmo('accounts/transfer', { commit_sms: first })).body.errors).toHaveProperty('commit_sms');
  expect(await getBalances()).toMatchObject({ 'PL/1001': '5000.00', 'PL/1002': '250.00' });
  const code = getNewestSmsCode();
  expect((await callZelmo('accounts/transfer', { commit_sms: code })).status).toBe(200);
  expect(await getBalances()).toMatchObject({ 'PL/1001': '4800.00', 'PL/1002': '450.00' });
  // A successful confirmation uses up the code, so sending it again must not move another 200.
  expect((await callZelmo('accounts/transfer', { commit_sms: code })).status).toBe(422);
  // The recorded calls must not reveal the code.
  expect(JSON.stringify(sandbox.control.calls())).not.toContain(code);
});

const owner = { bank_account_owner_name: 'Alex Morgan', bic_swift_code: null };
// Each row breaks one rule: 250.01 exceeds the balance of 250, an amount of 5 only equals the fee,
// reason 5 needs a text that is not blank, and the two IBANs differ in their check digits, of
// which 41 is wrong.
test.each([
  ['transfer', { account_from: 'PL/1002', account_to: 'PL/1001', amount: '250.01' }, 'amount'],
  ['transfer', { account_from: 'PL/1002', account_to: 'PL/1003', amount: '1' }, 'error'],
  ['withdraw', { account: 'PL/1001', amount: '5', reason: 0 }, 'amount'],
  ['withdraw', { account: 'PL/1001', amount: '50', reason: 5, other_reason: ' ' }, 'error'],
  ['withdraw', { account: 'PL/1002', amount: '50', reason: 0 }, 'account'],
  ['bank-account', { account: 'PL/1002', bank_account: 'pl41999900001234567890123456', ...owner }, 'bank_account'],
  ['bank-account', { account: 'PL/1003', bank_account: 'pl40999900001234567890123456', ...owner }, 'bic_swift_code'],
])('for an invalid %s request with %j, reports an error in the field "%s"', async (kind, body, field) => {
  expect(Object.keys((await callZelmo(`accounts/${kind}`, body, 'PUT')).body.errors)).toEqual([field]);
  // Validation comes before the SMS, so a refused request must not send one.
  expect(sandbox.control.sms()).toEqual([]);
});

test('withdraws money to a previously saved bank account', async () => {
  const bank = {
    account: 'PL/1002',
    bank_account: 'pl40999900001234567890123456',
    ...owner,
    bic_swift_code: 'DEUT DE FF',
  };
  await callZelmo('accounts/bank-account', bank, 'PUT');
  await callZelmo('accounts/bank-account', { commit_sms: getNewestSmsCode() });
  await callZelmo('accounts/withdraw', { account: 'PL/1002', amount: '120', reason: 0, other_reason: '' }, 'PUT');
  expect((await callZelmo('accounts/withdraw', { commit_sms: getNewestSmsCode() })).body).toHaveProperty('reference');
  // The fee is taken out of the amount: 120 minus 5 leaves 115 for the customer, while the account
  // is debited the full 120, from 250 to 130.
  expect(sandbox.control.transfers()[0]).toMatchObject({ status: 'pending', totalAmount: '115.00' });
  expect(await getBalances()).toMatchObject({ 'PL/1002': '130.00' });
});

test("credits a deposit only once after the customer has paid on the payment provider's page", async () => {
  const request = { account: 'PL/1001', amount: '99.5', provider: 'blik', disclaimer: true };
  // This is just below the minimum of 50 for `blik`.
  expect((await callZelmo('accounts/deposit', { ...request, amount: '49.99' })).body.errors).toHaveProperty('amount');
  const { url } = (await callZelmo('accounts/deposit', request)).body;
  // Redirects are not followed, so that the Location header can be checked.
  const pay = () => fetch(url!, { method: 'POST', body: new URLSearchParams({ answer: 'pay' }), redirect: 'manual' });
  expect((await pay()).headers.get('location')).toBe('/portal/funding/deposit?status=success');
  // The first answer ended the transfer, so the page no longer accepts one, and the balance rises
  // by 99.50 once.
  expect((await pay()).status).toBe(404);
  expect(await getBalances()).toMatchObject({ 'PL/1001': '5099.50' });
});
