/*
 * Renders the dialog that asks the user to confirm an order action. The action and the order type
 * together select a title from a table, and they also decide the button labels and the severity of
 * the dialog. The caller supplies the body as `content` and owns the request state, so nothing is
 * stored here.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GridBasis,
  HighSeverityDualActionDialog,
  type MessageKey,
  OrderActionType,
  type OrderDirection,
  OrderType,
  RegularSeverityDualActionDialog,
  TextTransform,
  useLocale,
} from '~/design-system';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { OrderConfirmHeader } from './OrderConfirmHeader';

type Props = {
  /** `CLOSE` is also used for cancelling a pending order. */
  orderActionType: OrderActionType;
  orderType: OrderType;
  /** Whether this is a spot order. Only affects market orders. */
  quickOrder?: boolean;
  orderDirection: OrderDirection;
  instrumentDisplayName: string;
  content: ReactNode;
  onPressSubmitOrder: () => void;
  onPressCancel: () => void;
  /**
   * Separate from `isSent`: this one blocks the accept button, while `isSent` only changes the
   * label of the cancel button.
   */
  acceptButtonDisabled?: boolean;
  /**
   * Whether the request is in flight. The cancel button then says "Hide", because it can no longer cancel the request.
   */
  isSent?: boolean;
  testID?: string;
};

/**
 * `quick` is an extra key next to the order types, because a quick order is a market order with a
 * title of its own and not a separate order type.
 */
type TitleKeyByOrderType = Record<OrderType, MessageKey> & { quick: MessageKey };

const createUniformTitleKeys = (title: MessageKey): TitleKeyByOrderType => ({
  [OrderType.Market]: title,
  [OrderType.Limit]: title,
  [OrderType.Stop]: title,
  [OrderType.Entry]: title,
  quick: title,
});

/**
 * The full `Record` makes a missing action or order type a compile error. Under `Close`, the
 * market and quick titles are about closing, while the other three are about cancelling a pending
 * order.
 */
const titleKeysByAction: Record<OrderActionType, TitleKeyByOrderType> = {
  [OrderActionType.New]: {
    [OrderType.Market]: 'confirm_new_market_order',
    [OrderType.Limit]: 'confirm_new_limit_order',
    [OrderType.Stop]: 'confirm_new_stop_order',
    [OrderType.Entry]: 'confirm_new_entry_order',
    quick: 'confirm_new_quick_order',
  },
  [OrderActionType.Modify]: createUniformTitleKeys('confirm_modification'),
  [OrderActionType.Close]: {
    [OrderType.Market]: 'confirm_close_market_order',
    [OrderType.Limit]: 'cancel_limit_order',
    [OrderType.Stop]: 'cancel_stop_order',
    [OrderType.Entry]: 'cancel_entry_order',
    quick: 'confirm_close_quick_order',
  },
  [OrderActionType.Reduce]: {
    [OrderType.Market]: 'confirm_reduce_market_order',
    [OrderType.Limit]: 'confirm_reduce_limit_order',
    [OrderType.Stop]: 'confirm_reduce_stop_order',
    [OrderType.Entry]: 'confirm_reduce_entry_order',
    quick: 'confirm_reduce_quick_order',
  },
};

export function OrderConfirm({
  orderActionType,
  orderType,
  quickOrder = false,
  orderDirection,
  instrumentDisplayName,
  content,
  onPressSubmitOrder,
  onPressCancel,
  acceptButtonDisabled = false,
  isSent = false,
  testID,
}: Props) {
  const { lang } = useLocale();
  const isMarket = isMarketOrder(orderType);
  const isClose = orderActionType === OrderActionType.Close;
  // Closing anything but a market order means cancelling it. For example, `Close` with `Limit`
  // gives the title `cancel_limit_order` and the accept label `cancel_order`. The other button
  // then says `dont_cancel` until the request is sent, because a plain "cancel" would be ambiguous
  // there.
  const isCancel = isClose && !isMarket;
  const titleKeys = titleKeysByAction[orderActionType];
  // Unknown order types are treated as pending, so they get the same title as stop orders.
  const title = titleKeys[isMarket && quickOrder ? 'quick' : orderType] ?? titleKeys[OrderType.Stop];
  // Closing or reducing at market repeats the title on the accept button. New orders,
  // modifications and reductions of pending orders use the general `confirm` label.
  const usesTitleOnButton = isMarket && (isClose || orderActionType === OrderActionType.Reduce);

  // Cancelling a pending order also counts as `Close`, so it gets the high-severity dialog too.
  // Both dialogs must accept the same props, because they share the JSX below.
  const Dialog = isClose ? HighSeverityDualActionDialog : RegularSeverityDualActionDialog;
  return (
    <Dialog
      acceptButtonTitle={lang(isCancel ? 'cancel_order' : usesTitleOnButton ? title : 'confirm')}
      acceptButtonTitleVariant={TextTransform.Uppercase}
      onAcceptButtonPress={onPressSubmitOrder}
      acceptButtonDisabled={acceptButtonDisabled}
      cancelButtonTitle={lang(isSent ? 'icon_hide' : isCancel ? 'dont_cancel' : 'cancel')}
      cancelButtonTitleVariant={TextTransform.Uppercase}
      onCancelButtonPress={onPressCancel}
      testID={testID}
    >
      <OrderConfirmHeader
        title={lang(title)}
        instrumentDisplayName={instrumentDisplayName}
        orderDirection={orderDirection}
      />
      <View style={styles.content}>{content}</View>
    </Dialog>
  );
}

const styles = StyleSheet.create({ content: { width: '100%', marginBottom: GridBasis } });
