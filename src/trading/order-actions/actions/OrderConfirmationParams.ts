import { type OrderActionType, type OrderType, type Side } from '~/design-system';

/** What a confirmation shows, and what accepting it does. */
export type OrderConfirmationParams = {
  quantity: number | string;
  /** That of the order or trade itself, also when it is closed. */
  side: Side;
  /** The instrument's. */
  name: string;
  /** The instrument's id. */
  symbol: string;
  /** Of a new or changed order. */
  orderAction?: OrderActionType.New | OrderActionType.Modify;
  orderType?: OrderType;
  /** Its decimals are those of the quantity. */
  minTradeSize?: number;
  /** Sends the request, once, however often it is called. `dismiss` is called at the outcome, before that is shown. */
  onConfirmButtonPress: (dismiss: () => void) => void;
  /** Of a new or changed order. */
  orderParameters?: {
    expiry?: string;
    price?: number;
    displayPrecision?: number;
    takeProfit?: number;
    stopLoss?: number;
  } & Partial<SpotEstimates>;
};

/** What a spot order will cost or bring, in the account's currency. */
export type SpotEstimates = { estimatedFees: number | null; estimatedTotal: number | null };

export type DisplayOrderConfirmation = (params: OrderConfirmationParams) => void;
/** The gateway's code, such as "NO_MONEY"; any other text shows as the general error. */
export type DisplayOrderError = (params: { message: string }) => void;
