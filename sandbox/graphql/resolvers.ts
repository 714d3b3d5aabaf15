/*
 * Answers the root fields of the schema from the books of the account in the context. Queries
 * select and page rows, and then convert them with the builders. The mutations replace the list of
 * favourites in the books, so later requests see the change. Most subscriptions build their rows
 * again at a fixed interval on the sandbox's clock and push what differs from the last time, while
 * the status update listens to events from the books. Each subscription pushes an object with the
 * name of its field, because GraphQL uses that object as the root value for the update.
 */
import { type AccountBooks } from '../broker/accountBooks';
import { type PortfolioEvent } from '../broker/records';
import { searchInstruments } from '../gateway/instruments';
import { type World } from '../world/world';
import { createSubscriptionIterator } from './createSubscriptionIterator';
import {
  type AccountContext,
  buildHoldingResponse,
  buildInstrumentResponse,
  buildOrderResponse,
  buildQuoteResponse,
  buildTradeResponse,
  buildTransactionResponse,
  getActiveSymbols,
} from './rows';
import { buildTicketResponse, type TicketInput } from './ticket';

export interface Context extends AccountContext {
  world: World;
}

/**
 * GraphQL passes null when a client sends it explicitly, so both null and undefined must lead to
 * the defaults.
 */
type PageArguments = { offset?: number | null; limit?: number | null };

const UPDATE_INTERVAL_MS = 250;

/**
 * An offset of 40 without a limit returns rows 40 to 59. A limit of 0 returns nothing, and an
 * offset past the end gives an empty list.
 */
const paginate = <Row>(rows: Row[], { offset, limit }: PageArguments) =>
  rows.slice(offset ?? 0, (offset ?? 0) + (limit ?? 20));
/**
 * Copies the rows first, because `reverse` works in place and would change the order in the books
 * themselves.
 */
const reverseRows = <Row>(rows: Row[]) => [...rows].reverse();
/**
 * Repeated ids are answered once, at their first position, and unknown ids are left out. The
 * result can therefore be shorter than `ids` and must not be matched to it by index.
 */
const buildInstrumentResponses = (context: Context, ids: string[]) =>
  [...new Set(ids)].flatMap((id) => buildInstrumentResponse(context, id) ?? []);

function findAndConvert<Row extends { id: string }, Result>(rows: Row[], id: string, convert: (row: Row) => Result) {
  const row = rows.find((other) => other.id === id);
  return row ? convert(row) : null;
}

export const resolvers = {
  instruments: ({ symbols }: { symbols: string[] }, context: Context) => buildInstrumentResponses(context, symbols),
  instrumentsByAssetClass: ({ assetClass, ...page }: PageArguments & { assetClass?: string[] }, context: Context) => {
    // Filters before paging, so that the offset and limit count matching instruments. Without
    // asset classes everything matches, but an empty list matches nothing.
    const matchingInstruments = context.books.instruments.filter(
      ({ category }) => !assetClass || assetClass.includes(category),
    );
    return buildInstrumentResponses(
      context,
      paginate(matchingInstruments, page).map(({ id }) => id),
    );
  },
  instrumentsByFavourites: (page: PageArguments, context: Context) =>
    buildInstrumentResponses(context, paginate(context.books.favourites, page)),
  search: ({ phrase }: { phrase: string }, { books }: Context) => ({
    symbols: searchInstruments(books.instruments, phrase).map(({ id }) => id),
  }),
  user: (_: unknown, { books }: Context) => ({ closeOnly: books.account.closeOnly }),
  profileStorage: (_: unknown, { books }: Context) => ({ favouriteInstruments: books.favourites }),

  allTrades: ({ offset, pageLimit }: { offset?: number; pageLimit?: number }, context: Context) =>
    paginate(reverseRows(context.books.trades), { offset, limit: pageLimit }).map((trade) =>
      buildTradeResponse(context, trade),
    ),
  trade: ({ id }: { id: string }, context: Context) =>
    findAndConvert(context.books.trades, id, (trade) => buildTradeResponse(context, trade)),
  holding: ({ symbol }: { symbol: string }, context: Context) => buildHoldingResponse(context, symbol),
  pendingOrders: (_: unknown, context: Context) =>
    reverseRows(context.books.pending).map((order) => buildOrderResponse(context, order)),
  pendingOrder: ({ id }: { id: string }, context: Context) =>
    findAndConvert(context.books.pending, id, (order) => buildOrderResponse(context, order)),
  historicalOrder: ({ id }: { id: string }, context: Context) =>
    findAndConvert(context.books.history, id, (order) => buildOrderResponse(context, order)),
  ordersHistoryV5: (page: PageArguments, context: Context) =>
    paginate(reverseRows(context.books.history), page).map((order) => buildOrderResponse(context, order)),
  activities: (page: PageArguments, context: Context) =>
    paginate(reverseRows(context.books.transactions), page).map((row) => buildTransactionResponse(context, row)),

  pushToFavourites: ({ symbol }: { symbol: string }, { books }: Context) => {
    if (!books.pricing.find(symbol)) return false;
    // A symbol that is already a favourite moves to the end instead of appearing twice: adding A
    // to A, B, C gives B, C, A.
    books.favourites = [...books.favourites.filter((id) => id !== symbol), symbol];
    return true;
  },
  removeFromFavourites: ({ symbol }: { symbol: string }, { books }: Context) => {
    books.favourites = books.favourites.filter((id) => id !== symbol);
    return true;
  },

  booksUpdate: ({ symbols }: { symbols: string[] }, context: Context) =>
    streamChangedRows('booksUpdate', context, symbols, (symbol) => {
      const { broker, books } = context;
      const instrument = books.pricing.find(symbol);
      return instrument && { ...buildQuoteResponse(broker, instrument), marketOpen: broker.market.isOpen(symbol) };
    }),
  // A trade that is no longer in the books gives null and is skipped, so clients learn about its
  // closure from `statusUpdate` and not from here.
  tradesUpdate: ({ ids }: { ids: string[] }, context: Context) =>
    streamChangedRows('tradesUpdate', context, ids, (id) =>
      findAndConvert(context.books.trades, id, (trade) => ({
        ...buildTradeResponse(context, trade),
        ...getMarketOpenState(context, trade),
      })),
    ),
  pendingOrdersUpdate: ({ ids }: { ids: string[] }, context: Context) =>
    streamChangedRows('pendingOrdersUpdate', context, ids, (id) =>
      findAndConvert(context.books.pending, id, (order) => ({
        ...buildOrderResponse(context, order),
        ...getMarketOpenState(context, order),
      })),
    ),
  ticket: (form: TicketInput, context: Context) =>
    createSubscriptionIterator<{ ticket: unknown }>((push) => {
      let lastValues: string | undefined;
      const pushChanges = () => {
        const next = buildTicketResponse(context, form);
        // Only used for the comparison and not sent. It makes a new quote or a market that opens
        // or closes cause an update, even if the other values of the ticket stay the same.
        const state = next && [
          context.broker.market.quote(form.symbol),
          getMarketOpenState(context, { instrument: form.symbol }),
        ];
        const serialized = JSON.stringify([next, state]);
        // `lastValues` is undefined at first, so the first ticket is always pushed.
        if (serialized !== lastValues) push({ ticket: next });
        lastValues = serialized;
      };
      pushChanges();
      // The function that stops the timer is also what ends the subscription, so no timer
      // continues after the client leaves.
      return context.world.clock.every(UPDATE_INTERVAL_MS, pushChanges);
    }),
  statusUpdate: (_: unknown, { books }: Context) =>
    createSubscriptionIterator<{ statusUpdate: object }>((push) => pushStatusUpdates(books, push)),
};

/**
 * Returns the market state, so that subscriptions also send an update when the market opens or closes. The nested fields
 * that contain it are functions, which `JSON.stringify` omits when values are compared.
 */
const getMarketOpenState = ({ broker }: Context, { instrument }: { instrument: string }) => ({
  isOpen: broker.market.isOpen(instrument),
});

/** Sends all rows immediately. After that, sends only the rows that have changed. */
function streamChangedRows<Row extends object>(
  name: string,
  { world }: Context,
  ids: string[],
  getRow: (id: string) => Row | null | undefined,
) {
  return createSubscriptionIterator<Record<string, Row[]>>((push) => {
    const lastValues = new Map<string, string>();
    const pushChanges = () => {
      const changedRows = [...new Set(ids)].flatMap((id) => {
        const row = getRow(id);
        const text = JSON.stringify(row);
        // Missing rows are skipped without changing the stored text. If a row returns with the
        // same values, it isn't sent again.
        if (!row || lastValues.get(id) === text) return [];
        lastValues.set(id, text);
        return row;
      });
      // If none of the ids exist, nothing is pushed, and the first update comes when one of them
      // appears.
      if (changedRows.length > 0) push({ [name]: changedRows });
    };
    pushChanges();
    return world.clock.every(UPDATE_INTERVAL_MS, pushChanges);
  });
}

/**
 * The record type requires an entry for every event type. Both names in an entry must exist in
 * `createEmptyStatusLists`, because the event handler looks them up there.
 */
const statusUpdateLists: Record<PortfolioEvent['type'], [part: string, list: string]> = {
  OrderAdd: ['orders', 'submitted'],
  OrderChange: ['orders', 'modified'],
  // Filled orders are also listed as cancelled, because they are no longer pending.
  OrderDelete: ['orders', 'cancelled'],
  TradeAdd: ['trades', 'opened'],
  TradeChange: ['trades', 'modified'],
  TradeDelete: ['trades', 'closed'],
  TransactionAdd: ['transactions', 'added'],
};

/**
 * A function, because the lists are filled in place. Shared arrays would carry ids over into later
 * updates.
 */
const createEmptyStatusLists = (): Record<string, Record<string, string[]>> => ({
  orders: { submitted: [], cancelled: [], modified: [] },
  trades: { opened: [], closed: [], modified: [] },
  transactions: { added: [], deleted: [] },
});

/** Combines related changes into one update, which contains the active symbols and the parts that have changed. */
function pushStatusUpdates(books: AccountBooks, push: (value: { statusUpdate: object }) => void) {
  let changed: Record<string, Record<string, string[]>> = {};
  const pushChanges = () => {
    push({ statusUpdate: { ...changed, ...getActiveSymbols(books) } });
    // Starts a new object instead of emptying the lists, because the pushed update still refers to
    // them and may be waiting to be read.
    changed = {};
  };
  pushChanges();
  return books.subscribe({
    onEvent({ type, data }) {
      const [part, list] = statusUpdateLists[type];
      // Creates all lists of a part together, because they are non-null in the schema. A first
      // `TradeAdd` gives one id in `opened` and empty `closed` and `modified` lists, while parts
      // without events stay absent and are sent as null.
      changed[part] ??= createEmptyStatusLists()[part]!;
      changed[part][list]!.push(data.id);
    },
    onSettled() {
      // A filled market order causes several events, which are collected until the books settle
      // and then sent once. Nothing is sent if no event came in since the last update.
      if (Object.keys(changed).length > 0) pushChanges();
    },
  });
}
