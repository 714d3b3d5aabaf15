/*
 * Lays out the reduction screen and keeps it in line with a trade that may change while the screen
 * is open. useLocalValidation holds the fields, and the actions get a quantity only if it is
 * valid. When a reduction is sent, the quantity that should remain is remembered, and once the
 * trade reaches it, the fields are cleared. A different change of quantity is reported as made
 * elsewhere.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  Divider,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  ScrollToScrollView,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { addDecimals } from '../../data/calculations/decimal';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { OUTCOME_UNKNOWN } from '../../data/orders/orderErrors';
import { KeyboardAvoidingContainer } from '~/platform/KeyboardAvoidingContainer';
import { LiveRegion } from '~/platform/LiveRegion';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import { useLatest } from '../../screen-kit/useLatest';
import { ReduceTradeActions, type ReduceTradeActionsProps } from './ReduceTradeActions';
import { ReduceTradeByBlock } from './ReduceTradeByBlock';
import { useLocalValidation } from './useLocalValidation';

type Props = Omit<ReduceTradeActionsProps, 'reducedLots' | 'onSend'> & {
  /** Whether the trade has already been closed. */
  isGone: boolean;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

export function ReduceTradeComponent({ isGone, onDisplayInstrumentInfoModal, ...actions }: Props) {
  const { trade, instrument } = actions;
  const symbol = instrument.id;
  const { lang } = useLocale();
  const form = useLocalValidation({ instrument, currentLots: trade.quantity });
  // Both fields must be valid and the trade still open before lots.value reaches the actions.
  // Otherwise they get undefined, which disables the submit button.
  const { lots, percent, lotsRemaining } = form.state;
  // Baseline for noticing outside changes. It moves only when an expected reduction arrives, so
  // the notice stays for as long as the quantity differs from it.
  const [lastQuantity, setLastQuantity] = useState(trade.quantity);
  const hasChanged = trade.quantity !== lastQuantity;
  /** Expected quantity after a reduction that is in flight or has an unknown outcome. */
  const [expectedQuantity, setExpectedQuantity] = useState<number>();
  // The reduction has been executed. Clears the field, because another press would otherwise reduce the trade again.
  if (trade.quantity === expectedQuantity) {
    // For a trade of 0.3 lots reduced by 0.1, this runs when the trade arrives with 0.2. Moving
    // the baseline to 0.2 keeps the user's own reduction from being reported as a change made
    // elsewhere.
    setLastQuantity(trade.quantity);
    // Must be reset here: these setters run during rendering, and if the condition stayed true,
    // React would keep rendering again.
    setExpectedQuantity(undefined);
    form.onLotsChange();
  }
  // Uses the latest trade, because it may have changed while the confirmation was open.
  const expectReduction = useLatest((lots: number) => setExpectedQuantity(addDecimals(trade.quantity, -lots)));
  const isShortScreen = useIsShortScreen();
  // Built on every render, wherever it is placed, because it calls useIsMarketOpen and hooks can't
  // be conditional. On short screens it scrolls with the form, which leaves more room for the
  // fields.
  const header = (
    <TradeDirectionHeader
      title={lang('reduce_trade')}
      instrumentDisplayName={instrument.name}
      isTradeable={useIsMarketOpen(symbol)}
      symbol={symbol}
      onCancelPress={actions.onNavigationGoBack}
      openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
      direction={trade.direction}
    />
  );
  return (
    <>
      {!isShortScreen && header}
      <KeyboardAvoidingContainer>
        <ScrollToScrollView
          keyboardShouldPersistTaps="handled"
          onScrollBeginDrag={() => Keyboard.dismiss()}
          contentContainerStyle={styles.form}
        >
          {isShortScreen && <View style={styles.header}>{header}</View>}
          {(isGone || hasChanged) && (
            <View style={styles.notice}>
              <InlineNotification
                shouldAnnounce
                status={InlineNotificationStatus.Warning}
                body={lang(isGone ? 'trade_gone' : 'changed_elsewhere')}
              />
            </View>
          )}
          <ReduceTradeByBlock form={form} symbol={symbol} />
          <Divider margin={[2, 0]} />
          <ReduceTradeSummary lotsRemaining={lotsRemaining} symbol={symbol} />
        </ScrollToScrollView>
        <ReduceTradeActions
          {...actions}
          reducedLots={lots.isValid && percent.isValid && !isGone ? lots.value : undefined}
          onSend={(lots) => expectReduction.current(lots)}
          onDisplayOrderErrorModal={(reason) => {
            // After an unknown outcome the reduction may still have been executed, so the
            // expectation is kept and a later update can clear the fields. After other errors, a
            // leftover expectation could mistake an outside change for this reduction.
            if (reason.message !== OUTCOME_UNKNOWN) setExpectedQuantity(undefined);
            actions.onDisplayOrderErrorModal(reason);
          }}
        />
      </KeyboardAvoidingContainer>
    </>
  );
}

function ReduceTradeSummary({ lotsRemaining, symbol }: { lotsRemaining: number; symbol: string }) {
  const { lang, num } = useLocale();
  const label = lang(getVolumeMessageKeys(symbol).remaining);
  const remaining = num(lotsRemaining);
  return (
    <LiveRegion message={`${label} ${remaining}`} isInitiallySilent style={styles.summary}>
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {label}
      </Text>
      <Text size={TextSize.size15} weight={TextWeight.Bold} testID="reduce-remaining">
        {remaining}
      </Text>
    </LiveRegion>
  );
}

/**
 * The header's negative margins cancel the padding of the form, 4 units at the top and 2 at the
 * sides, so that it spans the full width inside the scroll view.
 */
const styles = StyleSheet.create({
  header: { marginTop: -4 * GridBasis, marginHorizontal: -2 * GridBasis, marginBottom: 2 * GridBasis },
  form: { padding: 2 * GridBasis, paddingTop: 4 * GridBasis },
  notice: { marginBottom: 2 * GridBasis },
  summary: { alignItems: 'flex-end' },
});
