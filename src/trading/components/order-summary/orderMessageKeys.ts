import { type MessageKey, OrderStatus, OrderType } from '~/design-system';

const pendingTypeMessageKeys: Record<OrderType, MessageKey> = {
  [OrderType.Market]: 'market',
  [OrderType.Limit]: 'limit',
  [OrderType.Stop]: 'stop',
  [OrderType.Entry]: 'entry',
};

/** Returns the message key for a pending order's type. Unknown types are treated as stop orders. */
export const getPendingTypeMessageKey = (type: OrderType): MessageKey =>
  pendingTypeMessageKeys[type] ?? pendingTypeMessageKeys.STOP;

/**
 * Full names such as "Limit order". They have their own translations, because most languages don't simply append
 * "order" to the type.
 */
export const orderTypeMessageKeys: Record<OrderType, MessageKey> = {
  [OrderType.Market]: 'market_order',
  [OrderType.Limit]: 'limit_order',
  [OrderType.Stop]: 'stop_order',
  [OrderType.Entry]: 'entry_order',
};

export const orderStatusMessageKeys: Record<OrderStatus, MessageKey> = {
  [OrderStatus.NEW]: 'order_state_new',
  [OrderStatus.REPLACED]: 'order_state_replaced',
  [OrderStatus.REQUEST_CANCEL]: 'order_state_request_cancel',
  [OrderStatus.CANCELED]: 'order_state_canceled',
  [OrderStatus.REQUEST_MODIFY]: 'order_state_request_modify',
  [OrderStatus.REQUEST_ADDED]: 'order_state_request_add',
  [OrderStatus.EXPIRED]: 'order_state_expired',
  [OrderStatus.REJECTED]: 'order_state_rejected',
  [OrderStatus.FILLED]: 'order_state_filled',
  [OrderStatus.PARTIALLY_FILLED]: 'order_state_partial',
  [OrderStatus.PENDING]: 'order_state_placed',
};
