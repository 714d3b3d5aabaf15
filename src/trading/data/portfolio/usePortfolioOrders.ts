/*
 * Loads pending and past orders, as paged lists, as single orders and as one complete list of
 * pending orders. The paged lists share a loader that fetches a page of orders, looks up their
 * instruments together and joins both into rows. A single pending order is checked strictly,
 * because it is going to be modified, whereas a past order may lack its type or a known
 * instrument. The complete list serves to add up the quantity that pending orders reserve in an
 * instrument.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { OrderType, Side } from '~/design-system';
import { refetchUntilLoadedOptions } from '~/platform/createQueryClient';
import { addDecimals } from '../calculations/decimal';
import { TradeDirectionToPembloSide } from '../enumerations/trading';
import { fetchAccountResource } from '../gateway/accountRequests';
import { parseList, parseRow } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { getInstrumentsService } from '../instruments/InstrumentsService';
import { fetchInstrumentsDetails } from '../instruments/useInstrumentsDetailsQuery';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { type OrderRow, type PastOrder, type PortfolioOrder } from './records';
import { type LoadRows, type PageRequest, usePagedRows } from './usePagedRows';

/**
 * Ties the list name sent to the server to the order type it returns, so that fetchOrders infers
 * its result from the name: PENDING orders have a type, HISTORY orders may not.
 */
type OrderByListType = { HISTORY: PastOrder; PENDING: PortfolioOrder };
type OrderListType = keyof OrderByListType;

/** Fields without which an order can't be displayed, or a pending order can't be modified. */
const requiredOrderFields = {
  HISTORY: ['id', 'instrument', 'quantity'],
  PENDING: ['id', 'instrument', 'quantity', 'type'],
} satisfies { [Type in OrderListType]: (keyof OrderByListType[Type])[] };

export async function fetchOrders<Type extends OrderListType>(
  account: GatewayAccount,
  type: Type,
  { offset, limit, signal }: PageRequest,
) {
  const page = { type, offset: String(offset), limit: String(limit) };
  return parseList<OrderByListType[Type]>(
    await fetchAccountResource(account, gatewayUrls.portfolio.orders, page, signal),
    requiredOrderFields[type],
  );
}

/**
 * A direction without an entry in the table counts as a sell. This also decides which orders match
 * when reserved quantities are filtered by side.
 */
const getOrderSide = ({ direction }: Pick<PortfolioOrder, 'direction'>): Side =>
  TradeDirectionToPembloSide[direction] ?? Side.Sell;

const createOrderRowsLoader =
  <Type extends OrderListType>(type: Type): LoadRows<OrderRow<OrderByListType[Type]>> =>
  async (account, page) => {
    const orders = await fetchOrders(account, type, page);
    // One lookup covers the whole page, instead of one for each row.
    const details = await getInstrumentsService(account).getInstruments(orders.map(({ instrument }) => instrument));
    const byId = new Map(details.map((instrument) => [instrument.id, instrument]));
    // An order whose instrument wasn't found stays in the list with null details, so rows and
    // received orders are equal in number.
    const rows = orders.map((order) => ({
      ...order,
      side: getOrderSide(order),
      instrumentDetails: byId.get(order.instrument) ?? null,
    }));
    return { rows, receivedCount: orders.length };
  };

const fetchHistory = createOrderRowsLoader('HISTORY');
const fetchPendingOrders = createOrderRowsLoader('PENDING');

/** Returns executed, cancelled, rejected and expired orders, newest first. */
export const usePortfolioHistoryQuery = (limit = PAGINATION_LIMIT) =>
  usePagedRows(
    (account) => ['portfolio', 'orders-history', account?.gateway, account?.server, account?.id, limit],
    fetchHistory,
    { limit, retry: false, refetchOnWindowFocus: false },
  );

/**
 * The limit belongs in the key because the next offset is computed from it: after two full pages
 * of 20 it is 40, which would be wrong for pages cached with another size.
 */
export const getPendingOrdersQueryKey = (account: GatewayAccount | undefined, limit = PAGINATION_LIMIT) => [
  'portfolio',
  'pendingOrder',
  account?.gateway,
  account?.server,
  account?.id,
  limit,
];

/** Returns pending limit and stop orders. */
export const usePendingOrdersQuery = (limit = PAGINATION_LIMIT) =>
  usePagedRows((account) => getPendingOrdersQueryKey(account, limit), fetchPendingOrders, { limit });

/** Returns a pending order's type. Throws an error for other types, because those orders can't be modified. */
export function parseModifyOrderType(type: string): OrderType.Limit | OrderType.Stop {
  if (type === OrderType.Limit || type === OrderType.Stop) return type;
  throw new Error(`Modify order only supports limit or stop orders, got: ${type}`);
}

/**
 * Rejects if the instrument is unknown or the order is neither limit nor stop, so a form never
 * gets an order that it can't modify.
 */
async function fetchOrderDetails(account: GatewayAccount, orderId: string, signal: AbortSignal) {
  const response = await fetchAccountResource(account, gatewayUrls.portfolio.orderById, { orderId }, signal);
  const order = parseRow<PortfolioOrder>(response, requiredOrderFields.PENDING);
  const [instrument] = await fetchInstrumentsDetails(account, [order.instrument]);
  if (!instrument) throw new Error(`No instrument details for order ${orderId}`);
  // The parsed type must come after the spread, so that it replaces the order's wider type with
  // limit or stop.
  return { ...order, side: getOrderSide(order), type: parseModifyOrderType(order.type), instrument };
}

/** Returns a pending order with its instrument details. */
export function useOrderData(orderId: string | undefined) {
  const account = useGatewayAccount();
  return useQuery({
    queryKey: ['portfolio', 'order', orderId, account?.id, account?.server, account?.fund],
    queryFn: account && orderId ? ({ signal }) => fetchOrderDetails(account, orderId, signal) : skipToken,
    // Don't cache the order, because the form must start with its current values.
    gcTime: 0,
  });
}

/**
 * More lenient than fetchOrderDetails, since a past order is only displayed: the type may be
 * missing, and an unknown instrument gives null instead of an error.
 */
async function fetchPastOrder(account: GatewayAccount, orderId: string, signal: AbortSignal) {
  const response = await fetchAccountResource(account, gatewayUrls.portfolio.orderById, { orderId }, signal);
  const order = parseRow<PastOrder>(response, requiredOrderFields.HISTORY);
  const [instrumentDetails = null] = await getInstrumentsService(account).getInstruments([order.instrument]);
  return { ...order, side: getOrderSide(order), instrumentDetails };
}

/** Past order, or only its ID. */
export type PastOrderOrId = Pick<PastOrder, 'id'> & Partial<OrderRow<PastOrder>>;

/**
 * The instrument serves as the mark of a full order. An object that has it is taken as complete,
 * even if other fields are missing.
 */
const isFullPastOrder = (order: PastOrderOrId): order is OrderRow<PastOrder> => order.instrument !== undefined;

/** Returns a past order. Sends no request if `order` already contains the details. */
export function usePastOrderQuery(order: PastOrderOrId) {
  // A full order is put into the cache as initial data under the same key that an ID alone would
  // use, so a later call with only the ID can show it at once.
  const account = useGatewayAccount();
  return useQuery({
    queryKey: ['portfolio', 'pastOrder', order.id, account?.id, account?.server],
    queryFn: account && !isFullPastOrder(order) ? ({ signal }) => fetchPastOrder(account, order.id, signal) : skipToken,
    initialData: isFullPastOrder(order) ? order : undefined,
  });
}

/** Returns all pending orders without duplicates, which can occur if an order moves to the next page during loading. */
export async function fetchAllPendingOrders(account: GatewayAccount, limit = 100): Promise<PortfolioOrder[]> {
  // A repeated order replaces the earlier copy but keeps its place in the list, because a Map
  // retains the position of an existing key.
  const orders = new Map<string, PortfolioOrder>();
  // Pages are requested one after another until one isn't full. With a limit of 100, 250 orders
  // take offsets 0, 100 and 200; exactly 200 orders also take three requests, the last one empty.
  // If a page fails, the whole call rejects, so callers don't get a partial list.
  for (let offset = 0; ; offset += limit) {
    const page = await fetchOrders(account, 'PENDING', { offset, limit });
    for (const order of page) orders.set(order.id, order);
    if (page.length < limit) return [...orders.values()];
  }
}

/** Returns the quantity of an instrument reserved by pending orders. Some responses contain quantities as strings. */
export function reservedQuantityFromPendingOrdersForInstrument(
  orders: readonly Pick<PortfolioOrder, 'instrument' | 'direction' | 'quantity'>[],
  instrument: string,
  side?: Side,
): number {
  // Without a side, buy and sell orders both count.
  const matchingOrders = orders.filter(
    (order) => order.instrument === instrument && (!side || getOrderSide(order) === side),
  );
  // Quantities "0.5", 2 and "x" are added as 0.5, 2 and 0, so that one unreadable value doesn't
  // turn the sum into NaN.
  return addDecimals(...matchingOrders.map(({ quantity }) => Number(quantity) || 0));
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
    // The cache holds the orders themselves, and the sum is derived from them on reading. Until
    // they have loaded, the data is undefined rather than 0, so callers can tell "not known yet"
    // from "nothing reserved".
    select: (orders) => (instrument ? reservedQuantityFromPendingOrdersForInstrument(orders, instrument, side) : 0),
    // Keep retrying, because without the pending orders, the reserved quantity would appear to be zero.
    ...refetchUntilLoadedOptions,
  });
}
