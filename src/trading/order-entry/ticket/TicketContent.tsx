/*
 * Lays out the order form and connects each field to the form store. The order type decides which
 * parts are mounted: the entry price and expiry appear only for pending orders, and risk
 * management only once a side is selected. Error messages are derived from the store on render
 * instead of being saved. Two handles lead out of the form, one for focusing an invalid field and
 * one for the risk levels, and the ticket's footer calls them when the user confirms.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useStore } from 'zustand';
import {
  DEFAULT_INSTRUMENT_PRECISION,
  Divider,
  GridBasis,
  TooltipPlacement,
  useLocale,
  useScrollContext,
} from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { getMaxVolume } from '../../data/calculations/marginOrderCalculations';
import { calculatePrecision, isMarketOrder } from '../../data/calculations/orderUtilities';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { useOrderCalculations } from '../../data/calculations/useOrderCalculations';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { usePriceAsk, usePriceBid } from '../../data/prices/usePrices';
import { RiskManagementWithVisibility } from '../../risk-management/RiskManagementWithVisibility';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { OrderMetrics } from '../../order-controls/metrics/OrderMetrics';
import { OrderTypePicker } from '../../order-controls/OrderTypePicker';
import { OrderPriceInput } from '../../order-controls/price/OrderPriceInput';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import { OrderExpirySection } from './OrderExpirySection';
import {
  getPriceErrorMessage,
  getSuggestedEntryPrice,
  getVolumeErrorMessage,
  getVolumeLimitsMessage,
} from './orderValidationMessages';
import { OrderTicketVolumeWithMarginPreview } from './OrderTicketVolumeWithMarginPreview';
import { type TicketFormState, type TicketFormStore, useTicketOrder } from './TicketFormState';
import { type TicketFieldRefs } from './useTicketFieldRefs';

/**
 * Common to the sections below. They take the store rather than values, so each can choose what it
 * subscribes to.
 */
type TicketSectionProps = { formStore$: TicketFormStore; instrumentDetails: InstrumentDetails };

type Props = TicketSectionProps & {
  fields: TicketFieldRefs;
  symbol: string;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
  onDisplayMarginRequiredInfoModal?: () => void;
};

/** New order form. Each part subscribes to its own data, to minimise re-renders on keystrokes and price updates. */
export function TicketContent({
  formStore$,
  instrumentDetails,
  fields: { entry, levels },
  symbol,
  onDisplayExpirySelectorModal,
  onDisplayMarginRequiredInfoModal,
}: Props) {
  const orderType = useStore(formStore$, ({ selectedOrderType }) => selectedOrderType);
  // Every type other than a market order counts as pending and needs its own price.
  const isPending = !isMarketOrder(orderType);
  const volume = useRef<TextInput>(null);
  const price = useRef<TextInput>(null);
  const scroll = useScrollContext();
  const isShortScreen = useIsShortScreen();
  // Publishes the focus function through the entry handle, so the input refs stay private to the
  // form. There is no dependency list, so the handle is renewed on each render and uses the
  // current scroll context and screen size.
  useImperativeHandle(entry, () => ({
    focusInvalidField: (field) => {
      // The price input isn't mounted for market orders. Its ref is null then, and the optional
      // call does nothing.
      (field === 'volume' ? volume : price).current?.focus();
      // On short screens, the top of the ticket only shows the chart, so don't scroll there. Focusing the field has
      // already scrolled it into view.
      if (!isShortScreen) scroll.scrollToY(0);
    },
  }));
  const field = { formStore$, instrumentDetails };
  // Changing the order type clears isIncomplete, so messages from a failed attempt don't carry
  // over to the new type. The amount, price and expiry stay in the store, so switching from limit
  // to market and back restores them. The margin is only shown for market orders.
  return (
    <View style={styles.form}>
      <View style={styles.types}>
        <OrderTypePicker
          value={orderType}
          onChange={(selectedOrderType) => formStore$.setState({ selectedOrderType, isIncomplete: false })}
        />
      </View>
      <VolumeInput
        {...field}
        ref={volume}
        symbol={symbol}
        isPending={isPending}
        onDisplayMarginRequiredInfoModal={onDisplayMarginRequiredInfoModal}
      />
      {isPending && <EntryPriceInput {...field} ref={price} />}
      <View style={styles.metrics}>
        <TicketMetrics {...field} />
      </View>
      <Divider />
      <TicketRiskManagement {...field} ref={levels} />
      {isPending && (
        <>
          <Divider />
          <OrderExpirySection formStore$={formStore$} onDisplayExpirySelectorModal={onDisplayExpirySelectorModal} />
        </>
      )}
      <Divider />
    </View>
  );
}

/**
 * The ref points to the native text input, which the form focuses when validation fails.
 */
type TicketInputProps = TicketSectionProps & { ref: Ref<TextInput> };
type VolumeInputProps = TicketInputProps &
  Pick<Props, 'symbol' | 'onDisplayMarginRequiredInfoModal'> & { isPending: boolean };

/**
 * Reads the amount and its error from the store and adds the limits of the instrument.
 */
function VolumeInput({
  ref,
  formStore$,
  instrumentDetails,
  symbol,
  isPending,
  onDisplayMarginRequiredInfoModal,
}: VolumeInputProps) {
  const { lang } = useLocale();
  const { currency } = useAccount();
  const amount = useStore(formStore$, (form) => form.amount);
  // Selecting the finished string avoids re-renders for form changes that don't alter the message.
  const message = useStore(formStore$, (form) => getVolumeErrorMessage(form, instrumentDetails, lang));
  // A missing or zero step falls back to the minimum trade size. With a minimum of 0.01, a step of
  // 0 gives 0.01, while a step of 0.1 is used as it is.
  const { minTradeSize = 0, step = 0, fillType } = instrumentDetails;
  return (
    <OrderTicketVolumeWithMarginPreview
      ref={ref}
      formStore$={formStore$}
      symbol={symbol}
      instrumentFillTypes={fillType}
      value={amount}
      onChange={(next) => formStore$.setState({ amount: next })}
      currency={currency}
      precision={calculatePrecision(minTradeSize, symbol)}
      minVolume={minTradeSize}
      maxVolume={getMaxVolume(instrumentDetails)}
      volumeStep={step > 0 ? step : minTradeSize}
      volumeValidationMessage={message}
      limitsMessage={getVolumeLimitsMessage(instrumentDetails, lang)}
      tooltipPlacement={TooltipPlacement.Top}
      showMarginRequired={!isPending}
      onDisplayMarginRequiredInfoModal={onDisplayMarginRequiredInfoModal}
      testID="ticket-volume"
    />
  );
}

/**
 * Mounted only for pending orders, so market orders don't pay for its bid and ask subscriptions.
 */
function EntryPriceInput({ ref, formStore$, instrumentDetails }: TicketInputProps) {
  const { lang, num } = useLocale();
  const form = useTicketOrder(formStore$);
  const market = { bid: usePriceBid(instrumentDetails.id), offer: usePriceAsk(instrumentDetails.id) };
  // Recalculated as the market moves. It's offered as the placeholder and the initial price, but
  // isn't stored here: form.price changes only through onChange. If no suggestion is available,
  // the placeholder is blank.
  const suggestion = getSuggestedEntryPrice(form, instrumentDetails, market);
  // The volume field is above the price. If both are invalid, the error message of the price must not cover the volume.
  const isVolumeInvalid = getVolumeErrorMessage(form, instrumentDetails, lang) !== '';
  // The defaults replace only undefined, so a precision or pip location of 0 is kept.
  const { displayPrecision = DEFAULT_INSTRUMENT_PRECISION, pipLocation = FALLBACK_PIP_LOCATION } = instrumentDetails;
  return (
    <OrderPriceInput
      ref={ref}
      value={form.price}
      onChange={(price) => formStore$.setState({ price })}
      precision={displayPrecision}
      showTrailingZeros
      compactLayout
      usePriceSteppers
      pipLocation={pipLocation}
      pricePlaceholderText={suggestion === undefined ? '' : num(suggestion, displayPrecision)}
      initialEntryPrice={suggestion}
      tooltipPlacement={isVolumeInvalid ? TooltipPlacement.Bottom : TooltipPlacement.Top}
      message={getPriceErrorMessage(form, instrumentDetails, market, lang)}
      testID="ticket-price"
    />
  );
}

/**
 * Separate from the inputs, so that recalculating the pip value and trade value doesn't re-render
 * them.
 */
function TicketMetrics({ formStore$, instrumentDetails }: TicketSectionProps) {
  const { currency } = useAccount();
  const { amount, price, selectedOrderType, selectedSide } = useTicketOrder(formStore$);
  const { onePipValue, tradeValue } = useOrderCalculations({
    amount,
    price,
    orderType: selectedOrderType,
    side: selectedSide,
    instrument: instrumentDetails,
  });
  return (
    <OrderMetrics currency={currency} symbol={instrumentDetails.id} onePipValue={onePipValue} tradeValue={tradeValue} />
  );
}

/**
 * Both levels start in price mode without a value. Defined outside the component to keep the
 * nested objects identical between renders.
 */
const emptyLevels = {
  takeProfit: { takeProfitField: 'PRICE' },
  stopLoss: { stopLossField: 'PRICE' },
} as const;

/**
 * Validation results and the visibility of the section are both written to riskManagement in the
 * store, where NextStep and the margin preview read them.
 */
function TicketRiskManagement({
  ref,
  formStore$,
  instrumentDetails,
}: TicketSectionProps & { ref: TicketFieldRefs['levels'] }) {
  const { amount, price, selectedOrderType, selectedSide } = useTicketOrder(formStore$);
  // Levels depend on the side, so nothing is mounted without one. The levels handle is then empty.
  // This return must stay below the hook call above.
  if (!selectedSide) return null;
  // Merges into the nested object, because validation and visibility report separately and would
  // otherwise erase each other's values.
  const change = (next: Partial<TicketFormState['riskManagement']>) =>
    formStore$.setState(({ riskManagement }) => ({ riskManagement: { ...riskManagement, ...next } }));
  // Market orders pass no price, even if one is still stored from a limit or stop order. The
  // quantity uses the first non-zero value: an amount of 0 with a minimum of 0.01 gives 0.01, and
  // without a minimum it's 0.
  return (
    <RiskManagementWithVisibility
      {...emptyLevels}
      ref={ref}
      instrument={instrumentDetails}
      orderType={selectedOrderType}
      side={selectedSide}
      price={isMarketOrder(selectedOrderType) ? undefined : price}
      quantity={amount || instrumentDetails.minTradeSize || 0}
      onValidationChange={change}
      setVisibilityData={(visible) => change({ visible })}
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: GridBasis, paddingVertical: GridBasis, paddingHorizontal: 2 * GridBasis },
  // Leaves space for a two-line message above the volume.
  types: { marginVertical: GridBasis },
  metrics: { marginVertical: GridBasis },
});
