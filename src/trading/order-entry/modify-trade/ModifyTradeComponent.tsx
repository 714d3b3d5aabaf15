import { useRef, useState } from 'react';
import { LiveVintageTradeSummary } from '../../components/trade-summary/LiveVintageTradeSummary';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { useFlag } from '../../data/flags/useFlag';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';
import { RiskManagement, type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { InstrumentTradeSummary } from '../modify-screen/InstrumentTradeSummary';
import { ModifyLayout } from '../modify-screen/ModifyLayout';
import { useChangedElsewhere } from '../modify-screen/useChangedElsewhere';
import { useRiskManagementVisibility } from '../../risk-management/useRiskManagementVisibility';
import { ModifyTradeActions, type ModifyTradeActionsProps } from './ModifyTradeActions';
import { ModifyTradeOrderInfo } from './ModifyTradeOrderInfo';

type Props = Omit<
  ModifyTradeActionsProps,
  'isModifyDisabled' | 'isCloseDisabled' | 'isMarketOpen' | 'levels' | 'onModify'
> & {
  /** It was closed meanwhile. */
  isGone: boolean;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** The form of an open trade. Levels that the user hasn't touched follow the trade. */
export function ModifyTradeComponent({ isGone, onDisplayInstrumentInfoModal, ...actions }: Props) {
  const { trade, instrument } = actions.trade;
  const { direction, price, quantity, takeProfit, stopLoss } = trade;
  const { id: symbol, name, displayPrecision } = instrument;

  const levels = useRef<RiskManagementHandle>(null);
  const [validity, setValidity] = useState<RiskManagementValidity>();
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled: Boolean(takeProfit || stopLoss),
  });
  const isWrong = validity?.takeProfitPriceValid === false || validity?.stopLossPriceValid === false;

  const { hasChanged, noteOwn } = useChangedElsewhere(trade, displayPrecision);
  const isMarketOpen = useIsMarketOpen(symbol);
  return (
    <ModifyLayout
      header={
        <TradeDirectionHeader
          instrumentDisplayName={name}
          isTradeable={isMarketOpen}
          symbol={symbol}
          onCancelPress={actions.onNavigationGoBack}
          openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
        />
      }
      summary={
        useFlag('currentDesign') ? (
          <InstrumentTradeSummary instrument={instrument} subject={trade} />
        ) : (
          <LiveVintageTradeSummary instrument={instrument} trade={trade} />
        )
      }
      notice={isGone ? 'trade_gone' : hasChanged ? 'changed_elsewhere' : undefined}
      actions={
        <ModifyTradeActions
          {...actions}
          levels={levels}
          onModify={noteOwn}
          isModifyDisabled={isGone || !quantity || (riskManagementVisiblity && isWrong)}
          isCloseDisabled={isGone}
          isMarketOpen={isMarketOpen}
        />
      }
      info={<ModifyTradeOrderInfo quantity={quantity} price={price} direction={direction} instrument={instrument} />}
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
        />
      }
    />
  );
}
