import { type RefObject } from 'react';
import { type TextInput } from 'react-native';
import { useStore } from 'zustand';
import { ButtonType, useLocale } from '~/design-system';
import { useLoader } from '../../data/loader/loaders';
import { useCancelOrder } from '../../order-actions/actions/useCancelOrder';
import { FootButton } from '../modify-screen/FootButton';
import { useModification } from '../modify-screen/useModification';
import { type JudgedOrder } from '../validation/useLocalOrder';
import { type ChangeableOrder, type ModifyOrderForm, priceIn } from './orderChanges';

type Named = { symbol: string; id: string };
type Modification = Parameters<typeof useModification>[0];
type Cancellation = Parameters<typeof useCancelOrder>[0];

export type ModifyOrderActionsProps = Pick<
  Modification,
  'lookAgain' | 'levels' | 'onModify' | 'onNavigationGoBack' | 'onDisplayConfirmationModal' | 'onDisplayOrderErrorModal'
> &
  Pick<Cancellation, 'onDisplayPendingOrderCancelConfirmationModal'> & {
    order: ChangeableOrder;
    judged: JudgedOrder;
    priceField: RefObject<TextInput | null>;
    /** Some instruments count a newly chosen expiry from a time of their own. In milliseconds. */
    expirationTimeOffset?: number;
    /** It was executed or cancelled meanwhile. */
    isGone: boolean;
    formStore$: ModifyOrderForm;
    showsLevels: boolean;
    /** The user has accepted the cancellation, and it has been carried out; both get the instrument's name. */
    onCloseOrderConfirmation: (order: Named) => void;
    onCloseOrderFinish: (order: Named) => void;
  };

/** Sends the change of a pending order, or takes the order back. */
export function ModifyOrderActions({
  order,
  judged,
  priceField,
  expirationTimeOffset,
  isGone,
  formStore$,
  lookAgain,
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
  const form = useStore(formStore$);
  const shared = { orderId, symbol, name, onDisplayOrderErrorModal };
  const named = { symbol: name, id: orderId };

  const { modify, isModifying, isChecking } = useModification({
    ...shared,
    lookAgain,
    levels,
    judge: judged.judge,
    // The quantity can't be changed.
    showFault: () => priceField.current?.focus(),
    onModify,
    selectedSide: side,
    selectedOrderType: orderType,
    amount: quantity,
    price: priceIn(form, order),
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
    onConfirmButtonPress: () => onCloseOrderConfirmation(named),
    onCancelPendingOrderFinish: (hasFailed) => {
      if (hasFailed) return;
      onCloseOrderFinish(named);
      onNavigationGoBack();
    },
  });
  const isBusy = isModifying || cancelOrderLoading;
  useLoader(isBusy || isChecking);

  const { takeProfitPriceValid, stopLossPriceValid } = form.riskManagement;
  const areLevelsWrong = showsLevels && (takeProfitPriceValid === false || stopLossPriceValid === false);
  return (
    <>
      <FootButton
        type={ButtonType.Buy}
        title={lang('modify')}
        disabled={isGone || isBusy || isChecking || !quantity || Boolean(judged.fault) || areLevelsWrong}
        onPress={() => void modify()}
      />
      <FootButton
        type={ButtonType.Sell}
        title={lang('cancel_order')}
        disabled={isGone || isBusy}
        onPress={displayCancelTradeConfirmationModal}
      />
    </>
  );
}
