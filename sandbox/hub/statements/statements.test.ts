/*
 * Tests statements at two levels. Some tests send requests to a running sandbox and move its clock
 * to see statements being created, refused or failing. Others create their own `World` and call
 * the statement functions directly, which gives them exact control over prices and dates. The
 * first group shares one sandbox, so each of its tests resets the scene before it starts, and the
 * second group closes its worlds at the end.
 */
import { startSandbox, type Sandbox } from '../../index';
import { getBroker } from '../../broker/broker';
import { closeTrade, placeOrder } from '../../broker/tradingRequests';
import { World } from '../../world/world';
import { createStatementPdf } from './createStatementPdf';
import { readPdfLines } from './readPdfLines';
import { getPeriodBounds, getStatementTasks } from './statements';
import { buildStatement } from './buildStatement';
import { getTransactionInstrument } from './transactionLabels';
import { wednesdayNoon } from '../../world/wednesdayNoon';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
});
afterAll(() => sandbox.close());

const [liveUsdAccountId, engineAccountId] = ['7100002', '001-004-7000001-001'];
/**
 * Noon on 15 January 2025. December is complete at this time, while January and the day itself are
 * not.
 */
const january = Date.UTC(2025, 0, 15, 12);

/**
 * Sends a POST request if there is a body, and a GET request otherwise. It returns raw bytes,
 * because some answers are PDF files and others JSON.
 */
async function callService(service: 'statements' | 'hub', path: string, body?: object, accept?: string) {
  const response = await fetch(`${sandbox.url}/api/${service}/v1/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: {
      authorization: `Bearer ${sandbox.control.token().accessToken}`,
      ...(accept && { accept }),
      ...(body && { 'content-type': 'application/json' }),
    },
    body: body && JSON.stringify(body),
  });
  return { status: response.status, bytes: Buffer.from(await response.arrayBuffer()) };
}

const fetchJson = async <ResponseBody>(...parameters: Parameters<typeof callService>) => {
  const { bytes } = await callService(...parameters);
  return JSON.parse(bytes.toString()) as ResponseBody;
};

const requestStatement = (path: string, id = liveUsdAccountId, type = 'mt5') =>
  callService('statements', `statements/${path}`, { accountId: id, accountType: type });
/**
 * `more` is the value of the `filters` parameter; leaving it out sends an empty filter.
 */
const getSummary = (more = '') =>
  fetchJson<{ rows: { task_status: string; period_type: string }[]; total_results: number }>(
    'statements',
    `statements/summary?accountId=${liveUsdAccountId}&accountType=mt5&skip=0&take=10&filters=${more}`,
  );

test('creates a requested account statement after a delay', async () => {
  // Noon on 1 February, so January has just ended and can be requested.
  sandbox.control.reset({ at: Date.UTC(2025, 1, 1, 12) });
  expect((await requestStatement('2025/m/1')).status).toBe(202);
  // The same period can't be requested again while the first request is in progress.
  expect((await requestStatement('2025/m/1')).status).toBe(409);
  const statuses = [];
  // The steps add up, so the status is read after 0, 10 and 25 seconds of sandbox time.
  for (const forward of [0, 10_000, 15_000]) {
    await sandbox.control.clock({ forward });
    statuses.push((await getSummary()).rows[0]!.task_status);
  }
  expect(statuses).toEqual(['queued', 'in_progress', 'success']);
  // Once the statement exists, a repeated request gets a different status than it did during
  // creation.
  expect((await requestStatement('2025/m/1')).status).toBe(422);

  const { bytes } = await callService(
    'statements',
    `statements/2025/m/1?accountId=${liveUsdAccountId}&accountType=mt5`,
  );
  const lines = await readPdfLines(bytes);
  // Rows with a transaction are recognised by the time at their start, which excludes titles and
  // both balance lines. The amount is the second fragment from the end, before the balance.
  const amounts = lines.filter(([time]) => /^\d{4}-\d\d-\d\d \d\d:/.test(time!)).map((line) => Number(line.at(-2)));
  const getBalance = (name: string) => Number(lines.find((line) => line.includes(name))!.at(-1));
  // Without this, a statement with no recognised rows could pass the sum below, as long as its
  // balances were equal.
  expect(amounts.length).toBeGreaterThan(2);
  // Adding decimal fractions leaves small rounding errors, so the comparison allows for them.
  expect(getBalance('Opening balance') + amounts.reduce((sum, amount) => sum + amount, 0)).toBeCloseTo(
    getBalance('Closing balance'),
    2,
  );
});

test("starts each monthly statement with the previous month's closing balance", () => {
  const world = new World({ held: true, at: january });
  const { allBooks } = getBroker(world);
  for (const books of allBooks) {
    const parts = [10, 11, 12].map((detail) =>
      buildStatement(books, ...getPeriodBounds({ year: 2024, type: 'm', detail })),
    );
    // The fourth quarter covers the same three months, so it must start and end with the same
    // balances as they do.
    const quarter = buildStatement(books, ...getPeriodBounds({ year: 2024, type: 'q', detail: 4 }));
    expect(parts.map(({ opening }) => opening)).toEqual([
      quarter.opening,
      ...parts.slice(0, 2).map((part) => part.closing),
    ]);
    expect(parts[2]!.closing).toBe(quarter.closing);
    // The end is exclusive, so one more millisecond includes transactions made exactly at the
    // sandbox's start. A statement from the beginning of time must then close with the current
    // balance.
    expect(buildStatement(books, 0, january + 1).closing).toBe(books.balance);
  }
  world.close();
});

// These dates cover ends of months, the day after a short February, a leap day and ends of years,
// where counting back days could easily skip the previous month.
test.each(['2025-01-31', '2025-03-01', '2025-03-31', '2026-12-28', '2028-02-29', '2028-12-31'])(
  'if the sandbox starts on %s, every sample account with transactions has at least one in the previous month',
  (date) => {
    const world = new World({ held: true, at: Date.parse(`${date}T23:59Z`) });
    const [year, month] = date.split('-').map(Number) as [number, number];
    // `month` counts from one but `Date.UTC` from zero, so subtracting two gives the previous
    // month. For January 2025 this is month -1, which `Date.UTC` turns into December 2024.
    const lastMonth = [Date.UTC(year, month - 2), Date.UTC(year, month - 1)] as const;
    const usedBooks = getBroker(world).allBooks.filter(({ transactions }) => transactions.length > 0);
    const booksWithoutRows = usedBooks.filter((books) => buildStatement(books, ...lastMonth).rows.length === 0);
    // Comparing names instead of a count makes a failure show which accounts are affected.
    expect(booksWithoutRows.map(({ account }) => account.displayName)).toEqual([]);
    world.close();
  },
);

test('lists all transactions of a new account in its first statement', async () => {
  const world = new World({ held: true, at: Date.UTC(2024, 11, 2, 12) });
  const broker = getBroker(world);
  const account = broker.openAccount({ displayName: 'New', type: 'MARL', currency: 'USD', fund: 'LIVE' });
  const books = broker.getBooks(account.id);
  const order = { instrument: 'EURUSD', orderType: 'MARKET', direction: 'LONG', quantity: 0.5 } as const;
  books.changeBalance('DEPOSIT', 5000, 'Bank transfer');
  broker.changePrices({ hold: [{ instrument: 'EURUSD', bid: 1.08512, offer: 1.08527 }] });
  placeOrder(books, order);
  broker.changePrices({ hold: [{ instrument: 'EURUSD', bid: 1.08712, offer: 1.08727 }] });
  closeTrade(books, books.trades[0]!.id);
  // The note is too long for its column, so the PDF is expected to shorten it.
  books.changeBalance('WITHDRAWAL', -1500, 'Bank transfer to the former custodian');

  const [from, to] = getPeriodBounds({ year: 2024, type: 'm', detail: 12 });
  const lines = await readPdfLines(await createStatementPdf(books, { client: 'Client', title: 'Title', from, to }));
  const first = lines.findIndex((line) => line.includes('Opening balance'));
  // Rows with a transaction have six fragments, and the last five leave out the time. Balance
  // lines have just two, because empty cells aren't drawn. The gain is (1.08712 - 1.08527) ×
  // 50,000 = 92.50.
  expect(lines.slice(first, first + 6).map((line) => line.slice(-5))).toEqual([
    ['Opening balance', '0.00'],
    ['1', 'Deposit', 'Bank transfer', '5000.00', '5000.00'],
    ['2', 'Open trade', 'EUR/USD', '0.00', '5000.00'],
    ['3', 'Close trade', 'EUR/USD', '92.50', '5092.50'],
    ['4', 'Withdrawal', 'Bank transfer to the former c…', '-1500.00', '3592.50'],
    ['Closing balance', '3592.50'],
  ]);
  // The tickets in the PDF are the IDs of the journal entries, which count from one in this new
  // account.
  expect(books.journal!.entries.map(({ id }) => id)).toEqual(['1', '2', '3', '4']);
  world.close();
});

test('fills every month of a long account history with payments, trades and overnight financing', () => {
  const world = new World({ held: true, at: january, scene: 'long-history' });
  for (const name of ['Live USD', 'Live MARL']) {
    const books = getBroker(world).allBooks.find(({ account }) => account.displayName === name)!;
    // Runs from May 2023 to December 2024. Months above 11 carry over into the next year, so month
    // 12 of 2023 is January 2024.
    for (let month = 4; month < 24; month++) {
      const { rows } = buildStatement(books, Date.UTC(2023, month), Date.UTC(2023, month + 1));
      const types = rows.map(({ transaction }) => transaction.type);
      expect(types).toEqual(
        expect.arrayContaining(['DEPOSIT', 'MARKET_OPEN', 'FINANCING', 'MARKET_CLOSE', 'WITHDRAWAL']),
      );
      // Financing has to be traceable to an instrument, so that the statement can show a currency
      // pair instead of the reference.
      const { transaction } = rows.find((row) => row.transaction.type === 'FINANCING')!;
      expect(getTransactionInstrument(books, transaction)).toMatch(/^\w{3}\/\w{3}$/);
    }
  }
  const tasks = getStatementTasks(world);
  expect(tasks.all()).toHaveLength(22);
  // `toMatchObject` also compares the length of the array, so May 2023 must be the only failed
  // statement.
  expect(tasks.all().filter((task) => tasks.getStatus(task) === 'failure')).toMatchObject([{ year: 2023, detail: 5 }]);
  world.close();
});

test.each([
  ['a period that is not over', '2025/m/1', 400],
  ['a period before the account was opened', '2022', 400],
  ['a month that does not exist', '2024/m/13', 400],
])('rejects a request for an account statement that covers %s', async (_why, path, status) => {
  sandbox.control.reset({ at: january });
  expect((await requestStatement(path)).status).toBe(status);
});

test('creates no more than three account statements at the same time', async () => {
  sandbox.control.reset({ at: january });
  // Makes one of the following statements fail, which is checked after the clock has moved.
  sandbox.control.statements({ failNext: 1 });
  const statuses = [];
  for (const path of ['2024/m/12', '2024/m/11', '2024', '2024/q/3'])
    statuses.push((await requestStatement(path)).status);
  // The first three are still being created, so the fourth is refused although its period is
  // valid.
  expect(statuses).toEqual([202, 202, 202, 429]);
  await sandbox.control.clock({ forward: 25_000 });
  // Of the three accepted requests, only the one for 2024 covers a whole year.
  expect((await getSummary('a')).rows).toHaveLength(1);
  // Sorted, because the order of the rows doesn't matter here.
  expect((await getSummary()).rows.map(({ task_status }) => task_status).sort()).toEqual([
    'failure',
    'success',
    'success',
  ]);
  // A failed statement can be requested again. Had it succeeded, the answer would be 422, as in
  // the first test.
  expect((await requestStatement('2024/m/12')).status).toBe(202);
});

test('returns the trade confirmation for a past day immediately', async () => {
  sandbox.control.reset({ at: january });
  const getDailyConfirmation = (date: string) =>
    callService('statements', `daily-confirmation/marl/${engineAccountId}/${date}`);
  const { transactions } = sandbox.control.books(engineAccountId) as {
    transactions: { orderId?: string; creationTime: number }[];
  };
  // Takes the day from a transaction that belongs to an order, so that there is a trade to
  // confirm.
  const { creationTime } = transactions.find(({ orderId }) => orderId)!;
  expect((await getDailyConfirmation(new Date(creationTime).toISOString().slice(0, 10))).status).toBe(200);
  // The two dates are refused for different reasons: the first day has no confirmation, and the
  // second is the current day, which isn't over.
  expect((await getDailyConfirmation('2024-1-1')).status).toBe(404);
  expect((await getDailyConfirmation('2025-1-15')).status).toBe(400);
});

test('returns the transaction history with dates in the selected time zone', async () => {
  sandbox.control.reset({ at: january });
  // `zone` is a number that selects a time zone, not an offset in hours: 14 gives +01:00 below,
  // and 99 is rejected.
  const path = (page: number, zone: number, id = engineAccountId) =>
    `transactionHistory/${page}/${id}/2024-12-01T00:00:00.000Z/2025-01-15T23:59:59.000Z/${zone}`;
  const { transfers, numberOfPages } = await fetchJson<{ transfers: Record<string, string>[]; numberOfPages: number }>(
    'hub',
    path(1, 14),
  );
  expect(numberOfPages).toBe(1);
  expect(transfers[0]).toMatchObject({ ticket: '1', transaction: 'Deposit', amount: '10000.00', balance: '10000.00' });
  expect(transfers[0]!.date).toMatch(/ \+01:00$/);
  const journal = (sandbox.control.books(engineAccountId) as { journal: { id: string }[] }).journal;
  // The history uses journal entry IDs as tickets, like the PDF does, so each one must be found in
  // the account's journal.
  expect(transfers.every(({ ticket }) => journal.some(({ id }) => id === ticket))).toBe(true);
  // Pages count from one, so page 0 is invalid. An unknown account gives 404 instead, even though
  // the rest of the path is valid.
  expect((await callService('hub', path(0, 0))).status).toBe(400);
  expect((await callService('hub', path(1, 99))).status).toBe(400);
  expect((await callService('hub', path(1, 0, 'nobody'))).status).toBe(404);
});
