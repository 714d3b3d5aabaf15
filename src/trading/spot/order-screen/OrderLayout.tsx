import { type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Divider, GridBasis, ScrollToScrollView, type Side } from '~/design-system';
import { type ChartProps } from '../../chart-news-calendar/chart/Chart';
import { TicketChartWithLogs } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { TicketChartWrapper } from '../../chart-news-calendar/chart/TicketChartWrapper';
import {
  createLiveAsk,
  createLiveBid,
  createLiveDailyHigh,
  createLiveDailyLow,
} from '../../components/price-parts/livePriceValues';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { type TradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type InstrumentRateProps } from '../../markets/rate/InstrumentRateProps';
import { VintageInstrumentRateComponent } from '../../markets/rate/VintageInstrumentRateComponent';
import { FooterButtons } from '../../order-entry/modify-screen/FooterButton';
import { KeyboardAvoidingContainer } from '~/platform/KeyboardAvoidingContainer';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import { useScreenStatus } from '../../screen-kit/device/useScreenStatus';
import { DEFAULT_INSTRUMENT_PRECISION } from '~/design-system';
import { NO_PIP_LOCATION } from '../instruments/InstrumentRate';

/** Navigation callbacks shared by all spot order screens. */
export type OrderScreenProps = {
  onNavigationGoBack: () => void;
  onDisplayFullScreenChart: () => void;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
  onDisplayCandleIntervalSelectorModal: NonNullable<ChartProps['onDisplayCandleIntervalSelectorModal']>;
};

/** Instrument data that the order screens show. */
export type OrderScreenInstrument = Pick<InstrumentDetails, 'id' | 'name' | 'displayPrecision' | 'isPriceDelayed'>;

type Props = OrderScreenProps & {
  instrument: OrderScreenInstrument;
  direction?: TradeDirection;
  /** Buy and sell prices. */
  rate: ReactNode;
  /** Content of the form. */
  children: ReactNode;
  /** Buttons below the form. Hidden while the on-screen keyboard is open. */
  actions: ReactNode;
};

/**
 * Layout for an order screen, with the coin's name and prices, a scrollable chart and form, and buttons. On a short
 * screen, the name and prices scroll as well.
 */
export function OrderLayout({ instrument, direction, rate, children, actions, ...screen }: Props) {
  const { id: symbol, name } = instrument;
  const { isKeyboardOpen } = useScreenStatus();
  const isShortScreen = useIsShortScreen();
  const marketInfo = (
    <>
      <TradeDirectionHeader
        instrumentDisplayName={name}
        isTradeable={useIsMarketOpen(symbol)}
        symbol={symbol}
        direction={direction}
        onCancelPress={screen.onNavigationGoBack}
        openInstrumentInfo={() => screen.onDisplayInstrumentInfoModal({ symbol })}
      />
      <View style={[styles.rate, direction && styles.belowBadge]}>{rate}</View>
      <Divider />
    </>
  );
  return (
    <KeyboardAvoidingContainer>
      {!isShortScreen && marketInfo}
      <ScrollToScrollView
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => Keyboard.dismiss()}
        contentContainerStyle={styles.content}
      >
        {isShortScreen && marketInfo}
        <TicketChartWrapper>
          <TicketChartWithLogs
            symbol={symbol}
            handleFullScreen={screen.onDisplayFullScreenChart}
            onDisplayCandleIntervalSelectorModal={screen.onDisplayCandleIntervalSelectorModal}
          />
        </TicketChartWrapper>
        {children}
      </ScrollToScrollView>
      {!isKeyboardOpen && <FooterButtons>{actions}</FooterButtons>}
    </KeyboardAvoidingContainer>
  );
}

type LiveInstrumentRateProps = Pick<InstrumentRateProps, 'sellDisabled' | 'buyDisabled'> & {
  pipLocation?: number;
  instrument: OrderScreenInstrument;
  selectedSide: Side;
  onPricePress: (side: Side) => void;
};

/** Live buy and sell prices of a coin. */
export function LiveInstrumentRate({ instrument, pipLocation = NO_PIP_LOCATION, ...rate }: LiveInstrumentRateProps) {
  const { id, displayPrecision = DEFAULT_INSTRUMENT_PRECISION, isPriceDelayed } = instrument;
  return (
    <VintageInstrumentRateComponent
      {...rate}
      bid={createLiveBid(id)}
      ask={createLiveAsk(id)}
      changes={{ highLow: { low: createLiveDailyLow(id), high: createLiveDailyHigh(id), isPriceDelayed } }}
      pipLocation={pipLocation}
      displayPrecision={displayPrecision}
    />
  );
}

const styles = StyleSheet.create({
  rate: { paddingHorizontal: 2 * GridBasis, paddingBottom: GridBasis },
  belowBadge: { paddingTop: GridBasis },
  content: { paddingHorizontal: GridBasis, paddingBottom: 2 * GridBasis },
});
