import { DEFAULT_INSTRUMENT_PRECISION, type OrderType, type Side } from '~/design-system';
import { type TradingExperience } from '../account/UserAccount';
import { roundToDecimals } from '../calculations/decimal';
import { getExpiryTimestamp, type OrderExpiryDate } from '../calculations/orderExpiry';
import { isMarketOrder } from '../calculations/orderUtilities';
import { type FillType, sideToTradeDirection, type TradeDirection } from '../enumerations/trading';
import { getClosingFillType, resolveOrderPreviewFillType } from './fillType';

/** What is done to an order or a trade. Closing a part of a trade is a close, too. */
export const OrderAction = { New: 'New', Modify: 'Modify', Close: 'Close', Cancel: 'Cancel' } as const;
export type OrderAction = keyof typeof OrderAction;

/** Take profit and stop loss, each where there is one. */
export type Levels<Level> = { takeProfit?: Level; stopLoss?: Level };

/** A figure as a form holds it; an empty text is none. */
type FormNumber = number | string | null;

/** What a ticket, a modify screen or a row knows when its confirmation opens. */
export type OrderForm = Levels<FormNumber> & {
  instrument: string;
  /** "MARKET" stands for an open trade where something is modified. */
  orderType: OrderType;
  /** That of the order or trade itself, also when it is closed. */
  side: Side;
  quantity?: FormNumber;
  /** Of a pending order. */
  price?: FormNumber;
  /** The choice made in the form. */
  expiry?: OrderExpiryDate | null;
  /** When a modified order ends if no choice is made. */
  expiryTime?: number | null;
  fillTypes?: readonly FillType[] | null;
  displayPrecision?: number;
};

type OrderRequestContext = {
  experience: TradingExperience;
  /** Some instruments count the end of an order from a time of their own. */
  expiryOffsetMs?: number;
  now: number;
};

/** The body of an execution request. Which fields it has depends on the action. */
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

/** Leaves out what has no value, so that a request holds nothing but what is meant. */
const omitUndefined = <Fields extends object>(fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields;

/** The body of a request, for every kind of order and account. */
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
      // Both levels of a trade are always named, one that is gone with 0.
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
