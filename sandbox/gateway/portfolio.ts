/*
 * Exposes an account's orders, open trades, positions and transactions, and streams additions and
 * removals as they happen. Lists are filtered first, then reversed on a copy and paged, and the
 * remaining rows are converted to responses. The conversion functions each leave out one field of
 * the stored record. The stream uses the same functions, so a pushed record resembles one that was
 * fetched.
 */
import { type AccountBooks, NotFoundError } from '../broker/accountBooks';
import { type Order, type PortfolioEvent, type Trade, type Transaction } from '../broker/records';
import { sumQuantities } from '../broker/tradingRules';
import { openEventStream } from '../world/streamConnections';
import { type RouteContext } from '../world/world';
import { omitField, paginate, parseCommaSeparatedList, registerAccountRoute } from './request';

/** Returns a page of rows, newest first. */
const paginateNewestFirst = <Row>(rows: Row[], query: Record<string, string | undefined>) =>
  paginate([...rows].reverse(), query);

export function registerPortfolioRoutes(context: RouteContext) {
  // Any `type` other than `HISTORY`, including none, selects the pending orders.
  registerAccountRoute(context, 'GET', '/orders', ({ books, query }) =>
    paginateNewestFirst(query.type === 'HISTORY' ? books.history : books.pending, query).map(buildOrderResponse),
  );
  // An order can be looked up whether it is pending or already in the history.
  registerAccountRoute(context, 'GET', '/orders/:orderId', ({ books, params }) =>
    buildOrderResponse(findByIdOrThrow([...books.pending, ...books.history], params.orderId!, 'order')),
  );
  registerAccountRoute(context, 'GET', '/trades', ({ books, query }) =>
    paginateNewestFirst(books.trades, query).map(buildTradeResponse),
  );
  registerAccountRoute(context, 'GET', '/trades/:tradeId', ({ books, params }) =>
    buildTradeResponse(findByIdOrThrow(books.trades, params.tradeId!, 'open trade')),
  );

  registerAccountRoute(context, 'GET', '/positions/:instrument', ({ books, params }) => {
    // An unknown instrument is an error, whereas a known one without open trades still gets an
    // entry for both directions.
    if (!books.pricing.find(params.instrument!)) throw new NotFoundError(`There is no instrument ${params.instrument}`);
    return {
      data: {
        long: getPosition(books, params.instrument!, 'LONG'),
        short: getPosition(books, params.instrument!, 'SHORT'),
      },
    };
  });

  registerAccountRoute(context, 'GET', '/transactions', ({ books, query }) => {
    // No `type` parameter gives an empty list, which the filter below treats as a request for all
    // types.
    const types = parseCommaSeparatedList(query.type);
    // Some transactions have no `orderId`, so the field's presence is checked first. Filtering by
    // order excludes those transactions.
    const matchingTransactions = books.transactions.filter(
      (row) =>
        (types.length === 0 || types.includes(row.type)) &&
        (!query.orderId || ('orderId' in row && row.orderId === query.orderId)),
    );
    return paginateNewestFirst(matchingTransactions, query).map(buildTransactionResponse);
  });

  registerAccountRoute(context, 'GET', '/portfolio/stream', ({ books, request, reply }) => {
    const stream = openEventStream(context.world, request, reply);
    const onEvent = (event: PortfolioEvent) => {
      // Changes to existing orders and trades aren't sent on this stream.
      if (event.type !== 'OrderChange' && event.type !== 'TradeChange')
        stream.send(event.type, buildPortfolioEventData(event));
    };
    // The function that `subscribe` returns is run on closing, so the subscription doesn't outlive
    // the connection.
    stream.onClose(books.subscribe({ onEvent }));
  });
}

function findByIdOrThrow<Row extends { id: string }>(rows: Row[], id: string, kind: string): Row {
  const row = rows.find((other) => other.id === id);
  if (!row) throw new NotFoundError(`There is no ${kind} ${id}`);
  return row;
}

const getPosition = (books: AccountBooks, instrument: string, direction: string) => ({
  quantity: sumQuantities(books.getTrades(instrument).filter((trade) => trade.direction === direction)),
});

const buildOrderResponse = (order: Order) => omitField(order, 'closes');
const buildTradeResponse = (trade: Trade) => omitField(trade, 'marginUsed');
const buildTransactionResponse = (transaction: Transaction) => omitField(transaction, 'amount');

/**
 * The casts check nothing at runtime: whatever isn't a transaction or trade event is treated as an
 * order. A new event type with other data needs its own branch here or must be skipped in
 * `onEvent`.
 */
function buildPortfolioEventData({ type, data }: PortfolioEvent) {
  if (type === 'TransactionAdd') return { ...buildTransactionResponse(data), executionTime: data.creationTime };
  return type === 'TradeAdd' || type === 'TradeDelete'
    ? buildTradeResponse(data as Trade)
    : buildOrderResponse(data as Order);
}
