import { type OrderActionType, type OrderType, type Side } from '~/design-system';

/** Content of a confirmation sheet, and the function that sends the confirmed request. */
export type OrderConfirmationParams = {
  quantity: number | string;
  /** Side of the order or trade itself, even if it is being closed. */
  side: Side;
  /** Name of the instrument. */
  name: string;
  /** Id of the instrument. */
  symbol: string;
  /** Only for new and modified orders. */
  orderAction?: OrderActionType.New | OrderActionType.Modify;
  orderType?: OrderType;
  /** Determines the number of decimals of the quantity. */
  minTradeSize?: number;
  /**
   * Sends the request. Further calls are ignored. `dismiss` is called once the outcome is known, before it is shown.
   */
  onConfirmButtonPress: (dismiss: () => void) => void;
  /** Only for new and modified orders. */
  orderParameters?: {
    expiry?: string;
    price?: number;
    displayPrecision?: number;
    takeProfit?: number;
    stopLoss?: number;
  } & Partial<SpotEstimates>;
};

/** Estimated fees and total of a spot order, in the account's currency. */
export type SpotEstimates = { estimatedFees: number | null; estimatedTotal: number | null };

export type DisplayOrderConfirmation = (params: OrderConfirmationParams) => void;
/**
 * `message` is an error code of the gateway, such as "NO_MONEY", or `OUTCOME_UNKNOWN`. For any other text, a general
 * error is shown.
 */
export type DisplayOrderError = (params: { message: string }) => void;
