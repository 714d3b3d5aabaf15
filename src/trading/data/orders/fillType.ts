import { type OrderType } from '~/design-system';
import { isMarketOrder } from '../calculations/orderUtilities';
import { Cfds, type FillType } from '../enumerations/trading';

/**
 * Returns the fill type of an order. Pending orders stay in the order book. Market orders use the instrument's first
 * fill type or, if there is none, a default.
 */
export const resolveOrderPreviewFillType = (
  orderType: OrderType | undefined,
  instrumentFillTypes: readonly FillType[] | null | undefined,
): FillType => (isMarketOrder(orderType) ? (instrumentFillTypes?.[0] ?? 'FOK') : 'RETURN');

/** Returns the fill type for closing a trade: the instrument's first one or, if there is none, a default. */
export const getClosingFillType = (instrument: string, fillTypes: readonly FillType[] | null | undefined): FillType =>
  fillTypes?.[0] ?? (instrument.includes(Cfds.ALL) ? 'IOC' : 'FOK');
