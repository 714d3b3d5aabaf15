/*
 * Turns the fields of an order form into a request for the margin and sends it. The fields become
 * a request body or undefined, and that body then serves twice: as part of the query key and as
 * the content of the POST request. A separate check on the raw input tells a caller whether the
 * form is complete without building anything. It must stay in step with the conditions in the
 * builder, and also demands a symbol.
 */
import { DEFAULT_CRYPTO_PRECISION, type OrderType, Side } from '~/design-system';
import { getServerTime } from '~/platform/clock';
import { type AccessTokenGetter, type HttpResponse, request } from '~/platform/http';
import { type OrderExpiryDate } from '../calculations/orderExpiry';
import { isMarketOrder } from '../calculations/orderUtilities';
import { type FillType } from '../enumerations/trading';
import { parseRecord } from '../gateway/responseParsers';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { buildOrderRequest, type CreateOrderRequest, type OrderForm } from '../orders/buildOrderRequest';

/** Order for which the required margin is calculated. */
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

/**
 * NaN has the type 'number', so it needs a check of its own. Infinity passes.
 */
const isNumber = (value: number | null | undefined): value is number =>
  typeof value === 'number' && !Number.isNaN(value);

/** Returns undefined until the order form is complete. */
export function buildOrderPreviewRequestBody(fields: OrderPreviewFields): OrderPreviewRequest | undefined {
  const { symbol, amount, side, orderType, price, expiry, instrumentFillTypes } = fields;
  // An amount of 0, a negative amount or a missing side counts as incomplete, not as an error.
  if (!isNumber(amount) || amount <= 0 || (side !== Side.Buy && side !== Side.Sell)) return undefined;
  // A market order may lack a price. For other order types a price of null, undefined or NaN
  // leaves the form incomplete.
  if (!isMarketOrder(orderType) && !isNumber(price)) return undefined;

  // A value left in a disabled take profit or stop loss field is dropped here, so only the
  // switches decide whether it counts.
  const order: OrderForm = {
    instrument: symbol,
    orderType,
    side,
    quantity: amount,
    price,
    expiry,
    fillTypes: instrumentFillTypes,
    takeProfit: fields.takeProfitEnabled ? fields.takeProfitPriceValue : undefined,
    stopLoss: fields.stopLossEnabled ? fields.stopLossPriceValue : undefined,
    // The highest precision of any instrument, so that prices aren't rounded.
    displayPrecision: DEFAULT_CRYPTO_PRECISION,
  };
  // The server's time goes into the build, so equal fields can give different bodies at different
  // moments. Callers that need a stable body have to keep the result.
  return buildOrderRequest('New', order, { experience: 'MARGIN', now: getServerTime() }) as OrderPreviewRequest;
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

type PreviewTarget = { gatewayUri?: string; server?: string; accountId?: string; body?: OrderPreviewRequest };

/**
 * With the body in the key, each distinct order has its own cache entry. The query library
 * compares keys by content, so equal bodies share one.
 */
export const getOrderPreviewQueryKey = ({ gatewayUri, server, accountId, body }: PreviewTarget) => [
  'orderPreview',
  gatewayUri,
  server,
  accountId,
  body,
];

/** Requests the margin for an order. Despite being a POST request, it has no side effects. */
export async function fetchOrderPreview({
  gatewayUri,
  server,
  accountId,
  body,
  getAccessToken,
  signal,
}: Required<PreviewTarget> & { getAccessToken: AccessTokenGetter; signal?: AbortSignal }): Promise<
  HttpResponse<{ marginRequired: number }>
> {
  const address = gatewayUri + getUrlWithParams(gatewayUrls.trading.orderPreview, { server, accountId });
  const reply = await request(address, { method: 'POST', getAccessToken, body, signal });
  // Only `data` is replaced by the parsed record. The other parts of the reply are passed on as
  // they came.
  return { ...reply, data: parseRecord(reply.data, ['marginRequired']) };
}
