/*
 * Simulates the creation of account statements, from the request to the PDF download. A request
 * only stores a task with its time; no timer or job runs. Each later read derives the task's
 * status from the world's clock, so moving the clock is enough to finish a statement. The PDF is
 * built from the account's books when it is downloaded, and is not stored. Summary, existence
 * check and download share the tasks of one world and find them by account and period, while
 * confirmations for a single day bypass the tasks.
 */
import type { FastifyReply } from 'fastify';
import type { AccountBooks } from '../../broker/accountBooks';
import { getBroker } from '../../broker/broker';
import { defineSceneState, type BackEnd, type RouteContext, type World } from '../../world/world';
import { type GetClient, getCustomerClient } from '../hubClients';
import { HubApiError } from '../hubApiError';
import { createStatementPdf } from './createStatementPdf';
import { buildStatement } from './buildStatement';

const DAY_MS = 86_400_000;
/** Time from the request until the creation of a statement starts, and until the statement is ready. */
const [startsAfterMs, readyAfterMs] = [10_000, 25_000];

/**
 * These letters are used as they are in URLs, in the summary's filters and in responses, so they
 * can't be renamed freely.
 */
type PeriodType = 'm' | 'q' | 'a';

interface StatementPeriod {
  year: number;
  type: PeriodType;
  /** Month or quarter, starting with 1, or 0 for a full year. */
  detail: number;
}

/**
 * Holds no status, because getStatus derives it from `requestedAt`. Whether the task will fail is
 * already decided when it is added.
 */
interface StatementTask extends StatementPeriod {
  books: AccountBooks;
  requestedAt: number;
  fails: boolean;
}

/**
 * Keeps at most one task for each account and period, because the map's key consists of exactly
 * these.
 */
class StatementTasks {
  private readonly tasks = new Map<string, StatementTask>();
  /**
   * Number of coming requests that will end in failure. With 2, the next two calls of add without
   * `fails` create failing tasks, and the third one succeeds again.
   */
  failNext = 0;

  constructor(private readonly world: World) {}

  all() {
    return [...this.tasks.values()];
  }

  find(books: AccountBooks, period: StatementPeriod) {
    return this.tasks.get(getStatementTaskKey(books, period));
  }

  /** Requests a statement. `requestedAt` can be in the past. */
  add(books: AccountBooks, period: StatementPeriod, requestedAt = this.world.clock.now(), fails = false) {
    const shouldFail = fails || this.failNext > 0;
    // A task that fails anyway doesn't use up one of the planned failures.
    if (!fails && this.failNext > 0) this.failNext--;
    // Replaces an earlier task for the same period, which is how a failed statement gets a second
    // attempt with a new request time.
    this.tasks.set(getStatementTaskKey(books, period), { ...period, books, requestedAt, fails: shouldFail });
  }

  /**
   * Both limits belong to the later status: a task is queued at 9,999 ms, in progress from 10,000
   * ms, and finished from 25,000 ms.
   */
  getStatus({ requestedAt, fails }: StatementTask) {
    const since = this.world.clock.now() - requestedAt;
    if (since < startsAfterMs) return 'queued';
    if (since < readyAfterMs) return 'in_progress';
    return fails ? 'failure' : 'success';
  }

  buildResponse(task: StatementTask) {
    const status = this.getStatus(task);
    // The time at which the current status was reached, not the time of the call. A task requested
    // at 12:00:00 and read at 12:00:12 is in progress, and was updated at 12:00:10.
    const changedAfter = { queued: 0, in_progress: startsAfterMs, success: readyAfterMs, failure: readyAfterMs }[
      status
    ];
    return {
      account_id: task.books.account.id,
      account_type: getAccountType(task.books),
      calendar_year: task.year,
      period_type: task.type,
      period_detail: task.detail,
      task_status: status,
      updated_at: new Date(task.requestedAt + changedAfter).toISOString(),
    };
  }
}

/**
 * Type and detail both have to be in the key, as month 2 and quarter 2 of a year would otherwise
 * share a task.
 */
const getStatementTaskKey = ({ account }: AccountBooks, { year, type, detail }: StatementPeriod) =>
  [account.id, year, type, detail].join(' ');
const getAccountType = ({ account }: AccountBooks) => (account.type === 'MARL' ? 'marl' : 'mt5');

export const getStatementTasks = defineSceneState((world) => {
  const tasks = new StatementTasks(world);
  if (world.scene.rules.longHistory) addPastStatementTasks(world, tasks);
  return tasks;
});

/**
 * Length of each period type in months. It also serves as the factor that turns a month or quarter
 * number into its first month.
 */
const months = { m: 1, q: 3, a: 12 };

/** Returns the start of the period and the start of the next one. */
export function getPeriodBounds({ year, type, detail }: StatementPeriod): [from: number, to: number] {
  // Months count from 0 here. Quarter 2 gives (2 - 1) * 3 = 3, which is April, and ends before
  // month 3 + 3 = 6, which is July.
  const first = type === 'a' ? 0 : (detail - 1) * months[type];
  // The end is exclusive. For December, it is month 12, which Date.UTC carries over to January of
  // the next year.
  return [Date.UTC(year, first), Date.UTC(year, first + months[type])];
}

/** Simulates past requests for "Live MARL" statements, one for each month and year. The first one failed. */
function addPastStatementTasks(world: World, tasks: StatementTasks) {
  // The scene has to contain an account with this name, otherwise the next line throws.
  const books = getBroker(world).allBooks.find(({ account }) => account.displayName === 'Live MARL')!;
  const opened = new Date(books.account.openedAt);
  // The month isn't reset in January, but counts on from the opening year. For an account opened
  // in 2023, month 14 is 2023 + 1 = 2024 and 14 % 12 + 1 = 3, so March 2024. The loop ends with
  // the return below.
  for (let month = opened.getUTCMonth(); ; month++) {
    const year = opened.getUTCFullYear() + Math.floor(month / 12);
    const detail = (month % 12) + 1;
    const [, end] = getPeriodBounds({ year, type: 'm', detail });
    // Leaves out periods that ended less than a day ago. The requests below are dated 6 and 8
    // hours after the end, so they are in the past and their tasks are finished.
    if (end > world.clock.now() - DAY_MS) return;
    tasks.add(books, { year, type: 'm', detail }, end + DAY_MS / 4, month === opened.getUTCMonth());
    // December ends together with its year, so `end` is also right for the annual statement.
    if (detail === 12) tasks.add(books, { year, type: 'a', detail: 0 }, end + DAY_MS / 3);
  }
}

const monthNames = ['January', 'February', 'March', 'April', 'May', 'June', 'July', 'August', 'September'];
const getMonthName = (month: number) => [...monthNames, 'October', 'November', 'December'][month - 1];

function getStatementTitle({ year, type, detail }: StatementPeriod) {
  const period = {
    m: () => `${getMonthName(detail)} ${year}`,
    q: () => `Quarter ${detail} of ${year}`,
    a: () => String(year),
  };
  return `Statement for ${period[type]()}`;
}

/**
 * A URL has one of three forms: 2024 for a year, 2024/q/2 for a quarter or month, and 2024/5/17
 * for a day. The last one is not a valid period for parsePeriod.
 */
interface StatementPeriodParams {
  year: string;
  second?: string;
  third?: string;
}

/** Parses the period in a URL. Returns undefined if it is invalid. */
function parsePeriod({ year, second, third }: StatementPeriodParams): StatementPeriod | undefined {
  const [wholeYear, detail] = [Number(year), Number(third ?? 0)];
  // Checks the text, because Number would also accept an empty string or 1e3.
  if (!/^\d{4}$/.test(year)) return undefined;
  if (second === undefined) return { year: wholeYear, type: 'a', detail: 0 };
  // There is no entry for "a", so a full year can only be given with the short path.
  const maxDetail = { m: 12, q: 4 }[second];
  // A missing number has become 0 above and fails the lower limit; text that is not a number has
  // become NaN and fails the integer check.
  if (maxDetail === undefined || !Number.isInteger(detail) || detail < 1 || detail > maxDetail) return undefined;
  return { year: wholeYear, type: second as PeriodType, detail };
}

const sendPdf = (reply: FastifyReply, file: Uint8Array) => reply.type('application/pdf').send(Buffer.from(file));

/**
 * What a caller decides for the routes: whose accounts a request can reach, and how many
 * statements can be created at once.
 */
interface StatementRoutesOptions {
  getClient: GetClient;
  /** Maximum number of statements in progress per client. Further requests are rejected. */
  maxConcurrent: number;
}

/** Statements for a month, quarter or year are created with a delay. Daily statements are available immediately. */
export function registerStatementRoutes(
  { app, world }: RouteContext,
  { getClient, maxConcurrent }: StatementRoutesOptions,
) {
  const tasks = () => getStatementTasks(world);

  // Searches the client's own accounts only, so another client's account gives the same 404 as an
  // unknown one. The type is compared only if the request contains one.
  function getBooks(request: Parameters<GetClient>[0], id: unknown, type?: unknown) {
    const books = getClient(request)
      .books()
      .find(({ account }) => account.id === id);
    if (!books || (type !== undefined && getAccountType(books) !== type))
      throw new HubApiError(404, 'The customer has no such account.');
    return books;
  }

  function getPeriod(params: StatementPeriodParams) {
    const period = parsePeriod(params);
    if (!period) throw new HubApiError(400, 'The period is invalid.');
    return period;
  }

  // Needs no earlier request, but refuses days that are not over or have no trades. The month
  // counts from 1.
  async function sendDailyConfirmation(
    reply: FastifyReply,
    client: string,
    books: AccountBooks,
    [year, month, day]: number[],
  ) {
    const from = Date.UTC(year!, month! - 1, day);
    // The negated comparison also rejects NaN, which Date.UTC returns for numbers out of its
    // range. A plain "later than now" check would let it through.
    if (!(from + DAY_MS <= world.clock.now())) throw new HubApiError(400, 'The day is not over yet.');
    const { rows } = buildStatement(books, from, from + DAY_MS);
    // Only transactions with an order count as trades. A day with nothing but other transactions
    // gives a 404.
    if (!rows.some(({ transaction }) => 'orderId' in transaction))
      throw new HubApiError(404, 'There were no trades on that day.');
    const title = `Trades of ${day} ${getMonthName(month!)} ${year}`;
    return sendPdf(reply, await createStatementPdf(books, { client, title, from, to: from + DAY_MS }));
  }

  interface Query {
    accountId?: string;
    accountType?: string;
    skip?: string;
    take?: string;
    filters?: string;
  }

  app.get<{ Querystring: Query }>('/v1/statements/summary', async (request) => {
    const { query } = request;
    const books = getBooks(request, query.accountId, query.accountType);
    // Splitting an empty string gives one empty entry. Without the filter, it would count as a
    // type that matches no task.
    const types = (query.filters ?? '').split(',').filter(Boolean);
    // Sorted by the last status change, latest first, so a task can move up as the clock advances.
    const rows = tasks()
      .all()
      .filter((task) => task.books === books && (types.length === 0 || types.includes(task.type)))
      .map((task) => tasks().buildResponse(task))
      .sort((a, b) => Date.parse(b.updated_at) - Date.parse(a.updated_at));
    const skip = Number(query.skip ?? 0);
    // The total counts the rows of all pages, so that the app can tell whether there are more.
    return { rows: rows.slice(skip, skip + Number(query.take ?? 10)), total_results: rows.length };
  });

  const paths = ['/:year', '/:year/:second/:third'];
  for (const path of paths) {
    app.post<{ Params: StatementPeriodParams; Body: { accountId?: string; accountType?: string } | undefined }>(
      `/v1/statements${path}`,
      async (request, reply) => {
        const { params, body } = request;
        const books = getBooks(request, body?.accountId, body?.accountType);
        const period = getPeriod(params);
        const [, end] = getPeriodBounds(period);
        // A period in which the account was opened is allowed. For an account opened on 15 March,
        // February is rejected and March is accepted once it is over.
        if (end > world.clock.now() || end <= books.account.openedAt)
          throw new HubApiError(400, 'The period is not over yet, or ended before the account was opened.');
        const existingTask = tasks().find(books, period);
        const status = existingTask && tasks().getStatus(existingTask);
        // A failed task passes this check and the next one, so the statement can be requested
        // again.
        if (status === 'success') throw new HubApiError(422, 'The statement has already been created.');
        const isBeingCreated = (task: StatementTask) => ['queued', 'in_progress'].includes(tasks().getStatus(task));
        if (existingTask && isBeingCreated(existingTask))
          throw new HubApiError(409, 'The statement is already being created.');
        const clientBooks = getClient(request).books();
        // Counts the tasks of all the client's accounts, not just those of the requested one.
        const tasksBeingCreated = tasks()
          .all()
          .filter((task) => clientBooks.includes(task.books) && isBeingCreated(task));
        if (tasksBeingCreated.length >= maxConcurrent)
          throw new HubApiError(429, 'Three statements are already being created.');
        tasks().add(books, period);
        return reply.code(202).send({});
      },
    );

    app.get<{ Params: StatementPeriodParams; Querystring: Query }>(`/v1/pdf-exists${path}`, async (request) => {
      const { params, query } = request;
      const task = tasks().find(getBooks(request, query.accountId, query.accountType), getPeriod(params));
      return { exists: task !== undefined && tasks().getStatus(task) === 'success' };
    });

    app.get<{ Params: StatementPeriodParams; Querystring: Query }>(`/v1/statements${path}`, async (request, reply) => {
      const { params, query, headers } = request;
      const books = getBooks(request, query.accountId, query.accountType);
      const client = getClient(request).full_name;
      const day = [params.year, params.second, params.third].map(Number);
      // Has to come before getPeriod, which would reject a day. For 2024/5/17, all three parts are
      // integers; for 2024/q/2, the "q" becomes NaN and the request goes on as a period.
      if (params.second !== undefined && day.every(Number.isInteger))
        return sendDailyConfirmation(reply, client, books, day);
      const period = getPeriod(params);
      const task = tasks().find(books, period);
      if (!task || tasks().getStatus(task) !== 'success') throw new HubApiError(404, 'The statement is not ready.');
      // The same URL returns the task's data instead of the PDF if exactly this type is requested.
      if (headers.accept === 'application/json') return tasks().buildResponse(task);
      const [from, to] = getPeriodBounds(period);
      const order = { client, title: getStatementTitle(period), from, to };
      return sendPdf(reply, await createStatementPdf(books, order));
    });
  }

  app.get<{ Params: { id: string; date: string } }>('/v1/daily-confirmation/marl/:id/:date', async (request, reply) => {
    const { id, date } = request.params;
    const day = date.split('-').map(Number);
    // A date such as 2024-05-17 gives three integers. One with a missing or additional part is
    // rejected here.
    if (day.length !== 3 || !day.every(Number.isInteger)) throw new HubApiError(400, 'The date is invalid.');
    return sendDailyConfirmation(reply, getClient(request).full_name, getBooks(request, id, 'marl'), day);
  });
}

export const statements: BackEnd = {
  path: 'statements',
  // The client doesn't depend on the request: it is the customer of this world.
  routes: (context) =>
    registerStatementRoutes(context, { getClient: () => getCustomerClient(context.world), maxConcurrent: 3 }),
};
