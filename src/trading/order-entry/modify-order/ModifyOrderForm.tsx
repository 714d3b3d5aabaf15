import { type ReactNode, useRef } from 'react';
import { useStore } from 'zustand';
import { type TextInput } from 'react-native';
import { useLocale } from '~/design-system';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { RiskManagement, type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { ModifyLayout } from '../modify-screen/ModifyLayout';
import { useChangedElsewhere } from '../modify-screen/useChangedElsewhere';
import { levelFaultText } from '../validation/levelFaultText';
import { type JudgedOrder } from '../validation/useLocalOrder';
import { ModifyOrderActions, type ModifyOrderActionsProps } from './ModifyOrderActions';
import { type ModifyOrderForm as Form, priceIn } from './orderChanges';
import { ModifyOrderOrderInfo } from './ModifyOrderOrderInfo';

export type ModifyOrderFormProps = Omit<
  ModifyOrderActionsProps,
  'levels' | 'showsLevels' | 'onModify' | 'judged' | 'priceField'
> & {
  formStore$: Form;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
};

type Props = ModifyOrderFormProps & {
  header: ReactNode;
  summary: ReactNode;
  judged: JudgedOrder;
  /** For the refresh button; nothing while there is none. */
  currentPrice?: number;
  showsLevels: boolean;
  onShowLevels: (isVisible: boolean) => void;
  engine?: LevelEngine;
};

/** The form of a pending order, in every design. What the user hasn't touched follows the order. */
export function ModifyOrderForm({
  header,
  summary,
  judged,
  currentPrice,
  showsLevels,
  onShowLevels,
  engine,
  onDisplayExpirySelectorModal,
  ...actions
}: Props) {
  const { lang } = useLocale();
  const { order, isGone, formStore$ } = actions;
  const { instrument, side, type, quantity, takeProfit, stopLoss } = order;
  const price = useStore(formStore$, (form) => priceIn(form, order));
  const levels = useRef<RiskManagementHandle>(null);
  const priceField = useRef<TextInput>(null);
  const { hasChanged, noteOwn } = useChangedElsewhere(order, instrument.displayPrecision);
  const priceFault = price ? judged.priceMessage : lang('price_missing');
  const levelFault = useStore(formStore$, ({ riskManagement }) => (showsLevels ? riskManagement.fault : undefined));
  return (
    <ModifyLayout
      header={header}
      summary={summary}
      obstacle={isGone ? undefined : priceFault || (levelFault?.message && levelFaultText(levelFault, lang))}
      notice={isGone ? 'order_gone' : hasChanged ? 'changed_elsewhere' : undefined}
      actions={
        <ModifyOrderActions
          {...actions}
          judged={judged}
          levels={levels}
          priceField={priceField}
          showsLevels={showsLevels}
          onModify={noteOwn}
        />
      }
      info={
        <ModifyOrderOrderInfo
          ref={priceField}
          formStore$={formStore$}
          order={order}
          judged={judged}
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
