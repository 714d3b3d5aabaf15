import { type OrderType } from '~/design-system';
import { isMarketOrder } from '../calculations/orderUtilities';
import { Cfds, type FillType } from '../enumerations/trading';

/**
 * Returns how an order is filled. Pending orders stay in the order book. Market orders use the instrument's first fill
 * type.
 */
export const resolveOrderPreviewFillType = (
  orderType: OrderType | undefined,
  instrumentFillTypes: readonly FillType[] | null | undefined,
): FillType => (isMarketOrder(orderType) ? (instrumentFillTypes?.[0] ?? 'FOK') : 'RETURN');

/** Returns how a trade is closed. Uses the instrument's first fill type or, if there is none, a default. */
export const getClosingFillType = (instrument: string, fillTypes: readonly FillType[] | null | undefined): FillType =>
  fillTypes?.[0] ?? (instrument.includes(Cfds.ALL) ? 'IOC' : 'FOK');
