import type { FastifyReply } from 'fastify';
import type { Books } from '../../broker/books';
import { brokerOf } from '../../broker/broker';
import { perScene, type BackEnd, type Place, type World } from '../../world/world';
import { type ClientOf, customerOf } from '../clients';
import { HubRefusal } from '../refusal';
import { statementPdf } from './pdf';
import { statementOf } from './statementOf';

const DAY = 86_400_000;
/** How long a statement waits, and when it is done. */
const [startsAfter, readyAfter] = [10_000, 25_000];

type PeriodType = 'm' | 'q' | 'a';

interface Period {
  year: number;
  type: PeriodType;
  /** The month or quarter; 0 for a year. */
  detail: number;
}

interface Task extends Period {
  books: Books;
  askedAt: number;
  fails: boolean;
}

class Tasks {
  private readonly tasks = new Map<string, Task>();
  failNext = 0;

  constructor(private readonly world: World) {}

  all() {
    return [...this.tasks.values()];
  }

  find(books: Books, period: Period) {
    return this.tasks.get(keyOf(books, period));
  }

  /** Asks for a statement; with `askedAt` it was asked for in the past. */
  add(books: Books, period: Period, askedAt = this.world.clock.now(), fails = false) {
    const isToFail = fails || this.failNext > 0;
    if (!fails && this.failNext > 0) this.failNext--;
    this.tasks.set(keyOf(books, period), { ...period, books, askedAt, fails: isToFail });
  }

  statusOf({ askedAt, fails }: Task) {
    const since = this.world.clock.now() - askedAt;
    if (since < startsAfter) return 'queued';
    if (since < readyAfter) return 'in_progress';
    return fails ? 'failure' : 'success';
  }

  tell(task: Task) {
    const status = this.statusOf(task);
    const changedAfter = { queued: 0, in_progress: startsAfter, success: readyAfter, failure: readyAfter }[status];
    return {
      account_id: task.books.account.id,
      account_type: typeOf(task.books),
      calendar_year: task.year,
      period_type: task.type,
      period_detail: task.detail,
      task_status: status,
      updated_at: new Date(task.askedAt + changedAfter).toISOString(),
    };
  }
}

const keyOf = ({ account }: Books, { year, type, detail }: Period) => [account.id, year, type, detail].join(' ');
const typeOf = ({ account }: Books) => (account.type === 'MARL' ? 'marl' : 'mt5');

export const statementTasksOf = perScene((world) => {
  const tasks = new Tasks(world);
  if (world.scene.rules.longHistory) askForAllSoFar(world, tasks);
  return tasks;
});

const months = { m: 1, q: 3, a: 12 };

/** The first moment of a period and the first one after it. */
export function boundsOf({ year, type, detail }: Period): [from: number, to: number] {
  const first = type === 'a' ? 0 : (detail - 1) * months[type];
  return [Date.UTC(year, first), Date.UTC(year, first + months[type])];
}

/** The customer has asked for every month and year of "Live MARL" when it was over; the first one has failed. */
function askForAllSoFar(world: World, tasks: Tasks) {
  const books = brokerOf(world).allBooks.find(({ account }) => account.displayName === 'Live MARL')!;
  const opened = new Date(books.account.openedAt);
  for (let month = opened.getUTCMonth(); ; month++) {
    const year = opened.getUTCFullYear() + Math.floor(month / 12);
    const detail = (month % 12) + 1;
    const [, end] = boundsOf({ year, type: 'm', detail });
    if (end > world.clock.now() - DAY) return;
    tasks.add(books, { year, type: 'm', detail }, end + DAY / 4, month === opened.getUTCMonth());
    if (detail === 12) tasks.add(books, { year, type: 'a', detail: 0 }, end + DAY / 3);
  }
}

const names = ['January', 'February', 'March', 'April', 'May', 'June', 'July', 'August', 'September'];
const monthName = (month: number) => [...names, 'October', 'November', 'December'][month - 1];

function titleOf({ year, type, detail }: Period) {
  const period = {
    m: () => `${monthName(detail)} ${year}`,
    q: () => `Quarter ${detail} of ${year}`,
    a: () => String(year),
  };
  return `Statement for ${period[type]()}`;
}

interface PeriodParams {
  year: string;
  second?: string;
  third?: string;
}

/** The period that an address names, unless there is no such one. */
function periodFrom({ year, second, third }: PeriodParams): Period | undefined {
  const [wholeYear, detail] = [Number(year), Number(third ?? 0)];
  if (!/^\d{4}$/.test(year)) return undefined;
  if (second === undefined) return { year: wholeYear, type: 'a', detail: 0 };
  const most = { m: 12, q: 4 }[second];
  if (most === undefined || !Number.isInteger(detail) || detail < 1 || detail > most) return undefined;
  return { year: wholeYear, type: second as PeriodType, detail };
}

const sendFile = (reply: FastifyReply, file: Uint8Array) => reply.type('application/pdf').send(Buffer.from(file));

interface StatementsFor {
  clientOf: ClientOf;
  /** How many of a client's statements may be on their way before another is refused. */
  mostAtOnce: number;
}

/** Statements are asked for by month, quarter or year and made after a while; a past day's at once. */
export function statementRoutes({ app, world }: Place, { clientOf, mostAtOnce }: StatementsFor) {
  const tasks = () => statementTasksOf(world);

  function booksOf(request: Parameters<ClientOf>[0], id: unknown, type?: unknown) {
    const books = clientOf(request)
      .books()
      .find(({ account }) => account.id === id);
    if (!books || (type !== undefined && typeOf(books) !== type))
      throw new HubRefusal(404, 'The customer has no such account.');
    return books;
  }

  function periodOf(params: PeriodParams) {
    const period = periodFrom(params);
    if (!period) throw new HubRefusal(400, 'There is no such period.');
    return period;
  }

  async function dayPdf(reply: FastifyReply, client: string, books: Books, [year, month, day]: number[]) {
    const from = Date.UTC(year!, month! - 1, day);
    if (!(from + DAY <= world.clock.now())) throw new HubRefusal(400, 'The day is not over.');
    const { rows } = statementOf(books, from, from + DAY);
    if (!rows.some(({ transaction }) => 'orderId' in transaction))
      throw new HubRefusal(404, 'Nothing was traded on that day.');
    const title = `Trades of ${day} ${monthName(month!)} ${year}`;
    return sendFile(reply, await statementPdf(books, { client, title, from, to: from + DAY }));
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
    const books = booksOf(request, query.accountId, query.accountType);
    const types = (query.filters ?? '').split(',').filter(Boolean);
    const rows = tasks()
      .all()
      .filter((task) => task.books === books && (types.length === 0 || types.includes(task.type)))
      .map((task) => tasks().tell(task))
      .sort((a, b) => Date.parse(b.updated_at) - Date.parse(a.updated_at));
    const skip = Number(query.skip ?? 0);
    return { rows: rows.slice(skip, skip + Number(query.take ?? 10)), total_results: rows.length };
  });

  const paths = ['/:year', '/:year/:second/:third'];
  for (const path of paths) {
    app.post<{ Params: PeriodParams; Body: { accountId?: string; accountType?: string } | undefined }>(
      `/v1/statements${path}`,
      async (request, reply) => {
        const { params, body } = request;
        const books = booksOf(request, body?.accountId, body?.accountType);
        const period = periodOf(params);
        const [, end] = boundsOf(period);
        if (end > world.clock.now() || end <= books.account.openedAt)
          throw new HubRefusal(400, 'The period is not over, or ended before the account was opened.');
        const known = tasks().find(books, period);
        const status = known && tasks().statusOf(known);
        if (status === 'success') throw new HubRefusal(422, 'The statement is ready.');
        const isUnderWay = (task: Task) => ['queued', 'in_progress'].includes(tasks().statusOf(task));
        if (known && isUnderWay(known)) throw new HubRefusal(409, 'The statement is being made.');
        const own = clientOf(request).books();
        const underWay = tasks()
          .all()
          .filter((task) => own.includes(task.books) && isUnderWay(task));
        if (underWay.length >= mostAtOnce) throw new HubRefusal(429, 'Three statements are being made already.');
        tasks().add(books, period);
        return reply.code(202).send({});
      },
    );

    app.get<{ Params: PeriodParams; Querystring: Query }>(`/v1/pdf-exists${path}`, async (request) => {
      const { params, query } = request;
      const task = tasks().find(booksOf(request, query.accountId, query.accountType), periodOf(params));
      return { exists: task !== undefined && tasks().statusOf(task) === 'success' };
    });

    app.get<{ Params: PeriodParams; Querystring: Query }>(`/v1/statements${path}`, async (request, reply) => {
      const { params, query, headers } = request;
      const books = booksOf(request, query.accountId, query.accountType);
      const client = clientOf(request).full_name;
      const day = [params.year, params.second, params.third].map(Number);
      if (params.second !== undefined && day.every(Number.isInteger)) return dayPdf(reply, client, books, day);
      const period = periodOf(params);
      const task = tasks().find(books, period);
      if (!task || tasks().statusOf(task) !== 'success') throw new HubRefusal(404, 'The statement is not ready.');
      if (headers.accept === 'application/json') return tasks().tell(task);
      const [from, to] = boundsOf(period);
      const order = { client, title: titleOf(period), from, to };
      return sendFile(reply, await statementPdf(books, order));
    });
  }

  app.get<{ Params: { id: string; date: string } }>('/v1/daily-confirmation/marl/:id/:date', async (request, reply) => {
    const { id, date } = request.params;
    const day = date.split('-').map(Number);
    if (day.length !== 3 || !day.every(Number.isInteger)) throw new HubRefusal(400, 'There is no such day.');
    return dayPdf(reply, clientOf(request).full_name, booksOf(request, id, 'marl'), day);
  });
}

/** The customer's statements. */
export const statements: BackEnd = {
  path: 'statements',
  routes: (place) => statementRoutes(place, { clientOf: () => customerOf(place.world), mostAtOnce: 3 }),
};
