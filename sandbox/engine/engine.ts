/*
 * Answers read-only requests about MARL accounts by mounting one set of routes twice, once per
 * fund. Most routes find the account's books first and then turn them into the engine's wire
 * format. Accounts, balances and journals are read anew on each request.
 */
import { type FastifyInstance } from 'fastify';
import { type Books, Unknown } from '../broker/books';
import { brokerOf } from '../broker/broker';
import { engineName } from '../broker/engineName';
import {
  type AccountsAnswer,
  AccountTags,
  enginePaths,
  type InstrumentsAnswer,
  type SummaryAnswer,
  type TransactionsAnswer,
} from '../broker/engineWire';
import { decimalText } from '../broker/money';
import { Refusal } from '../world/refusal';
import { type BackEnd, type World } from '../world/world';
import { extendedInfo, toEngine } from './instruments';

type Fund = 'DEMO' | 'LIVE';

/** The trading engine's own interface: one address for practice accounts, one for live ones. */
export const engine: BackEnd = {
  path: 'engine',
  routes({ app, world }) {
    // The routes must go on `own`, because the prefix applies to that scope alone. On `app`, both
    // funds would claim the same paths.
    app.register(async (own) => accountRoutes(own, world, 'DEMO'), { prefix: '/practice' });
    app.register(async (own) => accountRoutes(own, world, 'LIVE'), { prefix: '/trade' });
  },
};

function accountRoutes(app: FastifyInstance, world: World, fund: Fund) {
  const allBooks = () =>
    brokerOf(world).allBooks.filter(({ account }) => account.type === 'MARL' && account.fund === fund);

  const get = <Answer>(path: string, answer: (books: Books, params: Record<string, string>, id: unknown) => Answer) =>
    app.get(path, async (request) => {
      const params = request.params as Record<string, string>;
      // An account of the other fund is as unknown here as one that doesn't exist.
      const books = allBooks().find(({ account }) => account.id === params.accountID);
      if (!books) throw new Unknown(`The engine keeps no account ${params.accountID} here`);
      return answer(books, params, (request.query as Record<string, unknown>).id);
    });

  get(enginePaths.summary, ({ account, balance, journal }): SummaryAnswer => {
    const lastTransactionID = journal!.entries.at(-1)?.id ?? '0';
    return { lastTransactionID, account: { currency: account.currency, balance: decimalText(balance) } };
  });

  get(enginePaths.transactions, ({ journal }, _params, id): TransactionsAnswer => {
    // A missing or repeated id isn't a string, and '1.5' or '-1' fails the pattern. A negative
    // number would make `slice` count from the end.
    if (typeof id !== 'string' || !/^\d+$/.test(id)) throw new Refusal('The id must be a whole number.');
    // Ids count up from 1 without gaps, so id n sits at index n - 1 and `slice(n)` starts with the
    // entry after it: of five entries, id 3 returns 4 and 5.
    return { transactions: journal!.entries.slice(Number(id)) };
  });

  get(enginePaths.instruments, (books): InstrumentsAnswer => ({
    instruments: books.instruments.map((one) => toEngine(books, one)),
  }));

  get(enginePaths.instrumentInfo, (books, { instrument }) => {
    const known = books.instruments.find((one) => engineName(one) === instrument);
    if (!known) throw new Unknown(`There is no instrument ${instrument}`);
    return extendedInfo(brokerOf(world), books, known);
  });

  app.get(enginePaths.accounts, async (): Promise<AccountsAnswer> => ({
    accounts: allBooks().map(({ account }) => ({ id: account.id, tags: tagsOf(account) })),
  }));
}

const tagsOf = ({ displayName, tags }: Books['account']) =>
  displayName === 'Live MARL' ? [...tags, AccountTags.SpreadBetting] : tags;
