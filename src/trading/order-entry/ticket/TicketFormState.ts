import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { OrderType, type Side } from '~/design-system';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';

/** What the user has entered into one ticket. */
export type TicketFormState = {
  selectedSide?: Side;
  selectedOrderType: OrderType;
  amount?: number;
  /** Of a limit or stop order. */
  price?: number;
  orderExpiry: { visible: boolean; selectedValue: OrderExpiryDate };
  /** `visible`: the levels are shown, and only then they are sent. */
  riskManagement: { visible: boolean } & Partial<RiskManagementValidity>;
  /** The user wanted to confirm an order that isn't whole: its empty fields say so. */
  isIncomplete: boolean;
};

export const initialTicketFormState = (selectedSide?: Side): TicketFormState => ({
  selectedSide,
  selectedOrderType: OrderType.Market,
  orderExpiry: { visible: false, selectedValue: 'NoExpiry' },
  riskManagement: { visible: false, takeProfitEnabled: false, stopLossEnabled: false },
  isIncomplete: false,
});

/** Lives as long as its ticket. */
export type TicketFormStore = StoreApi<TicketFormState>;

export const createTicketFormStore = (selectedSide?: Side): TicketFormStore =>
  createStore(() => initialTicketFormState(selectedSide));

/** The order itself, without what goes with it. */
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
