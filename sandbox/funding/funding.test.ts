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
beforeEach(() => void sandbox.control.reset());

interface TradingAccountsResponse {
  accounts: { name: string; locked: boolean }[];
}

const createVirtualFundsRequest = (id: string, amount: unknown, currency = 'USD') => ({
  destination_account: { id },
  amount,
  currency,
});

const getBalance = (id: string) => (sandbox.control.books(id) as { summary: { balance: number } }).summary.balance;

test('credits virtual funds to a demo account immediately', async () => {
  const before = getBalance('7100001');
  const { status, body } = await callFunding('v1/game/deposit', {
    fund: 'demo',
    body: createVirtualFundsRequest('501', '500.5'),
  });
  expect(status).toBe(200);
  expect(getBalance('7100001')).toBeCloseTo(before + 500.5, 2);
  expect(sandbox.control.transfers()[0]).toMatchObject({ reference: body.id, amount: '500.50', status: 'completed' });
  const { accounts } = (await callFunding<TradingAccountsResponse>('v1/trading-accounts', { fund: 'demo' })).body;
  expect(accounts[0]).toMatchObject({ account_id: 501, display_name: '7100001', balance: (before + 500.5).toFixed(2) });
});

test.each<[string, 'live' | 'demo', ReturnType<typeof createVirtualFundsRequest>, number]>([
  ['an amount with too many decimals', 'demo', createVirtualFundsRequest('501', '12.345'), 2001],
  ['an amount of zero', 'demo', createVirtualFundsRequest('501', '0.00'), 2001],
  ['an amount that is not a string', 'demo', createVirtualFundsRequest('501', 12), 2001],
  ['a fraction of a yen', 'demo', createVirtualFundsRequest('507', '1.5', 'JPY'), 2001],
  ['another currency', 'demo', createVirtualFundsRequest('501', '12', 'EUR'), 2002],
  ['an account of the other fund', 'demo', createVirtualFundsRequest('502', '12'), 2003],
  ['a locked account', 'demo', createVirtualFundsRequest('516', '12', 'GBP'), 2006],
  ['virtual funds for a live account', 'live', createVirtualFundsRequest('502', '12'), 2007],
])('when virtual funds are deposited, rejects %s', async (_name, fund, body, code) => {
  const before = sandbox.control.transfers().length;
  expect(await callFunding('v1/game/deposit', { fund, body })).toMatchObject({ status: 422, body: { code } });
  expect(sandbox.control.transfers()).toHaveLength(before);
});

test('applies overridden funding settings until the sandbox is reset', async () => {
  const deposit = () => callFunding('v1/game/deposit', { fund: 'demo', body: createVirtualFundsRequest('501', '1') });
  sandbox.control.funding({
    user: { can_deposit: false },
    config: { bankAccounts: { isMfaEnabled: true } },
    accounts: { 502: { locked: true } },
  });
  expect((await callFunding('v1/division-config')).body).toMatchObject({
    bankAccounts: { isMfaEnabled: true },
    newDepositMethodsEndpoint: true,
  });
  const { accounts } = (await callFunding<TradingAccountsResponse>('v1/trading-accounts')).body;
  expect(accounts[0]).toMatchObject({ name: 'Live USD', locked: true });
  expect((await deposit()).body.code).toBe(2027);
  sandbox.control.reset();
  expect((await deposit()).status).toBe(200);
});

test("lets the back office load the customer's data without an access token", async () => {
  const response = await fetch(`${sandbox.url}/api/v1/user`);
  expect(await response.json()).toEqual((await callFunding('v1/user')).body);
});

test('masks card and account numbers in the log of received requests', async () => {
  await callFunding('v1/log/error', {
    body: {
      message: 'Paid with 5555555555554444 to DE89370400440532013000',
      data: {
        nonce: 'abc',
        identifier: '123456-12345678',
        identifier_type: 'account_number',
        bank: { identifier: 'TESTDEFF', identifier_type: 'swift' },
        card_images: [{ name: 'first.jpg', data: 'AAAA' }],
      },
    },
  });
  expect(sandbox.control.calls('*/log/error')[0]!.body).toEqual({
    message: 'Paid with …4444 to …3000',
    data: {
      nonce: '…',
      identifier: '…5678',
      identifier_type: 'account_number',
      bank: { identifier: 'TESTDEFF', identifier_type: 'swift' },
      card_images: [{ name: 'first.jpg', data: '4 characters' }],
    },
  });
});

const cardScan = {
  brand: 'Visa',
  cardholder_name: 'Alex Morgan',
  first_six_digits: '411111',
  last_four_digits: '1111',
  card_images: [{ name: 'first.jpg', data: 'AAAA' }],
};

test.each([
  ["the customer's name and an image", {}, { status: 'confirmed' }],
  ['no image', { card_images: [] }, { status: 'unconfirmed' }],
  ['another name', { cardholder_name: 'Robin Morgan' }, { status: 'disabled' }],
  ['only an image', { cardholder_name: '' }, { status: 'unconfirmed' }],
  ['neither a name nor an image', { cardholder_name: '', card_images: [] }, { code: 1302 }],
  ['missing digits', { last_four_digits: '11' }, { code: 1302 }],
])('returns the review result for a card scan with %s', async (_name, change, expected) => {
  expect((await callFunding('v1/card-profiles', { body: { ...cardScan, ...change } })).body).toMatchObject(expected);
  const { card_profiles } = (await callFunding<{ card_profiles: object[] }>('v1/card-profiles')).body;
  expect(card_profiles.slice(1)).toEqual(
    'status' in expected ? [expect.objectContaining({ first_six_digits: '411111', ...expected })] : [],
  );
});
