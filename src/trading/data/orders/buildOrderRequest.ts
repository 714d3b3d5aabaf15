import { DEFAULT_INSTRUMENT_PRECISION, type OrderType, type Side } from '~/design-system';
import { type TradingExperience } from '../account/UserAccount';
import { roundToDecimals } from '../calculations/decimal';
import { getExpiryTimestamp, type OrderExpiryDate } from '../calculations/orderExpiry';
import { isMarketOrder } from '../calculations/orderUtilities';
import { type FillType, sideToTradeDirection, type TradeDirection } from '../enumerations/trading';
import { getClosingFillType, resolveOrderPreviewFillType } from './fillType';

/** Actions on orders and trades. Reducing a trade is also a "Close". */
export const OrderAction = { New: 'New', Modify: 'Modify', Close: 'Close', Cancel: 'Cancel' } as const;
export type OrderAction = keyof typeof OrderAction;

export type Levels<Level> = { takeProfit?: Level; stopLoss?: Level };

/** Numeric form value. An empty string counts as missing. */
type FormNumber = number | string | null;

/** Order data available when a confirmation opens, from an order form or a list row. */
export type OrderForm = Levels<FormNumber> & {
  instrument: string;
  /** When modifying take profit and stop loss, "MARKET" refers to an open trade. */
  orderType: OrderType;
  /** Side of the order or trade itself, even if it is being closed. */
  side: Side;
  quantity?: FormNumber;
  /** Price of a pending order. */
  price?: FormNumber;
  /** Selected duration. */
  expiry?: OrderExpiryDate | null;
  /** Existing expiry time, used if no new duration is selected. */
  expiryTime?: number | null;
  fillTypes?: readonly FillType[] | null;
  displayPrecision?: number;
};

type OrderRequestContext = {
  experience: TradingExperience;
  /** Offset that some instruments add to expiry times. */
  expiryOffsetMs?: number;
  now: number;
};

/** Body of a request that places, changes, closes or cancels an order or trade. */
export type OrderBody = {
  instrument: string;
  orderType?: OrderType;
  quantity?: number;
  direction?: TradeDirection;
  fillType?: FillType;
  takeProfit?: number;
  stopLoss?: number;
  executionMode?: 'MARKET' | 'EXCHANGE';
  price?: number;
  expiryTime?: number;
};

export type CreateOrderRequest = OrderBody &
  Required<Pick<OrderBody, 'orderType' | 'quantity' | 'direction' | 'fillType'>>;

const parseFormNumber = (value: FormNumber | undefined): number | undefined => {
  const number = value === null || value === undefined || value === '' ? NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
};

const omitUndefined = <Fields extends object>(fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields;

/** Builds the request body for any type of order and account. */
export function buildOrderRequest(action: OrderAction, form: OrderForm, context: OrderRequestContext): OrderBody {
  const { instrument, orderType, fillTypes, displayPrecision = DEFAULT_INSTRUMENT_PRECISION } = form;
  const direction = sideToTradeDirection(form.side);
  const quantity = parseFormNumber(form.quantity);
  const parsePrice = (value: FormNumber | undefined) => {
    const price = parseFormNumber(value);
    return price === undefined ? undefined : roundToDecimals(price, displayPrecision);
  };
  const levels = { takeProfit: parsePrice(form.takeProfit), stopLoss: parsePrice(form.stopLoss) };

  switch (action) {
    case 'New': {
      const isPending = !isMarketOrder(orderType);
      return omitUndefined<OrderBody>({
        instrument,
        orderType,
        quantity,
        direction,
        fillType: resolveOrderPreviewFillType(orderType, fillTypes),
        ...levels,
        executionMode: context.experience === 'SPOT' ? 'EXCHANGE' : isPending ? undefined : 'MARKET',
        price: isPending ? parsePrice(form.price) : undefined,
        expiryTime: isPending ? getExpiryTime(form, context) : undefined,
      });
    }
    case 'Modify':
      // For trades, always send both take profit and stop loss. A value of 0 means that there is none.
      if (isMarketOrder(orderType))
        return { takeProfit: levels.takeProfit ?? 0, stopLoss: levels.stopLoss ?? 0, instrument };
      return omitUndefined<OrderBody>({
        instrument,
        orderType,
        direction,
        price: parsePrice(form.price),
        ...levels,
        expiryTime: getExpiryTime(form, context),
      });
    case 'Cancel':
      return { instrument, orderType, direction };
    case 'Close':
      return omitUndefined<OrderBody>({
        quantity,
        instrument,
        direction,
        fillType: getClosingFillType(instrument, fillTypes),
      });
  }
}

function getExpiryTime(
  { expiry, expiryTime }: OrderForm,
  { expiryOffsetMs = 0, now }: OrderRequestContext,
): number | undefined {
  if (expiry) return getExpiryTimestamp(expiry, expiryOffsetMs / 1000, now) || undefined;
  return expiryTime || undefined;
}
