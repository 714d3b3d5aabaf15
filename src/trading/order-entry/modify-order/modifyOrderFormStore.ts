import { createStore } from 'zustand/vanilla';
import { type OrderType, type Side } from '~/design-system';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type PortfolioOrder } from '../../data/portfolio/records';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';

/** What the form needs of a pending order, whoever tells of it. */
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

/** What the user has done so far. What is untouched is missing here and follows the order. */
export type ModifyOrderFormState = {
  /** Null while the field is empty. */
  price?: number | null;
  expiry?: OrderExpiryDate;
  expirySelectorVisible: boolean;
  riskManagement: RiskManagementValidity;
  /** Whether the user wants the levels shown, and sent. */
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

/** The price to be sent; nothing while its field is empty. */
export const getEditedPrice = (
  { price }: ModifyOrderFormState,
  order: Pick<EditableOrder, 'price'>,
): number | undefined => (price === undefined ? order.price : (price ?? undefined));
