import { type Ref, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { InstrumentTradeSummary } from '../modify-screen/InstrumentTradeSummary';
import { ModifyLayout } from '../modify-screen/ModifyLayout';
import { useChangedElsewhere } from '../modify-screen/useChangedElsewhere';
import { RiskManagement, type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { useHasBeen } from '../../risk-management/useHasBeen';
import { ModifyOrderActions, type ModifyOrderActionsProps } from './ModifyOrderActions';
import { createModifyOrderForm, type ModifyOrderData, type ModifyOrderForm, priceIn } from './modifyOrderForm';
import { ModifyOrderOrderInfo } from './ModifyOrderOrderInfo';

type Props = Omit<ModifyOrderActionsProps, 'formStore$' | 'levels' | 'showsLevels' | 'onModify'> & {
  onDisplayExpirySelectorModal: DisplayExpirySelector;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** The form of a pending order. What the user hasn't touched follows the order. */
export function ModifyOrderComponent({
  onDisplayExpirySelectorModal,
  onDisplayInstrumentInfoModal,
  ...actions
}: Props) {
  const { order, isGone, onNavigationGoBack } = actions;
  const { id: symbol, name, displayPrecision } = order.instrument;
  const [formStore$] = useState(createModifyOrderForm);
  const levels = useRef<RiskManagementHandle>(null);
  const { hasChanged, noteOwn } = useChangedElsewhere(order, displayPrecision);
  // Levels that are or were there are shown until the user hides them.
  const hadLevels = useHasBeen(Boolean(order.takeProfit || order.stopLoss));
  const showsLevels = useStore(formStore$, (form) => form.riskManagementVisibility ?? hadLevels);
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
      actions={
        <ModifyOrderActions
          {...actions}
          formStore$={formStore$}
          levels={levels}
          showsLevels={showsLevels}
          onModify={noteOwn}
        />
      }
      info={
        <ModifyOrderOrderInfo
          formStore$={formStore$}
          order={order}
          onDisplayExpirySelectorModal={onDisplayExpirySelectorModal}
        />
      }
      levels={<Levels formStore$={formStore$} order={order} levels={levels} isShown={showsLevels} />}
    />
  );
}

type LevelsProps = {
  formStore$: ModifyOrderForm;
  order: ModifyOrderData;
  levels: Ref<RiskManagementHandle>;
  isShown: boolean;
};

function Levels({ formStore$, order, levels, isShown }: LevelsProps) {
  const { instrument, side, type, quantity, takeProfit, stopLoss } = order;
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
      enabled={isShown}
      setRiskManagementEnabled={(isVisible) => formStore$.setState({ riskManagementVisibility: isVisible })}
      onValidationChange={(riskManagement) => formStore$.setState({ riskManagement })}
    />
  );
}
