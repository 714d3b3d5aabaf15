/*
 * Tests the hub over HTTP against one running sandbox that all tests share. Each test therefore
 * starts with `resetScene`, which selects the customer's situation and the time. `callHub` sends
 * the requests, while `sandbox.control` moves the clock past simulated delays and shows state that
 * the hub's responses don't contain.
 */
import { createFundingClient } from '../funding/createFundingClient';
import { startSandbox, type Sandbox } from '../index';
import { wednesdayNoon } from '../world/wednesdayNoon';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
});
afterAll(() => sandbox.close());

/**
 * Months count from zero, so this is 15 January 2025.
 */
const januaryWednesday = Date.UTC(2025, 0, 15, 12);
/**
 * `scene` is spread last, so a test can replace the default time with its own.
 */
const resetScene = (scene: Parameters<Sandbox['control']['reset']>[0] = {}) =>
  sandbox.control.reset({ at: januaryWednesday, ...scene });

interface HubRequestOptions {
  method?: string;
  env?: 'live' | 'demo';
  body?: object;
}

async function callHub<ResponseBody = Record<string, unknown>>(
  path: string,
  { method, env = 'live', body }: HubRequestOptions = {},
) {
  const response = await fetch(`${sandbox.url}/api/hub/v1/${path}`, {
    method: method ?? (body ? 'POST' : 'GET'),
    headers: {
      authorization: `Bearer ${sandbox.control.token().accessToken}`,
      env,
      ...(body && { 'content-type': 'application/json' }),
    },
    body: body && JSON.stringify(body),
  });
  // Reads the text first, because a 204 response has no body and parsing empty text as JSON would
  // throw.
  const text = await response.text();
  return { status: response.status, body: (text ? JSON.parse(text) : undefined) as ResponseBody };
}

const getAccountIds = async (env: 'live' | 'demo' = 'live') => {
  const { body } = await callHub<Record<string, { accountID: string }[]>>('accounts', { env });
  return Object.fromEntries(Object.entries(body).map(([kind, all]) => [kind, all.map(({ accountID }) => accountID)]));
};

test("groups the customer's accounts by type", async () => {
  resetScene({ scene: 'no-mt5' });
  expect(await getAccountIds()).toEqual({ marl: ['001-004-7000001-001'], mt5: [], crypto: [] });
  expect(await getAccountIds('demo')).toEqual({ marl: [], mt5: ['7100001'], crypto: [] });
});

// The rows follow a customer's progress: `idle-money` has a deposit but no filled order,
// `everyday` has both. The last row differs from the one above it only in the lock on shares,
// which must not affect the other states.
test.each([
  ['new-customer', 'Before You Begin', 'NOTFOUND', true],
  ['approved-customer', 'Ready For Funding', 'NOTFOUND', true],
  ['idle-money', 'Funded', 'APPROVED', true],
  ['everyday', 'Traded', 'APPROVED', true],
  ['no-shares', 'Traded', 'APPROVED', false],
] as const)(
  'returns the status of all applications by the customer in the scene "%s"',
  async (scene, torvekFunnel, cryptoFunnel, sharesTradingEnabled) => {
    resetScene({ scene });
    expect((await callHub('funnelStatus')).body).toMatchObject({
      torvekFunnel,
      cryptoFunnel,
      cfdFunnel: { sharesTradingEnabled, w8w9Status: null, dataUserType: null },
    });
  },
);

test('opens only one crypto account after an application has been approved', async () => {
  resetScene({ scene: 'no-crypto' });
  expect((await callHub('user/onboardCrypto', { body: {} })).status).toBe(204);
  expect((await callHub('user/crypto', { body: {} })).body).toEqual({ paxosAccountStatus: 'PENDING' });
  // Exactly the review time in `Funnel`; a shorter step would leave the application pending.
  await sandbox.control.clock({ forward: 45_000 });
  // Asks twice, because the second call must not open another account. The single id below
  // confirms it.
  for (let time = 0; time < 2; time++)
    expect((await callHub('user/crypto', { body: {} })).body).toEqual({ paxosAccountStatus: 'APPROVED' });
  expect((await getAccountIds()).crypto).toEqual(['7100017']);

  resetScene({ scene: 'new-customer' });
  expect((await callHub('user/onboardCrypto', { body: {} })).status).toBe(409);
  // The main application is still not approved, so getting 403 instead of 409 shows that the
  // permission is checked first.
  sandbox.control.hub({ canOnboardCrypto: false });
  expect((await callHub('user/onboardCrypto', { body: {} })).status).toBe(403);
});

test("unlocks share trading after the customer's tax form has been reviewed", async () => {
  resetScene({ scene: 'no-shares' });
  // Posts a form to the page itself, not to the hub. The effect is then read from the funnel,
  // which both share.
  const submitTaxForm = (value: string) =>
    fetch(`${sandbox.url}/api/pages/tax-certification?returnbutton=true`, {
      method: 'POST',
      body: new URLSearchParams({ answer: value }),
    });
  expect(await (await submitTaxForm('submit')).text()).toContain('Return to the app');
  // Submitting the form is not enough: shares stay locked until the review ends.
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

/**
 * A valid request for an account without a password. Other requests spread it and change single
 * fields, so that a refusal can be traced to the change.
 */
const savings = { alias: 'Savings', currency: 'GBP', marginRate: 1 / 30, isSpreadBetting: true, password: null };

test('lists a new MT5 account only after a delay', async () => {
  resetScene({ scene: 'no-mt5' });
  expect(await callHub('account', { body: savings })).toEqual({
    status: 201,
    body: { accountID: '001-004-7000001-002' },
  });
  // This account can be read at once, without moving the clock, unlike the MT5 accounts below.
  expect((await callHub('accounts/marl/001-004-7000001-002')).body).toMatchObject({
    alias: 'Savings',
    balance: '0.00',
    properties: [{ accountPropertyName: 'SPREAD_BETTING' }],
  });
  expect(
    (await callHub('account', { body: { ...savings, alias: 'By MT4', isMt4: true, password: 'Abcdef12' } })).status,
  ).toBe(201);
  // Looks through the funding back end, to check that the new account is known there too and has
  // the right type.
  const { accounts } = (await createFundingClient(sandbox)<{ accounts: object[] }>('v1/trading-accounts')).body;
  expect(accounts).toContainEqual(expect.objectContaining({ name: 'By MT4', account_type: ['MT4'] }));
  const openMt5Account = () => callHub('account/mt5', { body: { currency: 'EUR', password: 'Abcdef1!' } });
  expect((await openMt5Account()).body).toEqual({ mt5UserID: '7100017' });
  expect((await openMt5Account()).body).toEqual({ mt5UserID: '7100018' });
  // Both accounts have their numbers already, but stay out of the list until the clock has moved
  // on.
  expect((await getAccountIds()).mt5).toEqual([]);
  await sandbox.control.clock({ forward: 25_000 });
  expect((await getAccountIds()).mt5).toEqual(['7100017', '7100018']);
  // The recorded calls must not contain the password in plain text.
  expect(JSON.stringify(sandbox.control.calls('*/account/mt5'))).not.toContain('Abcdef1!');
});

const getFridayTime = (hour: number, minute = 0) => Date.UTC(2025, 0, 10, hour, minute);
// The weak passwords fail for different reasons: the one for MT4 has no capital letter, the one
// for MT5 no special character. In the last row the request itself is valid and only the time, a
// Friday at 21:00 UTC, prevents it.
test.each([
  ['with a name that is taken', januaryWednesday, 'account', { ...savings, alias: 'Live MARL' }],
  ['with an invalid character in its name', januaryWednesday, 'account', { ...savings, alias: 'a|b' }],
  ['with a name of 31 characters', januaryWednesday, 'account', { ...savings, alias: 'a'.repeat(31) }],
  ['with a password that is not needed', januaryWednesday, 'account', { ...savings, password: 'Abcdef1!' }],
  ['with a weak MT4 password', januaryWednesday, 'account', { ...savings, isMt4: true, password: 'abcdefg1' }],
  ['with a weak MT5 password', januaryWednesday, 'account/mt5', { currency: 'EUR', password: 'Abcdefg1' }],
  ['in a currency that is not offered', januaryWednesday, 'account/mt5', { currency: 'JPY', password: 'Abcdef1!' }],
  ['during maintenance', getFridayTime(21), 'account', savings],
])('does not open a trading account %s', async (_why, at, path, body) => {
  resetScene({ scene: 'no-mt5', at });
  expect((await callHub(path, { body })).status).toBe(400);
  // The scene starts with one account, and a refused request must not add another.
  expect((await getAccountIds()).marl).toHaveLength(1);
});

test('opens no more than three trading engine accounts for a customer', async () => {
  // One minute before the time at which the table above expects maintenance, so the refusal below
  // can't be due to the hour.
  resetScene({ scene: 'no-mt5', at: getFridayTime(20, 59) });
  const statuses = [];
  // The customer starts with one account, so two more reach the limit and the third request is
  // refused. Awaiting each call in turn keeps the statuses in order.
  for (const alias of ['b', 'c', 'd'])
    statuses.push((await callHub('account', { body: { ...savings, alias } })).status);
  expect(statuses).toEqual([201, 201, 400]);
});
