import { type OrderType, Side } from '~/design-system';
import { type AccessTokenGetter, type HttpReply, request } from '~/platform/http';
import { getExpiryTimestamp, type OrderExpiryDate } from '../calculations/orderExpiry';
import { isMarketOrder } from '../calculations/orderUtilities';
import { type FillType, sideToTradeDirection } from '../enumerations/trading';
import { numberOrUndefined } from '../formatting/amounts';
import { recordIn } from '../gateway/answers';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { type CreateOrderRequest } from '../orders/buildOrderRequest';
import { resolveOrderPreviewFillType } from '../orders/fillType';

/** The order whose margin is asked for. */
export type OrderPreviewRequest = CreateOrderRequest;

export type OrderPreviewFields = {
  symbol: string;
  amount?: number;
  side?: Side;
  orderType: OrderType;
  price?: number | null;
  expiry?: OrderExpiryDate;
  instrumentFillTypes?: readonly FillType[] | null;
  takeProfitEnabled: boolean;
  stopLossEnabled: boolean;
  takeProfitPriceValue?: string | number | null;
  stopLossPriceValue?: string | number | null;
};

const isNumber = (value: number | null | undefined): value is number =>
  typeof value === 'number' && !Number.isNaN(value);

/** Nothing while the ticket doesn't hold a whole order. */
export function buildOrderPreviewRequestBody(fields: OrderPreviewFields): OrderPreviewRequest | undefined {
  const { symbol, amount, side, orderType, price, expiry, instrumentFillTypes } = fields;
  const isMarket = isMarketOrder(orderType);
  if (!isNumber(amount) || amount <= 0 || (side !== Side.Buy && side !== Side.Sell)) return undefined;
  if (!isMarket && !isNumber(price)) return undefined;

  const legs = {
    takeProfit: fields.takeProfitEnabled ? numberOrUndefined(String(fields.takeProfitPriceValue ?? '')) : undefined,
    stopLoss: fields.stopLossEnabled ? numberOrUndefined(String(fields.stopLossPriceValue ?? '')) : undefined,
  };
  return {
    instrument: symbol,
    orderType,
    quantity: amount,
    direction: sideToTradeDirection(side),
    fillType: resolveOrderPreviewFillType(orderType, instrumentFillTypes),
    ...(isMarket ? { executionMode: 'MARKET' } : { price: price ?? undefined }),
    ...(!isMarket && expiry && expiry !== 'NoExpiry' && { expiryTime: getExpiryTimestamp(expiry) }),
    ...(legs.takeProfit !== undefined && { takeProfit: legs.takeProfit }),
    ...(legs.stopLoss !== undefined && { stopLoss: legs.stopLoss }),
  };
}

type ReadyFields = {
  selectedSide?: Side;
  symbol: string;
  value?: number | null;
  orderType: OrderType;
  price?: number | null;
};

export const isOrderPreviewInputReady = ({ selectedSide, symbol, value, orderType, price }: ReadyFields): boolean =>
  Boolean(selectedSide && symbol && isNumber(value) && value > 0 && (isMarketOrder(orderType) || isNumber(price)));

type PreviewPlace = { gatewayUri?: string; server?: string; accountId?: string; body?: OrderPreviewRequest };

export const getOrderPreviewQueryKey = ({ gatewayUri, server, accountId, body }: PreviewPlace) => [
  'orderPreview',
  gatewayUri,
  server,
  accountId,
  body,
];

/** A question, although it is posted: nothing changes by it. */
export async function fetchOrderPreview({
  gatewayUri,
  server,
  accountId,
  body,
  getAccessToken,
  signal,
}: Required<PreviewPlace> & { getAccessToken: AccessTokenGetter; signal?: AbortSignal }): Promise<
  HttpReply<{ marginRequired: number }>
> {
  const address = gatewayUri + getUrlWithParams(gatewayUrls.trading.orderPreview, { server, accountId });
  const reply = await request(address, { method: 'POST', getAccessToken, body, signal });
  return { ...reply, data: recordIn(reply.data, ['marginRequired']) };
}
