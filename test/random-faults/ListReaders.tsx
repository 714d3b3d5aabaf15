/*
 * Loads trades, pending orders and order history with the app's own hooks and reports them to a
 * callback instead of rendering them. `ListReaders` mounts one component per list, for the gateway
 * or the GraphQL service depending on `listSources`. Where the service's rows have other fields,
 * its component converts them to `ListRow`, so that consumers needn't know the source. All
 * components end in `useReportList`, which also clears the list when they unmount.
 */
import { useEffect, useEffectEvent } from 'react';
import { type OrderType } from '~/design-system';
import { useAccount } from '~/trading/data/account/AccountProvider';
import { type FillType, type TradeDirection } from '~/trading/data/enumerations/trading';
import { GraphQLSessionGate } from '~/trading/data/graphql/GraphQLProvider';
import { usePendingOrdersUpdate, useTradesUpdate } from '~/trading/data/graphql/hooks';
import { useOpenPositionsQuery } from '~/trading/data/portfolio/useOpenPositions';
import { usePendingOrdersQuery, usePortfolioHistoryQuery } from '~/trading/data/portfolio/usePortfolioOrders';
import { getUniqueRows } from '~/trading/data/portfolio/usePagedRows';
import { createListSource } from '~/trading/portfolio/lists/ListSource';
import { useLoadAllRows } from '~/trading/portfolio/lists/useLoadAllRows';
import { allTradesQuery, useLegacyOpenTrades } from '~/trading/portfolio/open-trades/LegacyOpenTrades';
import { ordersHistoryQuery, useLegacyOrdersHistory } from '~/trading/portfolio/orders-history/LegacyOrdersHistory';
import { pendingOrdersQuery, useLegacyPendingOrders } from '~/trading/portfolio/pending-orders/LegacyPendingOrders';

/** Row from either back end, with the fields that these tests need. */
export type ListRow = {
  id: string;
  instrument: string;
  direction: TradeDirection;
  quantity: number;
  price: number;
  type?: OrderType;
  /**
   * Missing, null and 0 all count as no take profit in `createOrderPlans`.
   */
  takeProfit?: number | null;
  stopLoss?: number | null;
  fillType?: readonly FillType[];
};

export type ReportedList = { rows?: ListRow[]; error?: unknown; reload: () => Promise<unknown> };
export type PortfolioListName = 'trades' | 'pendingOrders' | 'orders';
/** Whether each list is loaded from the GraphQL service instead of the gateway. */
export type ListSources = Record<PortfolioListName, boolean>;

type ReportList = (name: PortfolioListName, list: ReportedList | undefined) => void;
type Props = { report: ReportList };

function useReportList({ report }: Props, name: PortfolioListName, list: ReportedList) {
  // Without dependencies, this reports after every render, so the receiver also gets the latest
  // `error` and `reload`. `report` must not render the readers again.
  useEffect(() => report(name, list));
  // The cleanup below is created only once. As an effect event, it uses the `report` of the last
  // render instead of the first, which could belong to another account.
  const clearList = useEffectEvent(() => report(name, undefined));
  // React runs this cleanup before the effects of a component that is mounted in the same commit,
  // so clearing can't remove the rows of a replacement.
  useEffect(() => () => clearList(), []);
  return null;
}

const toTradeDirection = (side: 'BUY' | 'SELL'): TradeDirection => (side === 'BUY' ? 'LONG' : 'SHORT');

// These components load the same data as the screens, without rendering anything.

function TradesReader(props: Props) {
  const query = useOpenPositionsQuery();
  const source = createListSource(query, query.data);
  useLoadAllRows(source, true);
  return useReportList(props, 'trades', source);
}

function LegacyTradesReader(props: Props) {
  const source = useLegacyOpenTrades(allTradesQuery);
  useLoadAllRows(source, true);
  useTradesUpdate(
    source.rows?.map(({ id }) => id),
    source.fetchCount,
  );
  // Turns the nested instrument into the plain fields of `ListRow`. The fill type becomes a list
  // with one entry, because the screen that reduces a trade takes the first entry.
  const rows = source.rows?.map(({ instrument, ...trade }) => ({
    ...trade,
    instrument: instrument!.symbol,
    fillType: [instrument!.fillType],
    profit: trade.profitLoss,
  }));
  return useReportList(props, 'trades', { ...source, rows });
}

function PendingOrdersReader(props: Props) {
  const query = usePendingOrdersQuery();
  const source = createListSource(query, getUniqueRows(query.data));
  useLoadAllRows(source, true);
  return useReportList(props, 'pendingOrders', source);
}

function LegacyPendingOrdersReader(props: Props) {
  const source = useLegacyPendingOrders(pendingOrdersQuery);
  usePendingOrdersUpdate(
    source.rows?.map(({ id }) => id),
    source.fetchCount,
  );
  // The service sends a side, but `createOrderPlans` needs a direction to know which way to move a
  // price: 'BUY' becomes 'LONG'.
  const rows = source.rows?.map(({ instrument, side, ...order }) => ({
    ...order,
    type: order.type as OrderType,
    instrument: instrument!.symbol,
    direction: toTradeDirection(side),
  }));
  return useReportList(props, 'pendingOrders', { ...source, rows });
}

/**
 * Doesn't call `useLoadAllRows`, unlike `TradesReader`, so it reports just the rows that the query
 * has loaded.
 */
function OrderHistoryReader(props: Props) {
  const query = usePortfolioHistoryQuery();
  return useReportList(props, 'orders', createListSource(query, getUniqueRows(query.data)));
}

function LegacyOrderHistoryReader(props: Props) {
  const source = useLegacyOrdersHistory(ordersHistoryQuery);
  const rows = source.rows?.map(({ instrumentSymbol, ...order }) => ({
    ...order,
    type: order.type as OrderType,
    instrument: instrumentSymbol,
  }));
  return useReportList(props, 'orders', { ...source, rows });
}

/**
 * The order matters, as `ListReaders` takes the gateway's component first and the service's
 * second. The ones named `Legacy` are those for the GraphQL service.
 */
const readersByList = {
  trades: [TradesReader, LegacyTradesReader],
  pendingOrders: [PendingOrdersReader, LegacyPendingOrdersReader],
  orders: [OrderHistoryReader, LegacyOrderHistoryReader],
} as const;

/** Loads the three lists from their selected data sources. */
export function ListReaders({ listSources, report }: Props & { listSources: ListSources }) {
  const { id } = useAccount();
  return (['trades', 'pendingOrders', 'orders'] as const).map((name) => {
    const [Gateway, Service] = readersByList[name];
    // With the account ID in its key, the service's component mounts again when the account
    // changes, which clears the old account's rows first. The gateway's component stays mounted
    // and reports whatever its query returns next.
    return listSources[name] ? (
      <GraphQLSessionGate key={`${name} ${id}`} fallback={null}>
        <Service report={report} />
      </GraphQLSessionGate>
    ) : (
      <Gateway key={name} report={report} />
    );
  });
}
