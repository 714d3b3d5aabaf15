/*
 * Reads the portfolio's lists through the same hooks as the app's screens and passes them on in
 * one common shape, without drawing anything. Each list has a reader for the gateway and one for
 * the GraphQL service; `ListReaders` picks one of the two by `origins`. A reader gets its source,
 * brings the rows into the shape of `Row` where they differ, and hands them to `report` after each
 * render. When it leaves, it reports undefined, so its receiver doesn't go on with rows that
 * nobody keeps up to date.
 */
import { useEffect, useEffectEvent } from 'react';
import { type OrderType } from '~/design-system';
import { useAccount } from '~/trading/data/account/AccountProvider';
import { type FillType, type TradeDirection } from '~/trading/data/enumerations/trading';
import { GraphQLReader } from '~/trading/data/graphql/GraphQLProvider';
import { usePendingOrdersUpdate, useTradesUpdate } from '~/trading/data/graphql/hooks';
import { useOpenPositionsQuery } from '~/trading/data/portfolio/useOpenPositions';
import { usePendingOrdersQuery, usePortfolioHistoryQuery } from '~/trading/data/portfolio/usePortfolioOrders';
import { rowsOf } from '~/trading/data/portfolio/useRowPages';
import { listSource } from '~/trading/portfolio/lists/ListSource';
import { useWholeList } from '~/trading/portfolio/lists/useWholeList';
import { allTradesQuery, useAllTrades } from '~/trading/portfolio/open-trades/LegacyOpenTrades';
import { ordersHistoryQuery, useOrdersHistory } from '~/trading/portfolio/orders-history/LegacyOrdersHistory';
import { pendingOrdersQuery, usePendingOrders } from '~/trading/portfolio/pending-orders/LegacyPendingOrders';

/** A row of either back end, as far as the storm needs it. */
export type Row = {
  id: string;
  instrument: string;
  direction: TradeDirection;
  quantity: number;
  price: number;
  type?: OrderType;
  takeProfit?: number | null;
  stopLoss?: number | null;
  /**
   * The first entry is the one used when a trade is reduced.
   */
  fillType?: readonly FillType[];
};

/**
 * Without `rows` the list hasn't been read, which is not the same as an empty array.
 */
export type List = { rows?: Row[]; error?: unknown; reload: () => Promise<unknown> };
export type ListName = 'trades' | 'pendingOrders' | 'orders';
/** Which lists are read from the GraphQL service; the others come from the gateway. */
export type Origins = Record<ListName, boolean>;

type Report = (name: ListName, list: List | undefined) => void;
type Props = { report: Report };

/**
 * Returns null so that a reader can end with it as its own output.
 */
function useReport({ report }: Props, name: ListName, list: List) {
  // Has no dependencies and so reports after every render, even when nothing changed. The receiver
  // mustn't answer each report with a new render of the readers, or the two would go on forever.
  useEffect(() => report(name, list));
  // An effect event lets the cleanup below, made at mount, reach the latest `report`. React runs
  // the cleanups of a commit before its new effects, so when one reader replaces another, the
  // undefined comes first and doesn't wipe out the new rows.
  const leave = useEffectEvent(() => report(name, undefined));
  useEffect(() => () => leave(), []);
  return null;
}

const directionOf = (side: 'BUY' | 'SELL'): TradeDirection => (side === 'BUY' ? 'LONG' : 'SHORT');

// The screens' own sources, without the screens.

function Trades(props: Props) {
  const query = useOpenPositionsQuery();
  const source = listSource(query, query.data);
  useWholeList(source, true);
  return useReport(props, 'trades', source);
}

function LegacyTrades(props: Props) {
  const source = useAllTrades(allTradesQuery);
  useWholeList(source, true);
  // Only the trades that the list currently holds are followed, so the ids are taken anew from the
  // rows on each render.
  useTradesUpdate(
    source.rows?.map(({ id }) => id),
    source.readings,
  );
  // The service nests the instrument; here it becomes its symbol, as the gateway has it. A row
  // without an instrument would throw. The fill type is put into an array because `Row` holds
  // several, and `profitLoss` becomes the `profit` that `judgeLists` compares.
  const rows = source.rows?.map(({ instrument, ...trade }) => ({
    ...trade,
    instrument: instrument!.symbol,
    fillType: [instrument!.fillType],
    profit: trade.profitLoss,
  }));
  return useReport(props, 'trades', { ...source, rows });
}

function Pending(props: Props) {
  const query = usePendingOrdersQuery();
  const source = listSource(query, rowsOf(query.data));
  useWholeList(source, true);
  return useReport(props, 'pendingOrders', source);
}

function LegacyPending(props: Props) {
  const source = usePendingOrders(pendingOrdersQuery);
  usePendingOrdersUpdate(
    source.rows?.map(({ id }) => id),
    source.readings,
  );
  // The service names a side where `Row` wants a direction: `SELL` becomes `SHORT`.
  const rows = source.rows?.map(({ instrument, side, ...order }) => ({
    ...order,
    type: order.type as OrderType,
    instrument: instrument!.symbol,
    direction: directionOf(side),
  }));
  return useReport(props, 'pendingOrders', { ...source, rows });
}

/**
 * Unlike the other lists, neither history goes through `useWholeList`; `judgeLists` compares only
 * its first 20 rows.
 */
function History(props: Props) {
  const query = usePortfolioHistoryQuery();
  return useReport(props, 'orders', listSource(query, rowsOf(query.data)));
}

function LegacyHistory(props: Props) {
  const source = useOrdersHistory(ordersHistoryQuery);
  const rows = source.rows?.map(({ instrumentSymbol, ...order }) => ({
    ...order,
    type: order.type as OrderType,
    instrument: instrumentSymbol,
  }));
  return useReport(props, 'orders', { ...source, rows });
}

/**
 * The gateway's reader stands first and the service's second; `ListReaders` takes them by place,
 * and the types wouldn't notice an exchange.
 */
const readers = {
  trades: [Trades, LegacyTrades],
  pendingOrders: [Pending, LegacyPending],
  orders: [History, LegacyHistory],
} as const;

/** Reads the three lists, each where it was drawn to come from. */
export function ListReaders({ origins, report }: Props & { origins: Origins }) {
  // The account is part of the key for the service's readers, so a change of account mounts them
  // afresh. The gateway's readers stay mounted.
  const { id } = useAccount();
  return (['trades', 'pendingOrders', 'orders'] as const).map((name) => {
    const [Gateway, Service] = readers[name];
    return origins[name] ? (
      <GraphQLReader key={`${name} ${id}`} fallback={null}>
        <Service report={report} />
      </GraphQLReader>
    ) : (
      <Gateway key={name} report={report} />
    );
  });
}
