/*
 * Serves the simulated engine's read-only HTTP routes, registered once for each fund under its own
 * path prefix. A request for one account goes through a shared wrapper that looks up that
 * account's books and hands them to a small response builder. The books come from the broker at
 * request time and nothing is cached here, so each answer reflects the broker's current state.
 */
import { type FastifyInstance } from 'fastify';
import { type AccountBooks, NotFoundError } from '../broker/accountBooks';
import { getBroker } from '../broker/broker';
import { getEngineInstrumentName } from '../broker/getEngineInstrumentName';
import {
  type AccountsResponse,
  AccountTags,
  enginePaths,
  type InstrumentsResponse,
  type SummaryResponse,
  type TransactionsResponse,
} from '../broker/engineApi';
import { formatDecimal } from '../broker/money';
import { ApiError } from '../world/apiError';
import { type BackEnd, type World } from '../world/world';
import { buildInstrumentInfo, toEngineInstrument } from './instruments';

type Fund = 'DEMO' | 'LIVE';

/** Simulated trading engine API, with separate paths for practice and live accounts. */
export const tradingEngine: BackEnd = {
  path: 'engine',
  // The callbacks are async so that Fastify gets a promise to wait for. A plain function that
  // neither returned one nor called `done` would stall startup.
  routes({ app, world }) {
    app.register(async (scope) => registerEngineAccountRoutes(scope, world, 'DEMO'), { prefix: '/practice' });
    app.register(async (scope) => registerEngineAccountRoutes(scope, world, 'LIVE'), { prefix: '/trade' });
  },
};

function registerEngineAccountRoutes(app: FastifyInstance, world: World, fund: Fund) {
  // A function rather than a value, because accounts and balances can change between requests.
  // Both conditions must hold, so a live account's ID requested under `/practice` is answered as
  // not found.
  const allBooks = () =>
    getBroker(world).allBooks.filter(({ account }) => account.type === 'MARL' && account.fund === fund);

  // Registers a route whose path contains `accountID`. The builder runs only once the books are
  // found, so it needs no check of its own. `id` stays `unknown` because a query value may be
  // absent or repeated.
  const get = <Response>(
    path: string,
    buildResponse: (books: AccountBooks, params: Record<string, string>, id: unknown) => Response,
  ) =>
    app.get(path, async (request) => {
      const params = request.params as Record<string, string>;
      const books = allBooks().find(({ account }) => account.id === params.accountID);
      if (!books) throw new NotFoundError(`The engine has no account ${params.accountID}`);
      return buildResponse(books, params, (request.query as Record<string, unknown>).id);
    });

  get(enginePaths.summary, ({ account, balance, journal }): SummaryResponse => {
    // An account with an empty journal reports '0', which the transactions route accepts as a
    // starting point.
    const lastTransactionID = journal!.entries.at(-1)?.id ?? '0';
    return { lastTransactionID, account: { currency: account.currency, balance: formatDecimal(balance) } };
  });

  get(enginePaths.transactions, ({ journal }, _params, id): TransactionsResponse => {
    // Digits only, so a missing id, '1.5' and '-1' are all refused. A negative number would
    // otherwise make `slice` count from the end.
    if (typeof id !== 'string' || !/^\d+$/.test(id)) throw new ApiError('The id must be a whole number.');
    // The id is used as a number of entries to skip and isn't compared with the entries' own IDs.
    // With five entries, id=3 returns the last two and id=5 returns an empty list. This means
    // "everything after that transaction" only while IDs count up from 1 without gaps.
    return { transactions: journal!.entries.slice(Number(id)) };
  });

  get(enginePaths.instruments, (books): InstrumentsResponse => ({
    instruments: books.instruments.map((instrument) => toEngineInstrument(books, instrument)),
  }));

  get(enginePaths.instrumentInfo, (books, { instrument }) => {
    // The path carries the engine's name for the instrument, so each of the account's instruments
    // is translated before it is compared.
    const match = books.instruments.find((other) => getEngineInstrumentName(other) === instrument);
    if (!match) throw new NotFoundError(`There is no instrument ${instrument}`);
    return buildInstrumentInfo(getBroker(world), books, match);
  });

  // Bypasses the wrapper because this path names no account. It lists the accounts of this fund
  // only.
  app.get(enginePaths.accounts, async (): Promise<AccountsResponse> => ({
    accounts: allBooks().map(({ account }) => ({ id: account.id, tags: getAccountTags(account) })),
  }));
}

/**
 * The extra tag depends on the exact display name, so renaming that account removes it. The spread
 * builds a new array and leaves the account's own tags unchanged.
 */
const getAccountTags = ({ displayName, tags }: AccountBooks['account']) =>
  displayName === 'Live MARL' ? [...tags, AccountTags.SpreadBetting] : tags;
