import { createStore, type StoreApi } from 'zustand/vanilla';
import { type Side } from '~/design-system';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { type PortfolioOrder } from '../../data/portfolio/records';
import { type CoinsAndCash } from '../order-screen/coinsAndCash';
import { type SpotOrderInput } from '../order-screen/useCalculatedSpotOrder';

/** Pending order in the form. Common type for data from the gateway and the GraphQL service. */
export type EditableSpotOrder = Pick<PortfolioOrder, 'id' | 'type' | 'quantity' | 'price' | 'expiryTime'> & {
  side: Side;
};

/** The user's changes to a pending order. If a field is undefined, the form shows the order's value. */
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

/** Returns the order with the user's changes. The quantity can't be changed. */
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
