/*
 * Renders the two footer buttons of the modify form, one to send the changes and one to cancel the
 * order. Edits are read from the form store and combined with the fixed parts of the order, then
 * useValidatedModification and useCancelOrder each supply an action with its loading flag. Those
 * flags are merged to lock the buttons and drive the loader.
 */
import { type RefObject } from 'react';
import { type TextInput } from 'react-native';
import { useStore } from 'zustand';
import { ButtonType, useLocale } from '~/design-system';
import { useLoader } from '../../data/loader/loaders';
import { useCancelOrder } from '../../order-actions/actions/useCancelOrder';
import { FooterButton } from '../modify-screen/FooterButton';
import { useValidatedModification } from '../modify-screen/useValidatedModification';
import { type ValidatedOrder } from '../validation/useLocalOrderValidation';
import { type EditableOrder, getEditedPrice, type ModifyOrderFormStore } from './modifyOrderFormStore';

type OrderIdentity = { symbol: string; id: string };
/**
 * Derived from the hooks' own parameters, so a change to a hook's callback types reaches these
 * props without a second edit.
 */
type ModificationOptions = Parameters<typeof useValidatedModification>[0];
type CancellationOptions = Parameters<typeof useCancelOrder>[0];

export type ModifyOrderActionsProps = Pick<
  ModificationOptions,
  | 'refetchRecord'
  | 'levels'
  | 'onModify'
  | 'onNavigationGoBack'
  | 'onDisplayConfirmationModal'
  | 'onDisplayOrderErrorModal'
> &
  Pick<CancellationOptions, 'onDisplayPendingOrderCancelConfirmationModal'> & {
    order: EditableOrder;
    validatedOrder: ValidatedOrder;
    priceField: RefObject<TextInput | null>;
    /** Offset added to a newly selected expiry time for some instruments, in milliseconds. */
    expirationTimeOffset?: number;
    /** Whether the order is no longer pending, for example because it has been executed or cancelled. */
    isGone: boolean;
    formStore$: ModifyOrderFormStore;
    showsLevels: boolean;
    /** Called when the user confirms the cancellation. `symbol` is the instrument's name. */
    onCloseOrderConfirmation: (order: OrderIdentity) => void;
    /** Called after the order has been cancelled. `symbol` is the instrument's name. */
    onCloseOrderFinish: (order: OrderIdentity) => void;
  };

export function ModifyOrderActions({
  order,
  validatedOrder,
  priceField,
  expirationTimeOffset,
  isGone,
  formStore$,
  refetchRecord,
  levels,
  showsLevels,
  onModify,
  onNavigationGoBack,
  onDisplayConfirmationModal,
  onDisplayOrderErrorModal,
  onDisplayPendingOrderCancelConfirmationModal,
  onCloseOrderConfirmation,
  onCloseOrderFinish,
}: ModifyOrderActionsProps) {
  const { lang } = useLocale();
  const { id: orderId, quantity, side, type: orderType, instrument } = order;
  const { id: symbol, name } = instrument;
  // Subscribes to the whole store, so any edit renders the buttons anew with current values.
  const form = useStore(formStore$);
  const shared = { orderId, symbol, name, onDisplayOrderErrorModal };
  const orderIdentity = { symbol: name, id: orderId };

  // Side, type and quantity come from the order as it stands; price, expiry and levels carry the
  // edits.
  const { modify, isModifying, isChecking } = useValidatedModification({
    ...shared,
    refetchRecord,
    levels,
    validateOrder: validatedOrder.validateOrder,
    // Always focuses the price, because the quantity can't be changed.
    focusInvalidField: () => priceField.current?.focus(),
    onModify,
    selectedSide: side,
    selectedOrderType: orderType,
    amount: quantity,
    price: getEditedPrice(form, order),
    expiry: form.expiry,
    originalExpiryDate: order.expiryTime,
    expirationTimeOffset,
    displayPrecision: instrument.displayPrecision,
    onDisplayConfirmationModal,
    onNavigationGoBack,
  });
  const { displayCancelTradeConfirmationModal, cancelOrderLoading } = useCancelOrder({
    ...shared,
    quantity,
    side,
    orderType,
    minTradeSize: instrument.minTradeSize,
    onDisplayPendingOrderCancelConfirmationModal,
    onConfirmButtonPress: () => onCloseOrderConfirmation(orderIdentity),
    // After a failed cancellation the user stays on the form. After a successful one,
    // onCloseOrderFinish runs first and the screen closes last.
    onCancelPendingOrderFinish: (hasFailed) => {
      if (hasFailed) return;
      onCloseOrderFinish(orderIdentity);
      onNavigationGoBack();
    },
  });
  // isChecking is kept apart: it locks the modify button and counts for the loader, but leaves the
  // cancel button enabled during a check.
  const isBusy = isModifying || cancelOrderLoading;
  useLoader(isBusy || isChecking);

  const { takeProfitPriceValid, stopLossPriceValid } = form.riskManagement;
  // Compares with false so that a level without a verdict, undefined for instance, doesn't block.
  // With stopLossPriceValid false the modify button is locked while the levels are shown, but not
  // for that reason once they are hidden.
  const hasInvalidLevels = showsLevels && (takeProfitPriceValid === false || stopLossPriceValid === false);
  return (
    <>
      <FooterButton
        type={ButtonType.Buy}
        title={lang('modify')}
        disabled={
          isGone || isBusy || isChecking || !quantity || Boolean(validatedOrder.invalidField) || hasInvalidLevels
        }
        onPress={() => void modify()}
      />
      <FooterButton
        type={ButtonType.Sell}
        title={lang('cancel_order')}
        disabled={isGone || isBusy}
        onPress={displayCancelTradeConfirmationModal}
      />
    </>
  );
}
