import { skipToken, useQuery } from '@tanstack/react-query';
import { OrderType, Side } from '~/design-system';
import { readUntilThere } from '~/platform/createQueryClient';
import { sum } from '../calculations/decimal';
import { TradeDirectionToPembloSide } from '../enumerations/trading';
import { readFor } from '../gateway/accountCalls';
import { listIn, rowIn } from '../gateway/answers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { instrumentsServiceOf } from '../instruments/InstrumentsService';
import { fetchInstrumentsDetails } from '../instruments/useInstrumentsDetailsQuery';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { type OrderRow, type PastOrder, type PortfolioOrder } from './records';
import { type LoadRows, type PageRequest, useRowPages } from './useRowPages';

type Orders = { HISTORY: PastOrder; PENDING: PortfolioOrder };
type Kind = keyof Orders;

/** Without these an order can't be shown, and a pending one not be changed. */
const needed = {
  HISTORY: ['id', 'instrument', 'quantity'],
  PENDING: ['id', 'instrument', 'quantity', 'type'],
} satisfies { [Of in Kind]: (keyof Orders[Of])[] };

export async function fetchOrders<Of extends Kind>(
  account: GatewayAccount,
  type: Of,
  { offset, limit, signal }: PageRequest,
) {
  const page = { type, offset: String(offset), limit: String(limit) };
  return listIn<Orders[Of]>(await readFor(account, gatewayUrls.portfolio.orders, page, signal), needed[type]);
}

const sideOf = ({ direction }: Pick<PortfolioOrder, 'direction'>): Side =>
  TradeDirectionToPembloSide[direction] ?? Side.Sell;

const loadOrders =
  <Of extends Kind>(type: Of): LoadRows<OrderRow<Orders[Of]>> =>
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

const fetchHistory = loadOrders('HISTORY');
const fetchPendingOrders = loadOrders('PENDING');

/** Executed, cancelled, rejected and expired orders, the newest first. */
export const usePortfolioHistoryQuery = (limit = PAGINATION_LIMIT) =>
  useRowPages(
    (account) => ['portfolio', 'orders-history', account?.gateway, account?.server, account?.id, limit],
    fetchHistory,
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
  useRowPages((account) => getPendingOrdersQueryKey(account, limit), fetchPendingOrders, { limit });

/** Only orders that wait for a price can be changed. */
export function parseModifyOrderType(type: string): OrderType.Limit | OrderType.Stop {
  if (type === OrderType.Limit || type === OrderType.Stop) return type;
  throw new Error(`Modify order only supports limit or stop orders, got: ${type}`);
}

async function fetchOrderDetails(account: GatewayAccount, orderId: string, signal: AbortSignal) {
  const answer = await readFor(account, gatewayUrls.portfolio.orderById, { orderId }, signal);
  const order = rowIn<PortfolioOrder>(answer, needed.PENDING);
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

async function fetchPastOrder(account: GatewayAccount, orderId: string, signal: AbortSignal) {
  const answer = await readFor(account, gatewayUrls.portfolio.orderById, { orderId }, signal);
  const order = rowIn<PastOrder>(answer, needed.HISTORY);
  const [instrumentDetails = null] = await instrumentsServiceOf(account).getInstruments([order.instrument]);
  return { ...order, side: sideOf(order), instrumentDetails };
}

/** A past order of which perhaps only the id is known. */
export type KnownPastOrder = Pick<PastOrder, 'id'> & Partial<OrderRow<PastOrder>>;

const isWhole = (order: KnownPastOrder): order is OrderRow<PastOrder> => order.instrument !== undefined;

/** An order that has ended. A list's own row is taken as it is; one of which only the id is known is read. */
export function usePastOrderQuery(order: KnownPastOrder) {
  const account = useGatewayAccount();
  return useQuery({
    queryKey: ['portfolio', 'pastOrder', order.id, account?.id, account?.server],
    queryFn: account && !isWhole(order) ? ({ signal }) => fetchPastOrder(account, order.id, signal) : skipToken,
    initialData: isWhole(order) ? order : undefined,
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
  const reserving = orders.filter((order) => order.instrument === instrument && (!side || sideOf(order) === side));
  return sum(...reserving.map(({ quantity }) => Number(quantity) || 0));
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
    // Without them it seems that nothing is held back.
    ...readUntilThere,
  });
}
