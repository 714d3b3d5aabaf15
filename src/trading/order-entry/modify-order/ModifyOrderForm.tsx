/*
 * Builds the screen content for changing a pending order by filling the slots of the modify layout
 * with a header, a summary, the order fields, the levels and the buttons. Edits live in the store
 * passed in as `formStore$`: the order fields write price and expiry there, the levels section
 * writes its validity there, and this component reads both back to choose the error shown above
 * the buttons. The two refs connect the buttons to the levels section and the price input. Values
 * reported through `onModify` are remembered, so that their arrival in `order` isn't announced as
 * a change made elsewhere.
 */
import { type ReactNode, useRef } from 'react';
import { useStore } from 'zustand';
import { type TextInput } from 'react-native';
import { useLocale } from '~/design-system';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { RiskManagement, type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { ModifyScreenLayout } from '../modify-screen/ModifyScreenLayout';
import { useDetectExternalChanges } from '../modify-screen/useDetectExternalChanges';
import { getLevelErrorMessage } from '../validation/getLevelErrorMessage';
import { type ValidatedOrder } from '../validation/useLocalOrderValidation';
import { ModifyOrderActions, type ModifyOrderActionsProps } from './ModifyOrderActions';
import { getEditedPrice, type ModifyOrderFormStore as Form } from './modifyOrderFormStore';
import { ModifyOrderOrderInfo } from './ModifyOrderOrderInfo';

/**
 * The omitted props are the ones this form passes to `ModifyOrderActions` itself. `validatedOrder`
 * comes back in `Props` below, because the calling component has to compute it.
 */
export type ModifyOrderFormProps = Omit<
  ModifyOrderActionsProps,
  'levels' | 'showsLevels' | 'onModify' | 'validatedOrder' | 'priceField'
> & {
  formStore$: Form;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

type Props = ModifyOrderFormProps & {
  header: ReactNode;
  summary: ReactNode;
  validatedOrder: ValidatedOrder;
  /** Price filled in by the refresh button. Undefined if there is no price yet. */
  currentPrice?: number;
  showsLevels: boolean;
  onShowLevels: (isVisible: boolean) => void;
  engine?: LevelEngine;
};

/**
 * Form for changing a pending order, shared by all designs. Fields that the user hasn't edited are updated when the
 * order changes.
 */
export function ModifyOrderForm({
  header,
  summary,
  validatedOrder,
  currentPrice,
  showsLevels,
  onShowLevels,
  engine,
  onDisplayExpirySelectorModal,
  ...actions
}: Props) {
  const { lang } = useLocale();
  // Read from `actions` instead of the parameter list, because the rest object is spread into
  // `ModifyOrderActions` and must still contain these three.
  const { order, isGone, formStore$ } = actions;
  const { instrument, side, type, quantity, takeProfit, stopLoss } = order;
  // With an order price of 1.25, an untouched field gives 1.25 and follows later updates of the
  // order, a field edited to 1.3 gives 1.3, and an emptied field gives undefined.
  const price = useStore(formStore$, (form) => getEditedPrice(form, order));
  const levels = useRef<RiskManagementHandle>(null);
  const priceField = useRef<TextInput>(null);
  const { hasChanged, recordOwnChange } = useDetectExternalChanges(order, instrument.displayPrecision);
  // A price of 0 is falsy too, so it gets the same message as an empty field.
  const priceError = price ? validatedOrder.priceMessage : lang('price_missing');
  // The store can still hold a level error after the levels are hidden, so it is ignored unless
  // they are visible.
  const levelError = useStore(formStore$, ({ riskManagement }) =>
    showsLevels ? riskManagement.levelError : undefined,
  );
  // Once the order is gone, its notice replaces any validation error and takes precedence over the
  // notice about changes. Otherwise a price error hides a level error, as there is room for only
  // one message.
  return (
    <ModifyScreenLayout
      header={header}
      summary={summary}
      validationError={
        isGone ? undefined : priceError || (levelError?.message && getLevelErrorMessage(levelError, lang))
      }
      notice={isGone ? 'order_gone' : hasChanged ? 'changed_elsewhere' : undefined}
      actions={
        <ModifyOrderActions
          {...actions}
          validatedOrder={validatedOrder}
          levels={levels}
          priceField={priceField}
          showsLevels={showsLevels}
          onModify={recordOwnChange}
        />
      }
      info={
        <ModifyOrderOrderInfo
          ref={priceField}
          formStore$={formStore$}
          order={order}
          validatedOrder={validatedOrder}
          currentPrice={currentPrice}
          onDisplayExpirySelectorModal={onDisplayExpirySelectorModal}
        />
      }
      levels={
        <RiskManagement
          ref={levels}
          instrument={instrument}
          orderType={type}
          side={side}
          price={price}
          quantity={quantity}
          takeProfit={{ takeProfitValue: takeProfit, takeProfitField: 'PRICE' }}
          stopLoss={{ stopLossValue: stopLoss, stopLossField: 'PRICE' }}
          enabled={showsLevels}
          setRiskManagementEnabled={onShowLevels}
          onValidationChange={(riskManagement) => formStore$.setState({ riskManagement })}
          engine={engine}
        />
      }
    />
  );
}
