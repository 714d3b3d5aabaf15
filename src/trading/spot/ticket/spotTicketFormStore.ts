import { createStore, type StoreApi } from 'zustand/vanilla';
import { OrderType, type Side } from '~/design-system';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { type CoinsAndCash } from '../order-screen/coinsAndCash';

/** The user's input in a ticket. */
export type SpotTicketFormState = CoinsAndCash & {
  selectedSide: Side;
  selectedOrderType: OrderType;
  /** Price of a limit or stop order. */
  price?: number;
  expiry: OrderExpiryDate;
  isExpirySelectorOpen: boolean;
};

export type SpotTicketFormStore = StoreApi<SpotTicketFormState>;

export const createSpotTicketFormStore = (selectedSide: Side): SpotTicketFormStore =>
  createStore<SpotTicketFormState>(() => ({
    selectedSide,
    selectedOrderType: OrderType.Market,
    expiry: 'NoExpiry',
    isExpirySelectorOpen: false,
  }));
