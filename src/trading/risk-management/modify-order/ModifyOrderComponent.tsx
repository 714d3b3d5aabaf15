/*
 * Lays out the screen for changing a pending order and connects its parts through one form store.
 * The entry price and the visibility of the levels are derived from that store together with the
 * order. The levels editor writes its visibility and validation back into the store, while the
 * buttons get the same store and a ref to the editor. A notice appears when the order is gone or
 * was changed elsewhere.
 */
import { type Ref, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { InstrumentTradeSummary } from '../screen/InstrumentTradeSummary';
import { ModifyLayout } from '../screen/ModifyLayout';
import { useChangedElsewhere } from '../screen/useChangedElsewhere';
import { RiskManagement, type RiskManagementHandle } from '../RiskManagement';
import { ModifyOrderActions, type ModifyOrderActionsProps } from './ModifyOrderActions';
import {
  createModifyOrderForm,
  type ModifyOrderData,
  type ModifyOrderForm,
  priceIn,
  showsLevels,
} from './modifyOrderForm';
import { type DisplayExpirySelector, ModifyOrderOrderInfo } from './ModifyOrderOrderInfo';

/**
 * The three omitted props are supplied by this component, so a caller can't pass its own store,
 * editor ref or `onModify`.
 */
type Props = Omit<ModifyOrderActionsProps, 'formStore$' | 'levels' | 'onModify'> & {
  onDisplayExpirySelectorModal: DisplayExpirySelector;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** The form of a pending order. What the user hasn't touched follows the order. */
export function ModifyOrderComponent({
  onDisplayExpirySelectorModal,
  onDisplayInstrumentInfoModal,
  ...actions
}: Props) {
  // Reading these from `actions` doesn't remove them, so the buttons still receive them through
  // the spread below.
  const { order, isGone, onNavigationGoBack } = actions;
  const { id: symbol, name, displayPrecision } = order.instrument;
  // The function is passed without calling it, so React keeps the store of the first render.
  // Calling it here would build a new store on every render and throw it away.
  const [formStore$] = useState(createModifyOrderForm);
  // `RiskManagement` fills this ref once it is mounted. Until then `current` is null, which
  // whoever uses the handle has to expect.
  const levels = useRef<RiskManagementHandle>(null);
  // `noteOwn` goes to the buttons as `onModify`, and `hasChanged` selects a notice. An order that
  // is gone takes precedence: if both are true, the notice is `order_gone`.
  const { hasChanged, noteOwn } = useChangedElsewhere(order, displayPrecision);
  return (
    <ModifyLayout
      header={
        <TradeDirectionHeader
          instrumentDisplayName={name}
          isTradeable={useIsMarketOpen(symbol)}
          symbol={symbol}
          onCancelPress={onNavigationGoBack}
          openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
        />
      }
      summary={
        <InstrumentTradeSummary
          isOrderTicket
          instrument={order.instrument}
          subject={order}
          instrumentName={formatLongName(name)}
          openPrice={useStore(formStore$, (form) => priceIn(form, order))}
        />
      }
      notice={isGone ? 'order_gone' : hasChanged ? 'changed_elsewhere' : undefined}
      actions={<ModifyOrderActions {...actions} formStore$={formStore$} levels={levels} onModify={noteOwn} />}
      info={
        <ModifyOrderOrderInfo
          formStore$={formStore$}
          order={order}
          onDisplayExpirySelectorModal={onDisplayExpirySelectorModal}
        />
      }
      levels={<Levels formStore$={formStore$} order={order} levels={levels} />}
    />
  );
}

type LevelsProps = { formStore$: ModifyOrderForm; order: ModifyOrderData; levels: Ref<RiskManagementHandle> };

/**
 * Subscribes to the visibility of the levels here, so that switching the editor on or off doesn't
 * by itself re-render the parent, which only follows the price.
 */
function Levels({ formStore$, order, levels }: LevelsProps) {
  // The order holds its levels as prices, so both are handed to the editor with the field `PRICE`.
  const { instrument, side, type, quantity, takeProfit, stopLoss } = order;
  // Each callback sets a single key. Zustand merges it into the state, so a new validation result
  // leaves the rest of the form as it was.
  return (
    <RiskManagement
      ref={levels}
      instrument={instrument}
      orderType={type}
      side={side}
      price={useStore(formStore$, (form) => priceIn(form, order))}
      quantity={quantity}
      takeProfit={{ takeProfitValue: takeProfit, takeProfitField: 'PRICE' }}
      stopLoss={{ stopLossValue: stopLoss, stopLossField: 'PRICE' }}
      enabled={useStore(formStore$, (form) => showsLevels(form, order))}
      setRiskManagementEnabled={(isVisible) => formStore$.setState({ riskManagementVisibility: isVisible })}
      onValidationChange={(riskManagement) => formStore$.setState({ riskManagement })}
    />
  );
}
