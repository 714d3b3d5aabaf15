/*
 * Lays out the trade form for both back ends and decides when its buttons work. `RiskManagement`
 * owns the level inputs: it reports their validity through a callback and exposes a handle through
 * the `levels` ref, which the action buttons use when Modify is pressed. The trade itself comes
 * from the props, so a reloaded trade flows through here to the inputs and to the detection of
 * external changes.
 */
import { type ReactNode, useRef, useState } from 'react';
import { useLocale } from '~/design-system';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';
import { RiskManagement, type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { useRiskManagementVisibility } from '../../risk-management/useRiskManagementVisibility';
import { ModifyScreenLayout } from '../modify-screen/ModifyScreenLayout';
import { useDetectExternalChanges } from '../modify-screen/useDetectExternalChanges';
import { getLevelErrorMessage } from '../validation/getLevelErrorMessage';
import { ModifyTradeActions, type ModifyTradeActionsProps } from './ModifyTradeActions';
import { ModifyTradeOrderInfo } from './ModifyTradeOrderInfo';

export type ModifyTradeFormProps = Omit<
  ModifyTradeActionsProps,
  'isModifyDisabled' | 'isCloseDisabled' | 'isMarketOpen' | 'levels' | 'onModify' | 'validateOrder'
> & {
  /** Whether the trade has already been closed. */
  isGone: boolean;
};

type Props = ModifyTradeFormProps &
  Pick<ModifyTradeActionsProps, 'isMarketOpen' | 'validateOrder'> & {
    header: ReactNode;
    summary: ReactNode;
    onePipValue?: number;
    tradeValue?: number;
    /** Whether the form is waiting for the service. Until it responds, the trade can't be modified or closed. */
    isWaiting?: boolean;
    /**
     * Without an engine, `RiskManagement` receives undefined, as it does from
     * `ModifyTradeComponent`.
     */
    engine?: LevelEngine;
  };

/**
 * Form for changing an open trade, for both back ends. Fields that the user hasn't edited are updated when the trade
 * changes.
 */
export function ModifyTradeForm({
  isGone,
  isMarketOpen,
  header,
  summary,
  onePipValue,
  tradeValue,
  isWaiting = false,
  engine,
  ...actions
}: Props) {
  const { lang } = useLocale();
  const { trade, instrument } = actions.trade;
  const { direction, price, quantity, takeProfit, stopLoss } = trade;
  const levels = useRef<RiskManagementHandle>(null);
  const [validity, setValidity] = useState<RiskManagementValidity>();
  // Risk management counts as enabled if the trade has at least one level. Null and 0 both mean
  // that there is none.
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled: Boolean(takeProfit || stopLoss),
  });
  // Compares with `false` because the validity is undefined until the first report, and a level
  // that hasn't been judged yet shouldn't block Modify.
  const hasInvalidLevels = validity?.takeProfitPriceValid === false || validity?.stopLossPriceValid === false;
  const levelError = validity?.levelError;
  // `recordOwnChange` is passed on as `onModify`, which tells the detection about the values that
  // the user is about to send. Without it, the user's own change would come back with the next
  // reload and look like one from another device.
  const { hasChanged, recordOwnChange } = useDetectExternalChanges(trade, instrument.displayPrecision);
  const isDisabled = isGone || isWaiting;
  // Invalid levels block Modify only while risk management is switched on, so switching it off
  // lets the user save the trade without them. They never block closing. A trade that is gone
  // hides the level error, and its notice takes priority over the one about external changes.
  return (
    <ModifyScreenLayout
      header={header}
      summary={summary}
      validationError={
        !isGone && riskManagementVisiblity && levelError?.message ? getLevelErrorMessage(levelError, lang) : undefined
      }
      notice={isGone ? 'trade_gone' : hasChanged ? 'changed_elsewhere' : undefined}
      actions={
        <ModifyTradeActions
          {...actions}
          levels={levels}
          onModify={recordOwnChange}
          isModifyDisabled={isDisabled || !quantity || (riskManagementVisiblity && hasInvalidLevels)}
          isCloseDisabled={isDisabled}
          isMarketOpen={isMarketOpen}
        />
      }
      info={
        <ModifyTradeOrderInfo
          quantity={quantity}
          instrument={instrument}
          onePipValue={onePipValue}
          tradeValue={tradeValue}
        />
      }
      levels={
        <RiskManagement
          ref={levels}
          instrument={instrument}
          side={TradeDirectionToPembloSide[direction]}
          price={price}
          quantity={quantity}
          takeProfit={{ takeProfitValue: takeProfit, takeProfitField: 'PRICE' }}
          stopLoss={{ stopLossValue: stopLoss, stopLossField: 'PRICE' }}
          enabled={riskManagementVisiblity}
          setRiskManagementEnabled={setRiskManagementVisibility}
          onValidationChange={setValidity}
          engine={engine}
        />
      }
    />
  );
}
