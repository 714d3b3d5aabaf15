/*
 * Renders the form for closing an open trade wholly or in part, and submits it. The state from
 * useReduceForm is shared: the two amount fields dispatch changes and focus to it, the summary
 * shows the lots that remain, and the actions derive from it whether and how to submit. The trade
 * and the callbacks come from the parent, which is told about a refusal or a completed close. If
 * the trade is gone, the form stays visible with a warning but can't be submitted.
 */
import { type Dispatch } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  Input,
  InputStatus,
  InputType,
  Text,
  TextAlign,
  TextSize,
  type TextKey,
  TextTransform,
  TextVariant,
  TextWeight,
  Tooltip,
  TooltipPlacement,
  TooltipType,
  useLocale,
} from '~/design-system';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { type PortfolioTrade } from '../../data/portfolio/records';
import { type DisplayConfirmation, type DisplayOrderError } from '../actions/OrderConfirmationParams';
import { useCloseTrade } from '../actions/useCloseTrade';
import { type ReduceTradeAction, type ReduceTradeFormValues } from './reduceForm';
import { useReduceForm } from './useReduceForm';

type ActionProps = {
  trade: PortfolioTrade;
  instrument: InstrumentDetails;
  isMarketOpen: boolean;
  /** It was closed meanwhile. */
  isGone: boolean;
  onCancel: () => void;
  onTradeCloseFinish: () => void;
  /** The trade may be another by now. */
  onRefused: () => void;
  onDisplayOrderErrorModal: DisplayOrderError;
  /**
   * Used when the entered quantity equals that of the trade; the next callback covers other
   * amounts.
   */
  onDisplayTradeCloseConfirmationModal: DisplayConfirmation;
  onDisplayTradeReduceConfirmationModal: DisplayConfirmation;
};

export function ReduceTradeForm(props: ActionProps) {
  const { trade, instrument, isGone } = props;
  const { lang } = useLocale();
  const { state, dispatch } = useReduceForm(instrument, trade.quantity);
  // On iOS the view adds padding for the keyboard; elsewhere behavior is undefined and it leaves
  // the layout alone. Controls in the scroll view can be tapped while the keyboard is open, and
  // dragging closes it.
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      keyboardVerticalOffset={45}
      style={styles.screen}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => Keyboard.dismiss()}
        contentContainerStyle={styles.form}
      >
        {isGone && (
          <View style={styles.notice}>
            <InlineNotification status={InlineNotificationStatus.Warning} body={lang('trade_gone')} />
          </View>
        )}
        <ReduceTradeByBlock state={state} dispatch={dispatch} symbol={instrument.id} />
        <Divider margin={[2, 0]} />
        <ReduceTradeSummary lotsRemaining={state.lotsRemaining} symbol={instrument.id} />
      </ScrollView>
      <ReduceTradeActions {...props} state={state} />
    </KeyboardAvoidingView>
  );
}

type BlockProps = { state: ReduceTradeFormValues; dispatch: Dispatch<ReduceTradeAction>; symbol: string };

/** The reduction in lots and in percent of the trade. */
function ReduceTradeByBlock({ state: { lots, percent, selectedField }, dispatch, symbol }: BlockProps) {
  const { lang } = useLocale();
  // Unit and error text have to fit the kind of instrument, as share and ETF CFDs aren't labelled
  // as lots. The state calls the quantity lots for these too.
  const texts = selectDependingOnSymbolType<{ unit: TextKey; fault: TextKey }>(symbol, {
    lots: { unit: 'lots', fault: 'invalid_volume' },
    cfd: { unit: 'share_cfd', fault: 'invalid_volume_shareCfds' },
    etf: { unit: 'etf_cfd', fault: 'invalid_volume_etfCfds' },
  });
  // Focus is dispatched as well as changes, because the selected field decides which error message
  // is visible. Lots get their precision from the smallest allowed quantity, percentages a fixed
  // 2.
  return (
    <>
      <Text size={TextSize.size15} weight={TextWeight.Bold} style={styles.title}>
        {lang('reduce_trade_by')}
      </Text>
      <View style={styles.fields}>
        <AmountField
          field={lots}
          label={lang(texts.unit)}
          message={lang(texts.fault, lots.allowedRange)}
          precision={calculatePrecision(lots.allowedRange.min, symbol)}
          isSelected={selectedField === 'QUANTITY'}
          onChange={(value) => dispatch({ type: 'CHANGE_LOTS', value })}
          onFocus={() => dispatch({ type: 'SELECT_FIELD', value: 'QUANTITY' })}
          testID="reduce-lots"
        />
        <AmountField
          field={percent}
          label="%"
          message={lang('invalid_percent_range', percent.allowedRange)}
          precision={2}
          isSelected={selectedField === 'PERCENT'}
          onChange={(value) => dispatch({ type: 'CHANGE_PERCENT', value })}
          onFocus={() => dispatch({ type: 'SELECT_FIELD', value: 'PERCENT' })}
          testID="reduce-percent"
        />
      </View>
    </>
  );
}

type FieldProps = {
  field: ReduceTradeFormValues['lots'];
  label: string;
  /**
   * Passed in even while the value is valid; AmountField decides whether to show it.
   */
  message: string;
  precision: number;
  isSelected: boolean;
  onChange: (value: number | undefined) => void;
  onFocus: () => void;
  testID: string;
};

function AmountField({ field: { value, isValid }, label, message, isSelected, ...input }: FieldProps) {
  // Empty and 0 don't count as failed, so the field isn't marked before the user has entered an
  // amount. ReduceTradeActions rejects both separately.
  const hasFailed = Boolean(value) && !isValid;
  // Both fields may be marked invalid at once, but the tooltip is limited to the selected one, so
  // that two messages don't compete.
  return (
    <View style={styles.field}>
      <Tooltip
        type={TooltipType.Error}
        placement={TooltipPlacement.Top}
        content={message}
        active={hasFailed && isSelected}
      >
        <Input
          {...input}
          aria-label={label}
          type={InputType.Number}
          value={value}
          min={0}
          status={hasFailed ? InputStatus.Invalid : undefined}
        />
      </Tooltip>
      <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Right}>
        {label.toUpperCase()}
      </Text>
    </View>
  );
}

function ReduceTradeSummary({ lotsRemaining, symbol }: { lotsRemaining: number; symbol: string }) {
  const { lang, num } = useLocale();
  const label = selectDependingOnSymbolType<TextKey>(symbol, {
    lots: 'lots_remaining',
    cfd: 'share_cfds_remaining',
    etf: 'etf_cfds_remaining',
  });
  // The status role tells assistive technology that this text is updated while the user edits the
  // fields above.
  return (
    <View role="status" style={styles.summary}>
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {lang(label)}
      </Text>
      <Text size={TextSize.size15} weight={TextWeight.Bold} testID="reduce-remaining">
        {num(lotsRemaining)}
      </Text>
    </View>
  );
}

function ReduceTradeActions({
  trade,
  instrument,
  isMarketOpen,
  isGone,
  state: { lots, percent },
  onCancel,
  onTradeCloseFinish,
  onRefused,
  onDisplayOrderErrorModal,
  onDisplayTradeCloseConfirmationModal,
  onDisplayTradeReduceConfirmationModal,
}: ActionProps & { state: ReduceTradeFormValues }) {
  const { lang } = useLocale();
  // Decides both the kind of request and the wording. For a trade of 0.5 lots, 0.5 closes it and
  // 0.2 reduces it, while an empty field counts as a reduction.
  const isWhole = lots.value === trade.quantity;
  // lots.value is passed on even if it is invalid; the disabled button below is what keeps it from
  // being submitted. isReduceTrade and the confirmation callback must follow the same test, or the
  // user would confirm the wrong action.
  const { displayCloseTradeConfirmationModal, closeTradeLoading } = useCloseTrade({
    tradeId: trade.id,
    quantity: lots.value,
    side: TradeDirectionToPembloSide[trade.direction],
    symbol: instrument.id,
    name: instrument.name,
    fillType: instrument.fillType?.[0],
    minTradeSize: instrument.minTradeSize,
    isReduceTrade: !isWhole,
    onDisplayTradeCloseConfirmationModal: isWhole
      ? onDisplayTradeCloseConfirmationModal
      : onDisplayTradeReduceConfirmationModal,
    onDisplayOrderErrorModal,
    onTradeCloseFinish,
    onTradeCloseError: (message) => {
      // Called first, so that the parent learns of the refusal before the error is displayed. The
      // message is then wrapped in an object, the shape that onDisplayOrderErrorModal takes.
      onRefused();
      onDisplayOrderErrorModal({ message });
    },
  });
  useLoader(closeTradeLoading);

  // The percentage is checked too, although the request uses lots, so that a field marked invalid
  // blocks submission. Boolean(lots.value) rules out empty and 0.
  const isValid = Boolean(lots.value) && lots.isValid && percent.isValid;
  // closeTradeLoading blocks another press while a request is running, which could otherwise
  // reduce the trade twice.
  const isReady = isMarketOpen && isValid && !isGone && !closeTradeLoading;
  // A closed market takes precedence in the title, and the button has the sell style only for a
  // full close in an open market.
  return (
    <View style={styles.actions}>
      <Button
        type={isMarketOpen && isWhole ? ButtonType.Sell : ButtonType.Primary}
        size={ButtonSize.Large}
        title={lang(!isMarketOpen ? 'submit_market_closed' : isWhole ? 'close_trade' : 'reduce_trade')}
        titleVariant={TextTransform.Uppercase}
        disabled={!isReady}
        onPress={() => displayCloseTradeConfirmationModal(isWhole ? 'CloseOrder' : 'ReduceOrder')}
        testID="reduce-submit"
      />
      <Button
        type={ButtonType.Tertiary}
        size={ButtonSize.Large}
        title={lang('cancel')}
        titleVariant={TextTransform.Uppercase}
        onPress={onCancel}
      />
    </View>
  );
}

/**
 * The zIndex draws the row of fields, with the tooltips inside it, above its siblings in the
 * scroll view.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { padding: 2 * GridBasis },
  notice: { marginBottom: 2 * GridBasis },
  title: { marginBottom: 3 * GridBasis },
  fields: { flexDirection: 'row', gap: GridBasis, zIndex: 1 },
  field: { flex: 1, minWidth: 0, gap: 0.5 * GridBasis },
  summary: { alignItems: 'flex-end' },
  actions: { gap: GridBasis, padding: 2 * GridBasis },
});
