import { type OrderType } from '~/design-system';
import { isMarketOrder } from '../calculations/orderUtilities';
import { Cfds, type FillType } from '../enumerations/trading';

/** How an order is to be filled: a pending one rests in the book, a market order as the instrument allows first. */
export const resolveOrderPreviewFillType = (
  orderType: OrderType | undefined,
  instrumentFillTypes: readonly FillType[] | null | undefined,
): FillType => (isMarketOrder(orderType) ? (instrumentFillTypes?.[0] ?? 'FOK') : 'RETURN');

/** How a trade is to be closed where its instrument doesn't say. */
export const getClosingFillType = (instrument: string, fillTypes: readonly FillType[] | null | undefined): FillType =>
  fillTypes?.[0] ?? (instrument.includes(Cfds.ALL) ? 'IOC' : 'FOK');
