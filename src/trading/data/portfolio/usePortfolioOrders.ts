import { OrderType, Side } from '~/design-system';
import { skipToken, useQuery } from '@tanstack/react-query';
import { TradeDirectionToPembloSide } from '../enumerations/trading';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { accountParameters, type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { instrumentsServiceOf } from '../instruments/InstrumentsService';
import { fetchInstrumentsDetails } from '../instruments/useInstrumentsDetailsQuery';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { type PortfolioOrder, type PortfolioOrderRow } from './records';
import { type LoadRows, useRowPages } from './useRowPages';

type Kind = 'HISTORY' | 'PENDING';
type Page = { offset: number; limit: number; signal?: AbortSignal };

export const fetchOrders = async (account: GatewayAccount, type: Kind, { offset, limit, signal }: Page) => {
  const address = getUrlWithParams(gatewayUrls.portfolio.orders, {
    ...accountParameters(account),
    type,
    offset: String(offset),
    limit: String(limit),
  });
  const orders = await fetchData<PortfolioOrder[] | undefined>(
    account.gateway.uri + address,
    account.getAccessToken,
    signal,
  );
  return orders ?? [];
};

const sideOf = ({ direction }: PortfolioOrder): Side => TradeDirectionToPembloSide[direction] ?? Side.Sell;

const loadOrders =
  (type: Kind): LoadRows<PortfolioOrderRow> =>
  async (account, page) => {
    const orders = await fetchOrders(account, type, page);
    const details = await instrumentsServiceOf(account).getInstruments(orders.map(({ instrument }) => instrument));
    const byId = new Map(details.map((instrument) => [instrument.id, instrument]));
    const rows = orders.map((order) => ({
      ...order,
      side: sideOf(order),
      instrumentDetails: byId.get(order.instrument) ?? null,
    }));
    return { rows, received: orders.length };
  };

const loadHistory = loadOrders('HISTORY');
const loadPending = loadOrders('PENDING');

/** Executed, cancelled, rejected and expired orders, the newest first. */
export const usePortfolioHistoryQuery = (limit = PAGINATION_LIMIT) =>
  useRowPages(
    (account) => ['portfolio', 'orders-history', account?.gateway, account?.server, account?.id, limit],
    loadHistory,
    { limit, retry: false, refetchOnWindowFocus: false },
  );

export const getPendingOrdersQueryKey = (account: GatewayAccount | undefined, limit = PAGINATION_LIMIT) => [
  'portfolio',
  'pendingOrder',
  account?.gateway,
  account?.server,
  account?.id,
  limit,
];

/** Limit and stop orders that wait for their price. */
export const usePendingOrdersQuery = (limit = PAGINATION_LIMIT) =>
  useRowPages((account) => getPendingOrdersQueryKey(account, limit), loadPending, { limit });

/** Only orders that wait for a price can be changed. */
export function parseModifyOrderType(type: string): OrderType.Limit | OrderType.Stop {
  if (type === OrderType.Limit || type === OrderType.Stop) return type;
  throw new Error(`Modify order only supports limit or stop orders, got: ${type}`);
}

async function fetchOrderDetails(account: GatewayAccount, orderId: string, signal: AbortSignal) {
  const address = getUrlWithParams(gatewayUrls.portfolio.orderById, { ...accountParameters(account), orderId });
  const order = await fetchData<PortfolioOrder>(account.gateway.uri + address, account.getAccessToken, signal);
  const [instrument] = await fetchInstrumentsDetails(account, [order.instrument]);
  if (!instrument) throw new Error(`No instrument details for order ${orderId}`);
  return { ...order, side: sideOf(order), type: parseModifyOrderType(order.type), instrument };
}

/** One pending order with its whole instrument. */
export function useOrderData(orderId: string | undefined) {
  const account = useGatewayAccount();
  return useQuery({
    queryKey: ['portfolio', 'order', orderId, account?.id, account?.server, account?.fund],
    queryFn: account && orderId ? ({ signal }) => fetchOrderDetails(account, orderId, signal) : skipToken,
    // A form must begin with the order as it is, not as it was when somebody last looked.
    gcTime: 0,
  });
}

/** Every pending order of the account, once, whatever moved from page to page meanwhile. */
export async function fetchAllPendingOrders(account: GatewayAccount, limit = 100): Promise<PortfolioOrder[]> {
  const orders = new Map<string, PortfolioOrder>();
  for (let offset = 0; ; offset += limit) {
    const page = await fetchOrders(account, 'PENDING', { offset, limit });
    for (const order of page) orders.set(order.id, order);
    if (page.length < limit) return [...orders.values()];
  }
}

/** What pending orders hold back of an instrument. Some answers write quantities as texts. */
export function reservedQuantityFromPendingOrdersForInstrument(
  orders: readonly Pick<PortfolioOrder, 'instrument' | 'direction' | 'quantity'>[],
  instrument: string,
  side?: Side,
): number {
  return orders
    .filter((order) => order.instrument === instrument && (!side || sideOf(order as PortfolioOrder) === side))
    .reduce((sum, { quantity }) => sum + (Number(quantity) || 0), 0);
}

export function useReservedFromPendingOrdersQuery(instrument: string | undefined, side?: Side) {
  const account = useGatewayAccount();
  return useQuery({
    queryKey: [
      'portfolio',
      'pendingOrders',
      'allForReserved',
      account?.id,
      account?.server,
      account?.gateway.uri,
      instrument,
      side,
    ],
    queryFn: account && instrument ? () => fetchAllPendingOrders(account) : skipToken,
    select: (orders) => (instrument ? reservedQuantityFromPendingOrdersForInstrument(orders, instrument, side) : 0),
  });
}
