import { callFunding } from '../funding/callFunding';
import { startSandbox, type Sandbox } from '../index';
import { noon } from '../world/noon';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: noon });
});
afterAll(() => sandbox.close());

const wednesday = Date.UTC(2025, 0, 15, 12);
const begin = (scene: Parameters<Sandbox['control']['reset']>[0] = {}) =>
  sandbox.control.reset({ at: wednesday, ...scene });

interface Asked {
  method?: string;
  env?: 'live' | 'demo';
  body?: object;
}

async function call<Answer = Record<string, unknown>>(path: string, { method, env = 'live', body }: Asked = {}) {
  const reply = await fetch(`${sandbox.url}/api/hub/v1/${path}`, {
    method: method ?? (body ? 'POST' : 'GET'),
    headers: {
      authorization: `Bearer ${sandbox.control.token().accessToken}`,
      env,
      ...(body && { 'content-type': 'application/json' }),
    },
    body: body && JSON.stringify(body),
  });
  const text = await reply.text();
  return { status: reply.status, body: (text ? JSON.parse(text) : undefined) as Answer };
}

const idsOf = async (env: 'live' | 'demo' = 'live') => {
  const { body } = await call<Record<string, { accountID: string }[]>>('accounts', { env });
  return Object.fromEntries(Object.entries(body).map(([kind, all]) => [kind, all.map(({ accountID }) => accountID)]));
};

test('the accounts come from the books, by kind and fund', async () => {
  begin({ scene: 'no-mt5' });
  expect(await idsOf()).toEqual({ marl: ['001-004-7000001-001'], mt5: [], crypto: [] });
  expect(await idsOf('demo')).toEqual({ marl: [], mt5: ['7100001'], crypto: [] });
});

test.each([
  ['new-customer', 'Before You Begin', 'NOTFOUND', true],
  ['approved-customer', 'Ready For Funding', 'NOTFOUND', true],
  ['idle-money', 'Funded', 'APPROVED', true],
  ['everyday', 'Traded', 'APPROVED', true],
  ['no-shares', 'Traded', 'APPROVED', false],
] as const)('the applications of the scene %s', async (scene, torvekFunnel, cryptoFunnel, sharesTradingEnabled) => {
  begin({ scene });
  expect((await call('funnelStatus')).body).toMatchObject({
    torvekFunnel,
    cryptoFunnel,
    cfdFunnel: { sharesTradingEnabled, w8w9Status: null, dataUserType: null },
  });
});

test('an approved application for crypto trading opens one account', async () => {
  begin({ scene: 'no-crypto' });
  expect((await call('user/onboardCrypto', { body: {} })).status).toBe(204);
  expect((await call('user/crypto', { body: {} })).body).toEqual({ paxosAccountStatus: 'PENDING' });
  await sandbox.control.clock({ forward: 45_000 });
  for (let time = 0; time < 2; time++)
    expect((await call('user/crypto', { body: {} })).body).toEqual({ paxosAccountStatus: 'APPROVED' });
  expect((await idsOf()).crypto).toEqual(['7100017']);

  begin({ scene: 'new-customer' });
  expect((await call('user/onboardCrypto', { body: {} })).status).toBe(409);
  sandbox.control.hub({ canOnboardCrypto: false });
  expect((await call('user/onboardCrypto', { body: {} })).status).toBe(403);
});

test('the tax page unlocks the shares', async () => {
  begin({ scene: 'no-shares' });
  const answer = (value: string) =>
    fetch(`${sandbox.url}/api/pages/tax-certification?returnbutton=true`, {
      method: 'POST',
      body: new URLSearchParams({ answer: value }),
    });
  expect(await (await answer('submit')).text()).toContain('Return to the app');
  expect(sandbox.control.funnel().cfdFunnel).toMatchObject({
    w8w9Status: 'interviewinqueue',
    sharesTradingEnabled: false,
  });
  await sandbox.control.clock({ forward: 45_000 });
  expect(sandbox.control.funnel().cfdFunnel).toMatchObject({
    w8w9Status: 'interviewvalid',
    sharesTradingEnabled: true,
  });
});

const savings = { alias: 'Savings', currency: 'GBP', marginRate: 1 / 30, isSpreadBetting: true, password: null };

test('a new account of the engine is there at once, an MT5 account after a while', async () => {
  begin({ scene: 'no-mt5' });
  expect(await call('account', { body: savings })).toEqual({ status: 201, body: { accountID: '001-004-7000001-002' } });
  expect((await call('accounts/marl/001-004-7000001-002')).body).toMatchObject({
    alias: 'Savings',
    balance: '0.00',
    properties: [{ accountPropertyName: 'SPREAD_BETTING' }],
  });
  expect(
    (await call('account', { body: { ...savings, alias: 'By MT4', isMt4: true, password: 'Abcdef12' } })).status,
  ).toBe(201);
  const { accounts } = (await callFunding(sandbox)<{ accounts: object[] }>('v1/trading-accounts')).body;
  expect(accounts).toContainEqual(expect.objectContaining({ name: 'By MT4', account_type: ['MT4'] }));
  const mt5 = () => call('account/mt5', { body: { currency: 'EUR', password: 'Abcdef1!' } });
  expect((await mt5()).body).toEqual({ mt5UserID: '7100017' });
  expect((await mt5()).body).toEqual({ mt5UserID: '7100018' });
  expect((await idsOf()).mt5).toEqual([]);
  await sandbox.control.clock({ forward: 25_000 });
  expect((await idsOf()).mt5).toEqual(['7100017', '7100018']);
  expect(JSON.stringify(sandbox.control.calls('*/account/mt5'))).not.toContain('Abcdef1!');
});

const friday = (hour: number, minute = 0) => Date.UTC(2025, 0, 10, hour, minute);
test.each([
  ['a taken name', wednesday, 'account', { ...savings, alias: 'Live MARL' }],
  ['a sign that names may not have', wednesday, 'account', { ...savings, alias: 'a|b' }],
  ['a name of 31 letters', wednesday, 'account', { ...savings, alias: 'a'.repeat(31) }],
  ['a password for the engine', wednesday, 'account', { ...savings, password: 'Abcdef1!' }],
  ['a weak MT4 password', wednesday, 'account', { ...savings, isMt4: true, password: 'abcdefg1' }],
  ['a weak MT5 password', wednesday, 'account/mt5', { currency: 'EUR', password: 'Abcdefg1' }],
  ['a currency that is not on offer', wednesday, 'account/mt5', { currency: 'JPY', password: 'Abcdef1!' }],
  ['the maintenance', friday(21), 'account', savings],
])('%s keeps an account from being opened', async (_why, at, path, body) => {
  begin({ scene: 'no-mt5', at });
  expect((await call(path, { body })).status).toBe(400);
  expect((await idsOf()).marl).toHaveLength(1);
});

test('the engine has at most three accounts', async () => {
  begin({ scene: 'no-mt5', at: friday(20, 59) });
  const statuses = [];
  for (const alias of ['b', 'c', 'd']) statuses.push((await call('account', { body: { ...savings, alias } })).status);
  expect(statuses).toEqual([201, 201, 400]);
});
