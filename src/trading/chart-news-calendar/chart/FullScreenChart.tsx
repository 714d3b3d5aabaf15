/*
 * Shows the chart of one instrument on a whole screen, with a price header on native platforms and
 * messages that vanish by themselves. The instrument's details come first: until they arrive,
 * there is only a spinner or a retry view. After that the chart reports back through callbacks,
 * which leave the screen, show the layout limit message or close the chart log. The hooks all
 * stand before the early returns, because React needs the same hooks in the same order on each
 * render.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Divider, GridBasis, PriceMovement, Spinner, Text, TextSize, useLocale, useTheme } from '~/design-system';
import { runAfter } from '~/platform/clock';
import { deviceInfo } from '~/platform/deviceInfo';
import { OrderHeader } from '../../components/order-header/OrderHeader';
import { useDeveloperMenu } from '../../data/developerMenu/useDeveloperMenu';
import { ChartMode, PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { usePriceDailyChanges } from '../../data/prices/usePrices';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { Chart } from './Chart';
import { ChartToast } from './ChartToast';
import { ChartCloseButton } from './ChartCloseButton';

const TOAST_DURATION_MS = 5000;

export type FullScreenChartProps = {
  symbol: string;
  onNavigationGoBack: () => void;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** Full-screen chart in portrait or landscape. The route keeps it inside the safe area. */
export function FullScreenChart({ symbol, onNavigationGoBack, onDisplayInstrumentInfoModal }: FullScreenChartProps) {
  const { lang, locale } = useLocale();
  const { type } = useTheme();
  const window = useWindowDimensions();
  const { bottom } = useSafeArea();
  // Only a first guess from the window. `onLayout` below replaces it with the measured shape of
  // the screen's own area; a square counts as landscape.
  const [isPortrait, setIsPortrait] = useState(window.width < window.height);
  const [isShowingChartLogs, setIsShowingChartLogs] = useState(false);
  // The time runs from mounting, not from the arrival of the details: if they take 3 seconds, the
  // message about delayed prices stays for about 2.
  const [isDelayToastVisible, setIsDelayToastVisible] = useState(true);
  useEffect(() => runAfter(TOAST_DURATION_MS, () => setIsDelayToastVisible(false)), []);
  const [isLimitReached, setIsLimitReached] = useState(false);
  // The effect depends on the flag alone, so another report while the message is visible neither
  // restarts nor extends its 5 seconds. Once the flag is false again, the next report shows the
  // message anew.
  useEffect(
    () => (isLimitReached ? runAfter(TOAST_DURATION_MS, () => setIsLimitReached(false)) : undefined),
    [isLimitReached],
  );

  const { handleEmailTap } = useDeveloperMenu(() => setIsShowingChartLogs(true));
  useSubscribeForInstruments([symbol], { includeDailyChanges: true, includeLastPrice: true }, 'FullScreenChart');
  const { data, isFetching, refetch } = useInstrumentsDetailsQuery([symbol]);
  const instrument = data?.[0];
  // The data is tested before `isFetching`, so a later fetch doesn't replace a visible chart with
  // the spinner as long as the earlier details remain available.
  if (!instrument) {
    if (!isFetching) return <LoadFailed onRetry={() => void refetch()} />;
    return (
      <>
        <ChartCloseButton onPress={onNavigationGoBack} />
        <Spinner />
      </>
    );
  }

  // In landscape the chart extends down into the bottom inset and gets side padding instead: an
  // inset of 20 gives 22 on each side and a bottom margin of -20. The header moves up at the same
  // time.
  const hasBottomInset = !isPortrait && bottom > 0;
  return (
    <View style={styles.fill} onLayout={({ nativeEvent: { layout } }) => setIsPortrait(layout.width < layout.height)}>
      {isLimitReached && <ChartToast text={lang('max_layout_limit', { limit: 5 })} />}
      {deviceInfo.platform !== 'web' && (
        <>
          <View style={[styles.header, hasBottomInset && styles.raised]}>
            <Header
              symbol={symbol}
              name={instrument.name}
              onClose={onNavigationGoBack}
              onInfoPress={() => onDisplayInstrumentInfoModal({ symbol })}
              onNamePress={handleEmailTap}
            />
          </View>
          <Divider />
        </>
      )}
      {isDelayToastVisible && instrument.isPriceDelayed && (
        <ChartToast text={lang('demo_prices_shared_cfd_delayed_message')} />
      )}
      <View style={[styles.fill, hasBottomInset && { paddingHorizontal: 1.1 * bottom, marginBottom: -bottom }]}>
        <Chart
          // The chart page reads the theme and the language only once, so changes require a new page.
          key={[symbol, type, locale].join()}
          symbol={symbol}
          isPortrait={isPortrait}
          chartMode={ChartMode.FullScreen}
          handleMinimizePress={onNavigationGoBack}
          handleDisplayToast={() => setIsLimitReached(true)}
          isShowingChartLogs={isShowingChartLogs}
          onCloseChartLogs={() => setIsShowingChartLogs(false)}
        />
      </View>
    </View>
  );
}

type HeaderProps = {
  symbol: string;
  name: string;
  onClose: () => void;
  onInfoPress: () => void;
  onNamePress: () => void;
};

/** Separate component, so that price updates don't re-render the whole screen. */
function Header({ symbol, name, onClose, onInfoPress, onNamePress }: HeaderProps) {
  const { lang } = useLocale();
  // Without a known change, the header gets no percentage and the direction `None`.
  const change = usePriceDailyChanges(symbol)?.change;
  return (
    <OrderHeader
      instrumentDisplayName={name}
      symbol={symbol}
      isTradeable
      dailyPercentChange={change?.percentage}
      dailyPipsDirection={change ? PriceMovementToPembloPriceMovement[change.movement] : PriceMovement.None}
      onCancelPress={onClose}
      slotRight={<Text size={TextSize.size14}>{lang('close')}</Text>}
      openInstrumentInfo={onInfoPress}
      onInstrumentPress={onNamePress}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { marginRight: 2 * GridBasis },
  raised: { marginTop: -4 * GridBasis },
});
