/*
 * Renders a ticket whose instrument data, rate and validation result are supplied by the caller
 * through source, while the user's input is kept in formStore$. Each field writes its change to
 * the store, and the caller is expected to pass a source that matches it. The footer button runs
 * confirm, which awaits the final check, reads the store again and opens the confirmation with the
 * checked prices. Loading, missing input and invalid levels disable that button. On short screens
 * the header and rate scroll with the form instead of staying above it.
 */
import { type ReactNode, useRef } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { useStore } from 'zustand';
import {
  ButtonType,
  Divider,
  GridBasis,
  type MessageKey,
  OrderInfoType,
  QuantityType,
  QuantityUnit,
  ScrollToScrollView,
  Side,
  TooltipPlacement,
  useLocale,
} from '~/design-system';
import { type ChartStore, TicketChartWithLogs } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { TicketChartWrapper } from '../../chart-news-calendar/chart/TicketChartWrapper';
import { useAccount } from '../../data/account/AccountProvider';
import { calculatePrecision, isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { type FillType } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { type InstrumentRateProps } from '../../markets/rate/InstrumentRateProps';
import { VintageInstrumentRateComponent } from '../../markets/rate/VintageInstrumentRateComponent';
import { useCreateOrder } from '../../order-actions/actions/useCreateOrder';
import { VintageOrderExpiry } from '../../order-controls/expiry/VintageOrderExpiry';
import { OrderQuantity } from '../../order-controls/metrics/OrderQuantity';
import { OrderInfoTemplate } from '../../order-controls/OrderInfoTemplate';
import { OrderTypePicker } from '../../order-controls/OrderTypePicker';
import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { RiskManagement, type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { useRiskManagementVisibility } from '../../risk-management/useRiskManagementVisibility';
import { KeyboardAvoidingContainer } from '~/platform/KeyboardAvoidingContainer';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import { useScreenStatus } from '../../screen-kit/device/useScreenStatus';
import { FooterButton, FooterButtons } from '../modify-screen/FooterButton';
import { useCheckOrderBeforeConfirm } from '../validation/useCheckOrderBeforeConfirm';
import { type ValidatedOrder } from '../validation/useLocalOrderValidation';
import { type TicketProps } from './Ticket';
import { type TicketFormStore, useTicketOrder } from './TicketFormState';

/** Instrument data, and the order's validation result from the device or the GraphQL service. */
export type OlderTicketData = ValidatedOrder & {
  /**
   * Limited to the fields used here, so a data source can feed this ticket without building
   * complete InstrumentDetails.
   */
  instrument: Pick<
    InstrumentDetails,
    'id' | 'displayPrecision' | 'pipLocation' | 'contractSize' | 'profitCurrency' | 'minTradeSize'
  >;
  fillType?: FillType;
  /**
   * The two omitted props are added by the ticket, because the selected side belongs to the form
   * store.
   */
  rate: Omit<InstrumentRateProps, 'selectedSide' | 'onPricePress'>;
  /** Reason why no orders can be placed at the moment. */
  unavailableReason?: MessageKey;
  /** Whether the order can't be validated yet. */
  isWaiting?: boolean;
  /** Price filled in by the refresh button. Undefined or 0 if there is no price yet. */
  marketPrice?: number;
  /**
   * Passed unchanged to RiskManagement.
   */
  engine?: LevelEngine;
};

/**
 * The props that aren't destructured in the component are the modal and navigation callbacks. They
 * are forwarded as a group to useCreateOrder.
 */
type Props = TicketProps & {
  formStore$: TicketFormStore;
  source: OlderTicketData;
  header: ReactNode;
  /** If omitted, the chart log can't be opened. */
  chartStore$?: ChartStore;
};

/**
 * Both levels start in price mode without a value. Being a module constant, it keeps the same
 * nested objects across renders, and "as const" keeps 'PRICE' a literal type.
 */
const emptyLevels = { takeProfit: { takeProfitField: 'PRICE' }, stopLoss: { stopLossField: 'PRICE' } } as const;

/** Order ticket in the older design. A side is always selected, and a single button opens the confirmation. */
export function OlderTicket({ formStore$, source, header, chartStore$, symbol, name, ...callbacks }: Props) {
  const { lang } = useLocale();
  const { currency } = useAccount();
  const { isKeyboardOpen } = useScreenStatus();
  // The fallback to Buy applies to this render only and isn't written to the store. Pressing a
  // price in the rate component is what stores a side from here.
  const { selectedSide = Side.Buy, selectedOrderType, amount, price } = useTicketOrder(formStore$);
  // In this ticket, the visible flag means that the expiry selector is open. OrderExpirySection
  // uses the same flag for its expanded panel and tracks the selector separately.
  const { visible: isExpiryOpen, selectedValue: expiry } = useStore(formStore$, ({ orderExpiry }) => orderExpiry);
  // These flags have three states: undefined until a validation result is reported, then true or
  // false.
  const { takeProfitPriceValid, stopLossPriceValid } = useStore(formStore$, ({ riskManagement }) => riskManagement);
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled: false,
  });
  const { instrument, fillType, rate, unavailableReason, engine } = source;
  // Without a minimum trade size, 0 is used for the volume precision, for the volume field's
  // minimum and as the fallback quantity for risk management.
  const { displayPrecision, minTradeSize = 0 } = instrument;
  const isPending = !isMarketOrder(selectedOrderType);

  // Handle through which the check reaches the risk management section. The two refs below let it
  // focus the field that failed.
  const levels = useRef<RiskManagementHandle>(null);
  const volumeField = useRef<TextInput>(null);
  const priceField = useRef<TextInput>(null);
  // Receives the store itself rather than values from this render. Its loading flag covers the
  // order request, while isChecking below covers the validation before it.
  const { displayConfirmationModal, displayExpiryText, mutationLoading } = useCreateOrder({
    ...callbacks,
    ticket: formStore$,
    symbol,
    name,
    displayPrecision,
    fillType,
  });
  // The check resolves to the level prices, or to a falsy value if the order must not continue.
  const { check, isChecking } = useCheckOrderBeforeConfirm({
    levels,
    validateOrder: source.validateOrder,
    // Only 'volume' selects the volume field. Every other field name focuses the price.
    focusInvalidField: (field) => (field === 'volume' ? volumeField : priceField).current?.focus(),
    onDisplayOrderErrorModal: callbacks.onDisplayOrderErrorModal,
  });
  // Covers validation and sending together, so the loader and the disabled button span both phases
  // and a second press can't start another order in between.
  const isBusy = mutationLoading || isChecking;
  useLoader(isBusy);

  // The store is read after the await, because the user can still edit the form during the check.
  // The checked prices are spread last, so they override fields of the same name in the form.
  const confirm = async () => {
    const prices = await check();
    const form = formStore$.getState();
    if (prices) displayConfirmationModal({ ...form, expiry: form.orderExpiry.selectedValue, ...prices });
  };
  // The store merges only top-level keys. Without spreading orderExpiry, changing the flag would
  // drop the selected expiry.
  const setExpiryOpen = (visible: boolean) =>
    formStore$.setState(({ orderExpiry }) => ({ orderExpiry: { ...orderExpiry, visible } }));

  // Compares with false, because undefined means not validated yet and must not block the order.
  // For example, a stop loss flag of false blocks the button while the section is enabled, but not
  // once it's switched off.
  const hasInvalidLevels = riskManagementVisiblity && (takeProfitPriceValid === false || stopLossPriceValid === false);
  // An amount or price of 0 counts as missing. A market order with amount 0.1 is complete without
  // a price, while a limit order with amount 0.1 also needs one.
  const isIncomplete = !amount || (isPending && !price);
  const isShortScreen = useIsShortScreen();
  // Created once and placed in one of two positions below: fixed above the scroll view, or as its
  // first item on short screens, where a fixed section would leave too little room for the form.
  const marketSection = (
    <>
      {header}
      <View style={styles.rate}>
        <VintageInstrumentRateComponent
          {...rate}
          selectedSide={selectedSide}
          onPricePress={(side) => formStore$.setState({ selectedSide: side })}
        />
      </View>
      <Divider />
    </>
  );
  // Taps on controls still work while the keyboard is open, and dragging closes it. The footer is
  // removed during typing to leave room for the fields. If there is an unavailable reason, it
  // replaces the button title and also disables the button. Risk management gets a price only for
  // pending orders, and the minimum trade size stands in for an empty amount, so levels can be
  // worked out before a volume is entered. The refresh button leaves the price alone if the market
  // price is undefined or 0.
  return (
    <KeyboardAvoidingContainer>
      {!isShortScreen && marketSection}
      <ScrollToScrollView
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => Keyboard.dismiss()}
        contentContainerStyle={styles.content}
      >
        {isShortScreen && marketSection}
        <TicketChartWrapper>
          <TicketChartWithLogs
            chartStore$={chartStore$}
            symbol={symbol}
            handleFullScreen={callbacks.onDisplayFullScreenChart}
            onDisplayCandleIntervalSelectorModal={callbacks.onDisplayCandleIntervalSelectorModal}
          />
        </TicketChartWrapper>
        <OrderInfoTemplate
          orderType={selectedOrderType}
          orderTypePicker={
            <OrderTypePicker
              value={selectedOrderType}
              onChange={(next) => formStore$.setState({ selectedOrderType: next })}
            />
          }
          orderQuantity={
            <OrderQuantity
              ref={volumeField}
              value={amount}
              onChange={(next) => formStore$.setState({ amount: next })}
              quantityType={QuantityType.Volume}
              quantityUnit={QuantityUnit.Lots}
              orderInfoType={OrderInfoType.TradeValue}
              orderType={selectedOrderType}
              currency={currency}
              precision={calculatePrecision(minTradeSize, symbol)}
              symbol={symbol}
              pipValue={source.onePipValue}
              tradeValue={source.tradeValue}
              minimumTradeSize={minTradeSize}
              message={source.volumeMessage}
              tooltipPlacement={TooltipPlacement.Top}
            />
          }
          orderExpiry={
            <VintageOrderExpiry
              ref={priceField}
              value={price}
              onChange={(next) => formStore$.setState({ price: next })}
              onRefreshButtonPress={() => source.marketPrice && formStore$.setState({ price: source.marketPrice })}
              orderDirection={PembloSideToOrderDirection[selectedSide]}
              precision={displayPrecision}
              showTrailingZeros
              message={source.priceMessage}
              tooltipPlacement={TooltipPlacement.Top}
              selectedExpiryDuration={displayExpiryText(expiry)}
              isExpirySelectorVisible={isExpiryOpen}
              onChevronPress={() => {
                // Set before the modal opens, so the field shows its selector as open until
                // hideExpirySelector is called.
                setExpiryOpen(true);
                callbacks.onDisplayExpirySelectorModal({
                  // Called later from the modal, so it updates from the store's current expiry
                  // state instead of the values captured at the press.
                  handleExpiryChange: (selectedValue) =>
                    formStore$.setState(({ orderExpiry }) => ({ orderExpiry: { ...orderExpiry, selectedValue } })),
                  selectedExpiryDate: expiry,
                  // Resets only the flag. The choice is stored separately by handleExpiryChange,
                  // so closing without a choice keeps the previous expiry.
                  hideExpirySelector: () => setExpiryOpen(false),
                });
              }}
            />
          }
        />
        <View style={styles.levels}>
          <Divider />
          <RiskManagement
            {...emptyLevels}
            ref={levels}
            instrument={instrument}
            orderType={selectedOrderType}
            side={selectedSide}
            price={isPending ? price : undefined}
            quantity={amount || minTradeSize}
            enabled={riskManagementVisiblity}
            setRiskManagementEnabled={setRiskManagementVisibility}
            onValidationChange={(validity) =>
              formStore$.setState(({ riskManagement }) => ({ riskManagement: { ...riskManagement, ...validity } }))
            }
            engine={engine}
          />
        </View>
      </ScrollToScrollView>
      {!isKeyboardOpen && (
        <FooterButtons>
          <FooterButton
            type={isSideBuy(selectedSide) ? ButtonType.Buy : ButtonType.Sell}
            title={lang(unavailableReason ?? (isSideBuy(selectedSide) ? 'buy' : 'sell'))}
            disabled={
              Boolean(unavailableReason ?? source.invalidField) ||
              source.isWaiting ||
              isIncomplete ||
              hasInvalidLevels ||
              isBusy
            }
            onPress={() => void confirm()}
          />
        </FooterButtons>
      )}
    </KeyboardAvoidingContainer>
  );
}

const styles = StyleSheet.create({
  rate: { paddingHorizontal: 2 * GridBasis, paddingBottom: GridBasis },
  content: { paddingHorizontal: GridBasis, paddingBottom: 2 * GridBasis },
  levels: { gap: GridBasis, paddingHorizontal: GridBasis },
});
