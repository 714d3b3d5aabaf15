import { type Books, Unknown } from '../broker/books';
import { type Order, type PortfolioEvent, type Trade, type Transaction } from '../broker/records';
import { totalQuantity } from '../broker/rules';
import { openEventStream } from '../world/lines';
import { type Place } from '../world/world';
import { accountRoute, cut, listOf, without } from './request';

/** Lists begin with what is newest. */
const newest = <Row>(rows: Row[], query: Record<string, string | undefined>) => cut([...rows].reverse(), query);

export function portfolioRoutes(place: Place) {
  accountRoute(place, 'GET', '/orders', ({ books, query }) =>
    newest(query.type === 'HISTORY' ? books.history : books.pending, query).map(orderRow),
  );
  accountRoute(place, 'GET', '/orders/:orderId', ({ books, params }) =>
    orderRow(one([...books.pending, ...books.history], params.orderId!, 'order')),
  );
  accountRoute(place, 'GET', '/trades', ({ books, query }) => newest(books.trades, query).map(tradeRow));
  accountRoute(place, 'GET', '/trades/:tradeId', ({ books, params }) =>
    tradeRow(one(books.trades, params.tradeId!, 'open trade')),
  );

  accountRoute(place, 'GET', '/positions/:instrument', ({ books, params }) => {
    if (!books.pricing.find(params.instrument!)) throw new Unknown(`There is no instrument ${params.instrument}`);
    return {
      data: { long: position(books, params.instrument!, 'LONG'), short: position(books, params.instrument!, 'SHORT') },
    };
  });

  accountRoute(place, 'GET', '/transactions', ({ books, query }) => {
    const types = listOf(query.type);
    const wanted = books.transactions.filter(
      (row) =>
        (types.length === 0 || types.includes(row.type)) &&
        (!query.orderId || ('orderId' in row && row.orderId === query.orderId)),
    );
    return newest(wanted, query).map(transactionRow);
  });

  accountRoute(place, 'GET', '/portfolio/stream', ({ books, request, reply }) => {
    const stream = openEventStream(place.world, request, reply);
    const onEvent = (event: PortfolioEvent) => {
      if (event.type !== 'OrderChange' && event.type !== 'TradeChange') stream.send(event.type, eventData(event));
    };
    stream.onClose(books.listen({ onEvent }));
  });
}

function one<Row extends { id: string }>(rows: Row[], id: string, kind: string): Row {
  const row = rows.find((other) => other.id === id);
  if (!row) throw new Unknown(`There is no ${kind} ${id}`);
  return row;
}

const position = (books: Books, instrument: string, direction: string) => ({
  quantity: totalQuantity(books.tradesOf(instrument).filter((trade) => trade.direction === direction)),
});

const orderRow = (order: Order) => without(order, 'closes');
const tradeRow = (trade: Trade) => without(trade, 'marginUsed');
const transactionRow = (transaction: Transaction) => without(transaction, 'amount');

function eventData({ type, data }: PortfolioEvent) {
  if (type === 'TransactionAdd') return { ...transactionRow(data), executionTime: data.creationTime };
  return type === 'TradeAdd' || type === 'TradeDelete' ? tradeRow(data as Trade) : orderRow(data as Order);
}
