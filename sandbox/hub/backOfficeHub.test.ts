/*
 * Tests the back office routes over HTTP against one sandbox shared by all the tests. The requests
 * identify a client by headers taken from the sandbox's own client list, and the tests check who
 * can read what, the delay of the legacy history and the missing statement limit. The clock set
 * forward in one test stays forward for those after it.
 */
import { startSandbox, type Sandbox } from '../index';

let sandbox: Sandbox;
beforeAll(async () => {
  // Months count from 0, so this is noon UTC on 15 January 2025, a day that the history range
  // below includes.
  sandbox = await startSandbox({ held: true, at: Date.UTC(2025, 0, 15, 12) });
});
afterAll(() => sandbox.close());

/**
 * Requests other than GET declare JSON, so they send the text null if there is no body. The result
 * is typed as never so that each test can assign it to the shape it expects.
 */
async function callBackOffice(path: string, headers: Record<string, string>, method = 'GET', body?: object) {
  const response = await fetch(`${sandbox.url}/api/v1/${path}`, {
    method,
    headers: { ...headers, ...(method !== 'GET' && { 'content-type': 'application/json' }) },
    body: method === 'GET' ? undefined : JSON.stringify(body ?? null),
  });
  return { status: response.status, body: (await response.json()) as never };
}

/**
 * The tests take the clients by position, so they depend on the order of this list.
 */
const getClientHeaders = () =>
  sandbox.control.clients().map(({ user_id, division_id, one_id }) => ({
    userid: String(user_id),
    divisionid: String(division_id),
    oneid: one_id,
  }));

test('gives the back office access only to the accounts of the client named in the request', async () => {
  const [alex, sam, kim] = getClientHeaders();
  // The first request lacks one header and the second has an ID from another client. Both must
  // fail, which shows that the three headers are checked together.
  const { oneid: _, ...incompleteHeaders } = alex!;
  expect((await callBackOffice('accounts', incompleteHeaders)).status).toBe(403);
  expect((await callBackOffice('accounts', { ...alex!, oneid: sam!.oneid })).status).toBe(403);
  const samsAccounts = (await callBackOffice('accounts', sam!)).body;
  expect(samsAccounts).toMatchObject({
    marl: [{ accountID: '001-004-7000002-001', alias: 'Sam MARL', userID: 7000002 }],
    mt5: [],
    legacy: [{ account_id: '310022' }],
  });
  // A client without accounts gets empty lists, not an error.
  expect((await callBackOffice('accounts', kim!)).body).toEqual({ marl: [], mt5: [], crypto: [], legacy: [] });

  const getHistoryPath = (id: string) =>
    `transactionHistory/1/${id}/2024-12-01T00:00:00.000Z/2025-01-15T23:59:59.000Z/0`;
  // The client is valid but doesn't own the account, so the answer is 404 instead of 403.
  expect((await callBackOffice(getHistoryPath('001-004-7000002-001'), alex!)).status).toBe(404);
  const { transfers } = (await callBackOffice(getHistoryPath('001-004-7000002-001'), sam!)).body as {
    transfers: { ticket: string }[];
  };
  expect(transfers.map(({ ticket }) => ticket)).toEqual(['2', '3', '4']);
});

test('provides the transaction history of a legacy account after three seconds', async () => {
  const [alex, sam] = getClientHeaders();
  expect((await callBackOffice('generate_legacy_transactionHistory/310022', alex!, 'PUT')).status).toBe(404);
  const { fileName } = (await callBackOffice('generate_legacy_transactionHistory/310022', sam!, 'PUT')).body as {
    fileName: string;
  };
  const path = `get_legacy_transactionHistory?fileName=${encodeURIComponent(fileName)}`;
  // The owner gets 404 too until the file is ready. Moving the sandbox's clock by 3000 ms replaces
  // a real wait.
  expect((await callBackOffice(path, sam!)).status).toBe(404);
  await sandbox.control.clock({ forward: 3000 });
  // Tested after the delay, so that the 404 can only come from the file belonging to another
  // client.
  expect((await callBackOffice(path, alex!)).status).toBe(404);
  const rows = (await callBackOffice(path, sam!)).body as { amount?: string; accountBalance: string }[];
  // Rows without an amount count as 0. The last running balance must equal the sum of all amounts,
  // which also means that the history starts from zero.
  const sum = rows.reduce((total, { amount = '0' }) => total + Number(amount), 0);
  expect(rows.at(-1)!.accountBalance).toBe(sum.toFixed(2));
});

test('does not limit how many account statements the back office can request', async () => {
  const [alex] = getClientHeaders();
  const body = { accountId: '7100002', accountType: 'mt5' };
  const statuses = [];
  // Each request is awaited before the next, so the statuses are in the order of the months.
  // Different months make these five separate statements.
  for (const month of [8, 9, 10, 11, 12])
    statuses.push((await callBackOffice(`statements/2024/m/${month}`, alex!, 'POST', body)).status);
  expect(statuses).toEqual([202, 202, 202, 202, 202]);
});
