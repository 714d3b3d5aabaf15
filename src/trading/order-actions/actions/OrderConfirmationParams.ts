import { type OrderActionType, type OrderType, type Side } from '~/design-system';

/** Values shown on a confirmation sheet, and the function that sends the request when the user confirms. */
export type OrderConfirmationParams = {
  quantity: number | string;
  /** Side of the order or trade, not of the order that closes it. */
  side: Side;
  /** Instrument name. */
  name: string;
  /** Instrument ID. */
  symbol: string;
  /** Only for new orders and modifications. */
  orderAction?: OrderActionType.New | OrderActionType.Modify;
  orderType?: OrderType;
  /** Determines how many decimals the quantity has. */
  minTradeSize?: number;
  /**
   * Sends the request. Further calls are no-ops. Once the outcome is known, `dismiss` is called to close the sheet
   * before the outcome is displayed.
   */
  onConfirmButtonPress: (dismiss: () => void) => void;
  /** Only for new orders and modifications. */
  orderParameters?: {
    expiry?: string;
    price?: number;
    displayPrecision?: number;
    takeProfit?: number;
    stopLoss?: number;
  } & Partial<SpotEstimates>;
};

/** Estimated fees and total for a spot order, in the account currency. */
export type SpotEstimates = { estimatedFees: number | null; estimatedTotal: number | null };

export type DisplayOrderConfirmation = (params: OrderConfirmationParams) => void;
/**
 * `message` is a gateway error code such as "NO_MONEY", or `OUTCOME_UNKNOWN`. Any other value shows a general error.
 */
export type DisplayOrderError = (params: { message: string }) => void;
