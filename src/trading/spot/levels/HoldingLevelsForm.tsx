import { type ReactNode, useRef, useState } from 'react';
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
import { type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { FooterButton } from '../../order-entry/modify-screen/FooterButton';
import { useDetectExternalChanges } from '../../order-entry/modify-screen/useDetectExternalChanges';
import { type RefetchRecord } from '../../order-entry/modify-screen/useRefetchRecord';
import { useValidatedModification } from '../../order-entry/modify-screen/useValidatedModification';
import { type ValidateOrder } from '../../order-entry/validation/useCheckOrderBeforeConfirm';
import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';
import { RiskManagement, type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { useRiskManagementVisibility } from '../../risk-management/useRiskManagementVisibility';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import {
  LiveInstrumentRate,
  OrderLayout,
  type OrderScreenInstrument,
  type OrderScreenProps,
} from '../order-screen/OrderLayout';
import { skipConfirmation } from '../pending-orders/Order';

export type HoldingLevelsScreenProps = OrderScreenProps & {
  onDisplayOrderErrorModal: DisplayOrderError;
  onGotoPendingOrders: () => void;
};

type Props = HoldingLevelsScreenProps & {
  trade: Pick<PortfolioTrade, 'id' | 'direction' | 'price' | 'quantity' | 'takeProfit' | 'stopLoss'>;
  instrument: OrderScreenInstrument & Pick<InstrumentDetails, 'pipLocation' | 'contractSize' | 'profitCurrency'>;
  isGone: boolean;
  refetchRecord?: RefetchRecord;
  /**
   * Whether a pending order already sells the coin. In that case, the holding can't have a take profit or stop loss,
   * because they would sell it, too.
   */
  hasPendingSellOrder: boolean;
  /** Card with the holding's quantity and value. */
  card: ReactNode;
  engine: LevelEngine;
  /** Error message if the holding's quantity doesn't allow a take profit or stop loss. */
  quantityMessage?: string;
  validateOrder?: ValidateOrder;
};

/** Form for a holding's take profit and stop loss. Works with data from the gateway and the GraphQL service. */
export function HoldingLevelsForm({
  trade,
  instrument,
  isGone,
  refetchRecord,
  hasPendingSellOrder,
  card,
  engine,
  quantityMessage,
  validateOrder,
  onGotoPendingOrders,
  onDisplayOrderErrorModal,
  ...screen
}: Props) {
  const { lang } = useLocale();
  const { id: symbol, name, displayPrecision } = instrument;
  const { direction, price, quantity, takeProfit, stopLoss } = trade;
  const side = TradeDirectionToPembloSide[direction];
  const levels = useRef<RiskManagementHandle>(null);
  const [validity, setValidity] = useState<RiskManagementValidity>();
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled: Boolean(takeProfit || stopLoss),
  });
  const { hasChanged, recordOwnChange } = useDetectExternalChanges(trade, displayPrecision);
  const isEditedSincePress = useRef(false);
  const { modify, isModifying, isChecking } = useValidatedModification(
    {
      refetchRecord,
      levels,
      // Saving with a closed panel removes the levels. This needs no validation, because it is possible with any
      // quantity.
      validateOrder: riskManagementVisiblity ? validateOrder : undefined,
      onModify: recordOwnChange,
      orderId: trade.id,
      symbol,
      name,
      selectedSide: side,
      selectedOrderType: OrderType.Market,
      amount: quantity,
      price,
      displayPrecision,
      // Validating the form takes a moment. If the user edits it in the meantime, the changes are only sent when the
      // user presses the button again.
      onDisplayConfirmationModal: (sheet) => {
        if (!isEditedSincePress.current) skipConfirmation(sheet);
      },
      onDisplayOrderErrorModal,
      onNavigationGoBack: screen.onNavigationGoBack,
    },
    { allowsEmpty: true },
  );
  const isShortScreen = useIsShortScreen();
  const isBusy = isModifying || isChecking;
  useLoader(isBusy);
  const quantityError = riskManagementVisiblity ? quantityMessage : undefined;
  const hasInvalidLevel = validity?.takeProfitPriceValid === false || validity?.stopLossPriceValid === false;
  const warning = isGone ? lang('trade_gone') : hasChanged ? lang('changed_elsewhere') : quantityError;
  return (
    <OrderLayout
      {...screen}
      instrument={instrument}
      rate={
        <LiveInstrumentRate
          instrument={instrument}
          selectedSide={Side.Buy}
          sellDisabled
          onPricePress={() => undefined}
        />
      }
      actions={
        hasPendingSellOrder ? (
          <View style={styles.sale}>
            <Text size={TextSize.size14} align={TextAlign.Center}>
              {lang('risk_management_warning_message')}
            </Text>
            {/* On a short screen, `FooterButton` uses flex to set its width, so it has to be in a row. */}
            <View style={isShortScreen && styles.row}>
              <FooterButton type={ButtonType.Buy} title={lang('go_to_pending_orders')} onPress={onGotoPendingOrders} />
            </View>
          </View>
        ) : (
          <FooterButton
            type={ButtonType.Buy}
            title={lang('save_changes')}
            disabled={
              isGone || isBusy || !quantity || Boolean(quantityError) || (riskManagementVisiblity && hasInvalidLevel)
            }
            onPress={() => {
              isEditedSincePress.current = false;
              void modify();
            }}
          />
        )
      }
    >
      <View style={styles.form}>
        {warning && <InlineNotification shouldAnnounce status={InlineNotificationStatus.Warning} body={warning} />}
        {card}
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
          onEdit={() => {
            isEditedSincePress.current = true;
          }}
          engine={engine}
        />
      </View>
    </OrderLayout>
  );
}

const styles = StyleSheet.create({
  form: { padding: GridBasis },
  sale: { flexShrink: 1, gap: GridBasis },
  row: { flexDirection: 'row' },
});
