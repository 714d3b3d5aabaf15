import { type OrderType } from '~/design-system';
import { isMarketOrder } from '../calculations/orderUtilities';
import { Cfds, type FillType } from '../enumerations/trading';

/**
 * Returns an order's fill type. Pending orders stay in the order book. Market orders use the instrument's first fill
 * type, or a default if there is none.
 */
export const resolveOrderPreviewFillType = (
  orderType: OrderType | undefined,
  instrumentFillTypes: readonly FillType[] | null | undefined,
): FillType => (isMarketOrder(orderType) ? (instrumentFillTypes?.[0] ?? 'FOK') : 'RETURN');

/** Returns the fill type for closing a trade: the instrument's first one, or a default if there is none. */
export const getClosingFillType = (instrument: string, fillTypes: readonly FillType[] | null | undefined): FillType =>
  fillTypes?.[0] ?? (instrument.includes(Cfds.ALL) ? 'IOC' : 'FOK');
