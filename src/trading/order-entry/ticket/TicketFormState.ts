import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { OrderType, type Side } from '~/design-system';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';

export type TicketFormState = {
  selectedSide?: Side;
  selectedOrderType: OrderType;
  amount?: number;
  /** Only for limit and stop orders. */
  price?: number;
  orderExpiry: { visible: boolean; selectedValue: OrderExpiryDate };
  /** `visible` is true if take profit and stop loss are switched on. In the older design, it is always false. */
  riskManagement: { visible: boolean } & Partial<RiskManagementValidity>;
  /** Whether the user has tried to confirm an incomplete order. Empty fields then show an error. */
  isIncomplete: boolean;
};

export const initialTicketFormState = (selectedSide?: Side): TicketFormState => ({
  selectedSide,
  selectedOrderType: OrderType.Market,
  orderExpiry: { visible: false, selectedValue: 'NoExpiry' },
  riskManagement: { visible: false, takeProfitEnabled: false, stopLossEnabled: false },
  isIncomplete: false,
});

/** Each ticket has its own store. */
export type TicketFormStore = StoreApi<TicketFormState>;

export const createTicketFormStore = (selectedSide?: Side): TicketFormStore =>
  createStore(() => initialTicketFormState(selectedSide));

/** Returns the order without its expiry, take profit and stop loss. */
export const useTicketOrder = (formStore$: TicketFormStore) =>
  useStore(
    formStore$,
    useShallow(({ selectedSide, selectedOrderType, amount, price, isIncomplete }) => ({
      selectedSide,
      selectedOrderType,
      amount,
      price,
      isIncomplete,
    })),
  );
