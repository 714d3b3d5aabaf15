import { createStore, type StoreApi } from 'zustand/vanilla';
import { type Side } from '~/design-system';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { type PortfolioOrder } from '../../data/portfolio/records';
import { type CoinsAndCash } from '../order-screen/coinsAndCash';
import { type SpotOrderInput } from '../order-screen/useCalculatedSpotOrder';

/** What the form needs of a pending order, whoever tells of it. */
export type EditableSpotOrder = Pick<PortfolioOrder, 'id' | 'type' | 'quantity' | 'price' | 'expiryTime'> & {
  side: Side;
};

/** What the user has done so far. What is missing follows the order. */
export type ModifySpotOrderFormState = CoinsAndCash & {
  side?: Side;
  /** Null while the field is empty. */
  price?: number | null;
  expiry?: OrderExpiryDate;
  isExpirySelectorOpen: boolean;
};

export type ModifySpotOrderFormStore = StoreApi<ModifySpotOrderFormState>;
export const createModifySpotOrderFormStore = (): ModifySpotOrderFormStore =>
  createStore<ModifySpotOrderFormState>(() => ({ isExpirySelectorOpen: false }));

/** The order as it would be now. Its size can't be changed. */
export const getEditedOrder = (
  { side, price }: ModifySpotOrderFormState,
  order: EditableSpotOrder,
): SpotOrderInput => ({
  side: side ?? order.side,
  orderType: order.type,
  price: price === undefined ? order.price : (price ?? undefined),
  coins: order.quantity,
  source: 'UNIT',
});
