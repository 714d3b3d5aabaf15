import { createStore } from 'zustand/vanilla';
import { type OrderType, type Side } from '~/design-system';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type PortfolioOrder } from '../../data/portfolio/records';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';

/** Pending order data required by the form, from either back end. */
export type EditableOrder = Pick<
  PortfolioOrder,
  'id' | 'quantity' | 'price' | 'expiryTime' | 'takeProfit' | 'stopLoss'
> & {
  side: Side;
  type: OrderType;
  instrument: Pick<
    InstrumentDetails,
    'id' | 'name' | 'displayPrecision' | 'pipLocation' | 'contractSize' | 'profitCurrency' | 'minTradeSize'
  >;
};

/**
 * The user's changes. Fields that the user hasn't edited are undefined, and the order's current values are used
 * instead.
 */
export type ModifyOrderFormState = {
  /** `null` if the field is empty. */
  price?: number | null;
  expiry?: OrderExpiryDate;
  expirySelectorVisible: boolean;
  riskManagement: RiskManagementValidity;
  /** Whether take profit and stop loss are visible and sent. Undefined until the user shows or hides them. */
  riskManagementVisibility?: boolean;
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

export const createModifyOrderFormStore = () => createStore(initialModifyOrderFormState);
export type ModifyOrderFormStore = ReturnType<typeof createModifyOrderFormStore>;

/** Returns the price to send, or `undefined` if the field is empty. */
export const getEditedPrice = (
  { price }: ModifyOrderFormState,
  order: Pick<EditableOrder, 'price'>,
): number | undefined => (price === undefined ? order.price : (price ?? undefined));
