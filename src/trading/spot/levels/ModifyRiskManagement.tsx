import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ButtonType,
  Divider,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  OrderType,
  Side,
  Text,
  TextAlign,
  TextSize,
  useLocale,
} from '~/design-system';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { type PortfolioTrade } from '../../data/portfolio/records';
import { usePendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { rowsOf } from '../../data/portfolio/useRowPages';
import { type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { FootButton } from '../../order-entry/modify-screen/FootButton';
import { Missing } from '../../order-entry/modify-screen/Missing';
import { useChangedElsewhere } from '../../order-entry/modify-screen/useChangedElsewhere';
import { useModification } from '../../order-entry/modify-screen/useModification';
import { useWatchedTrade } from '../../order-entry/modify-screen/useWatchedTrade';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';
import { RiskManagement, type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { useRiskManagementVisibility } from '../../risk-management/useRiskManagementVisibility';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { LiveRate, OrderLayout, type OrderScreenProps } from '../order-screen/OrderLayout';
import { withoutAsking } from '../pending-orders/Order';
import { spotLevels } from './spotLevels';

type Sheets = OrderScreenProps & {
  onDisplayOrderErrorModal: DisplayOrderError;
  onGotoPendingOrders: () => void;
};

export type ModifyRiskManagementProps = Sheets & { tradeId: string };

/** So many pending orders are looked at for one that sells the coin. */
const PENDING_LIMIT = 100;

/** Sets or removes the take profit and stop loss of a holding. */
export function ModifyRiskManagement({ tradeId, onDisplayOrderErrorModal, ...screen }: ModifyRiskManagementProps) {
  const { trade, instrument, isGone, missing, readAgain } = useWatchedTrade(tradeId, 'ModifyRiskManagement');
  if (!trade || !instrument)
    return <Missing {...missing} title="risk_management" onNavigationGoBack={screen.onNavigationGoBack} />;
  return (
    <Form
      {...screen}
      trade={trade}
      instrument={instrument}
      isGone={isGone}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}

type FormProps = Sheets & { trade: PortfolioTrade; instrument: InstrumentDetails; isGone: boolean };

function Form({ trade, instrument, isGone, onGotoPendingOrders, onDisplayOrderErrorModal, ...screen }: FormProps) {
  const { lang } = useLocale();
  const { id: symbol, name, displayPrecision } = instrument;
  const { direction, price, quantity, takeProfit, stopLoss } = trade;
  const side = TradeDirectionToPembloSide[direction];
  const pending = usePendingOrdersQuery(PENDING_LIMIT);
  useLoader(pending.isFetching);
  const isOnSale = rowsOf(pending.data)?.some((order) => order.instrument === symbol && order.side === Side.Sell);

  const levels = useRef<RiskManagementHandle>(null);
  const [validity, setValidity] = useState<RiskManagementValidity>();
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled: Boolean(takeProfit || stopLoss),
  });
  const { hasChanged, noteOwn } = useChangedElsewhere(trade, displayPrecision);
  const { modify, isModifying } = useModification(
    {
      levels,
      onModify: noteOwn,
      orderId: trade.id,
      symbol,
      name,
      selectedSide: side,
      selectedOrderType: OrderType.Market,
      amount: quantity,
      price,
      displayPrecision,
      onDisplayConfirmationModal: withoutAsking,
      onDisplayOrderErrorModal,
      onNavigationGoBack: screen.onNavigationGoBack,
    },
    { allowsEmpty: true },
  );
  useLoader(isModifying);
  const isWrong = validity?.takeProfitPriceValid === false || validity?.stopLossPriceValid === false;
  const notice = isGone ? 'trade_gone' : hasChanged ? 'changed_elsewhere' : undefined;
  return (
    <OrderLayout
      {...screen}
      instrument={instrument}
      rate={<LiveRate instrument={instrument} selectedSide={Side.Buy} sellDisabled onPricePress={() => undefined} />}
      actions={
        isOnSale ? (
          <>
            <Text size={TextSize.size14} align={TextAlign.Center}>
              {lang('risk_management_warning_message')}
            </Text>
            <FootButton type={ButtonType.Buy} title={lang('go_to_pending_orders')} onPress={onGotoPendingOrders} />
          </>
        ) : (
          <FootButton
            type={ButtonType.Buy}
            title={lang('save_changes')}
            disabled={isGone || isModifying || !quantity || (riskManagementVisiblity && isWrong)}
            onPress={() => void modify()}
          />
        )
      }
    >
      <View style={styles.form}>
        {notice && <InlineNotification status={InlineNotificationStatus.Warning} body={lang(notice)} />}
        <HoldingAmountCard instrument={instrument} />
        <Divider margin={[1, 0]} />
        <RiskManagement
          ref={levels}
          instrument={instrument}
          side={side}
          price={price}
          quantity={quantity}
          takeProfit={{ takeProfitValue: takeProfit, takeProfitField: 'PRICE' }}
          stopLoss={{ stopLossValue: stopLoss, stopLossField: 'PRICE' }}
          enabled={riskManagementVisiblity}
          setRiskManagementEnabled={setRiskManagementVisibility}
          onValidationChange={setValidity}
          engine={spotLevels}
        />
      </View>
    </OrderLayout>
  );
}

const styles = StyleSheet.create({ form: { padding: GridBasis } });
