/*
 * Reports the result of an order action in a dialog with a single button. The title is derived
 * from the action, the order type and the status, and the icon from whether the order is a market
 * order. The header is the same component as in the confirmation dialog, so the instrument and
 * direction look alike before and after the request.
 */
import { type ReactNode } from 'react';
import {
  Color,
  Dialog,
  IconName,
  type MessageKey,
  OrderConfirmationActionType,
  type OrderDirection,
  OrderStatus,
  OrderType,
  TextTransform,
  useLocale,
} from '~/design-system';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { OrderConfirmHeader } from './OrderConfirmHeader';

type Props = {
  orderActionType?: OrderConfirmationActionType;
  orderType: OrderType;
  /** Whether this is a spot market order. */
  quickOrder?: boolean;
  /** Only for quick orders. */
  status?: OrderStatus;
  /** Whether the order stays pending until the market reaches its price. */
  pendingOrder?: boolean;
  orderDirection: OrderDirection;
  instrumentDisplayName: string;
  content: ReactNode;
  onPressSubmitOrder: () => void;
  testID?: string;
};

/**
 * The full `Record` means that an order type added without a title here fails to compile.
 */
const newOrderTitles: Record<OrderType, MessageKey> = {
  [OrderType.Market]: 'market_order_confirmed',
  [OrderType.Limit]: 'limit_order_confirmed',
  [OrderType.Stop]: 'stop_order_confirmed',
  [OrderType.Entry]: 'entry_order_confirmed',
};

/**
 * Partial, because the remaining statuses have no title of their own and share the fallback in
 * `getSuccessTitleKey`.
 */
const quickOrderTitles: Partial<Record<OrderStatus, MessageKey>> = {
  [OrderStatus.FILLED]: 'quick_order_filled',
  [OrderStatus.PARTIALLY_FILLED]: 'quick_order_partially_filled',
  [OrderStatus.REJECTED]: 'quick_order_rejected',
};

/**
 * The first match wins, so the order of the checks matters. A pending order counts as placed even
 * if it was modified, and a modification takes precedence over the order type. A quick market
 * order is then named by its status: `FILLED` gives `quick_order_filled`, while an undefined or
 * unlisted status gives `quick_order_placed`. `quickOrder` has no effect on other order types, so
 * a limit order still gets `limit_order_confirmed`.
 */
function getSuccessTitleKey({ orderActionType, orderType, quickOrder, status, pendingOrder }: Props): MessageKey {
  if (pendingOrder) return 'order_placed';
  if (orderActionType === OrderConfirmationActionType.Modify) return 'modification_confirmed';
  if (quickOrder && isMarketOrder(orderType)) return (status && quickOrderTitles[status]) ?? 'quick_order_placed';
  return newOrderTitles[orderType];
}

export function OrderConfirmSuccess(props: Props) {
  const { orderType, orderDirection, instrumentDisplayName, content, onPressSubmitOrder, testID } = props;
  const { lang } = useLocale();
  return (
    <Dialog
      headerIcon={isMarketOrder(orderType) ? IconName.AlertSuccess : IconName.AlertSuccessStopLimitOrder}
      headerIconColor={Color.green400}
      acceptButtonTitle={lang('done')}
      acceptButtonTitleVariant={TextTransform.Uppercase}
      onAcceptButtonPress={onPressSubmitOrder}
      testID={testID}
    >
      <OrderConfirmHeader
        title={lang(getSuccessTitleKey(props))}
        instrumentDisplayName={instrumentDisplayName}
        orderDirection={orderDirection}
      />
      {content}
    </Dialog>
  );
}
