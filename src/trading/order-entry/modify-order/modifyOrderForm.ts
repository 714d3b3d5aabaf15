import { createStore } from 'zustand/vanilla';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { type useOrderData } from '../../data/portfolio/usePortfolioOrders';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';

/** A pending order with its instrument. */
export type ModifyOrderData = NonNullable<ReturnType<typeof useOrderData>['data']>;

/** What the user has done so far. What is untouched is missing here and follows the order. */
export type ModifyOrderFormState = {
  /** Null while the field is empty. */
  price?: number | null;
  expiry?: OrderExpiryDate;
  expirySelectorVisible: boolean;
  riskManagement: RiskManagementValidity;
  /** Whether the user wants the levels shown, and sent. */
  riskManagementVisibility?: boolean;
  /** The verdicts on the order as it would be sent; only false holds it back. */
  volumeValidationValid?: boolean | null;
  priceValidationValid?: boolean | null;
};

export const initialModifyOrderFormState = (): ModifyOrderFormState => ({
  expirySelectorVisible: false,
  riskManagement: {
    takeProfitEnabled: false,
    stopLossEnabled: false,
    takeProfitPriceValid: null,
    stopLossPriceValid: null,
  },
});

export const createModifyOrderForm = () => createStore(initialModifyOrderFormState);
export type ModifyOrderForm = ReturnType<typeof createModifyOrderForm>;

/** The price to be sent; nothing while its field is empty. */
export const priceIn = ({ price }: ModifyOrderFormState, order: ModifyOrderData): number | undefined =>
  price === undefined ? order.price : (price ?? undefined);
