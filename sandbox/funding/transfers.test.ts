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

const resetToIdleMoney = () => {
  sandbox.control.reset({ scene: 'idle-money' });
  sandbox.control.prices({
    hold: [
      { instrument: 'EURUSD', bid: 1.08512, offer: 1.08527 },
      { instrument: 'USDJPY', bid: 150, offer: 150 },
    ],
  });
};
const requestQuote = (from: number, to: number, amount: string, currency: string) =>
  callFunding<{ transfer_quote_id: string }>('v1/transfer-quotes', {
    body: { source_account_id: from, destination_account_id: to, amount_currency: currency, amount },
  });
const transfer = (from: string, to: string, amount: string, quote_id?: string, currency = 'USD') =>
  callFunding('v1/subaccount-transfer', {
    body: { source_account: { id: from }, destination_account: { id: to }, amount, currency, quote_id },
  });
const getBalances = async (...ids: number[]) => {
  const { accounts } = (
    await callFunding<{ accounts: { account_id: number; balance: string }[] }>('v1/trading-accounts')
  ).body;
  return ids.map((id) => accounts.find(({ account_id }) => account_id === id)!.balance);
};

test('transfers exactly the quoted amount between two accounts', async () => {
  resetToIdleMoney();
  const { body } = await requestQuote(502, 504, '425', 'USD');
  expect(body).toMatchObject({
    multiply_rate: '0.921493',
    divide_rate: '1.085195',
    source_amount: '425.00',
    destination_amount: '391.63',
  });
  const id = body.transfer_quote_id;
  expect((await transfer('502', '504', '426', id)).body.code).toBe(2501);
  expect((await transfer('502', '504', '425', id)).status).toBe(200);
  expect(await getBalances(502, 504)).toEqual(['9575.00', '10391.63']);
  expect((await transfer('502', '504', '425', id)).body.code).toBe(2502);
});

test('rejects a transfer between accounts if its quote has expired', async () => {
  resetToIdleMoney();
  const { body: expiredQuote } = await requestQuote(502, 504, '10', 'USD');
  await sandbox.control.clock({ forward: 15_000 });
  expect((await transfer('502', '504', '10', expiredQuote.transfer_quote_id)).body.code).toBe(2502);
  const { body: emptyQuote } = await requestQuote(508, 502, '1', 'JPY');
  expect(emptyQuote).toMatchObject({ destination_amount: '0.00' });
  expect((await transfer('508', '502', '1', emptyQuote.transfer_quote_id, 'JPY')).body.code).toBe(2503);
  expect((await requestQuote(502, 512, '10', 'USD')).body.code).toBe(2504);
  expect((await transfer('502', '502', '10')).body.code).toBe(2504);
});

test('completes a transfer from a crypto account after an hour', async () => {
  resetToIdleMoney();
  await transfer('514', '502', '200');
  expect(await getBalances(514, 502)).toEqual(['9800.00', '10000.00']);
  await sandbox.control.clock({ forward: 3_600_000 });
  expect(await getBalances(514, 502)).toEqual(['9800.00', '10200.00']);
});

const getHistory = async (path: string) => {
  const { body, status } = await callFunding<{ transfers: Record<string, string>[]; total_results: number }>(
    `v1/funding-history/${path}`,
  );
  return { status, code: body.code, total: body.total_results, rows: body.transfers };
};

test('filters, sorts and paginates the funding history', async () => {
  sandbox.control.reset({ scene: 'many-transfers' });
  const firstPage = await getHistory('1/desc/date/-1/all/all/all');
  expect([firstPage.total, firstPage.rows.length]).toEqual([25, 10]);
  expect((await getHistory('3/desc/date/-1/all/all/all')).rows).toHaveLength(5);
  expect((await getHistory('9/desc/date/-1/all/all/all')).rows).toEqual([]);

  const withdrawals = await getHistory('1/desc/amount/-1/withdrawal/all/all');
  expect(withdrawals.rows.map(({ amount }) => Number(amount))).toEqual([1000, 500, 250, 100]);
  const recent = await getHistory('1/asc/date/502/withdrawal,deposit/1w/pending,in%20flight');
  expect(recent.rows.map(({ status }) => status)).toEqual(['in flight', 'pending']);
  expect(
    new Set((await getHistory('1/desc/date/-1/all/1y/all')).rows.map(({ status }) => status)).size,
  ).toBeGreaterThan(4);

  expect((await getHistory('1/desc/date/-1/gift/all/all')).status).toBe(404);
  expect((await getHistory('1/desc/date/501/all/all/all')).code).toBe(2003);
});
