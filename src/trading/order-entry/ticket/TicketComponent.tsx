/*
 * Assembles the ticket screen: header, chart, form, open positions and footer. It creates the
 * stores for the form, the position selection and the chart, and hands them to the sections, which
 * communicate through them rather than through callbacks to this component. Field handles take the
 * opposite path to the data: the form attaches them, and the footer uses them to settle levels or
 * focus an invalid field. The component itself subscribes to very little, so typing mostly
 * re-renders the sections concerned.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { ScrollToScrollView, type Side } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { TicketChartWithLogs, createChartStore } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { type ChartProps } from '../../chart-news-calendar/chart/Chart';
import { TicketChartWrapper } from '../../chart-news-calendar/chart/TicketChartWrapper';
import { KeyboardAvoidingContainer } from '~/platform/KeyboardAvoidingContainer';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import { type OpenPositionsSelection } from '../../portfolio/open-positions-card/OpenPositionsCard';
import {
  type DisplayOrderConfirmation,
  type DisplayOrderError,
} from '../../order-actions/actions/OrderConfirmationParams';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { CollapsibleContent } from './CollapsibleContent';
import { isWaitingForMarketOpen } from './orderValidationMessages';
import { TicketContent } from './TicketContent';
import { createTicketFormStore } from './TicketFormState';
import { TicketHeaderWithDevMenu } from './TicketHeaderWithDevMenu';
import { TicketOpenPositions } from './TicketOpenPositions';
import { TicketZelmoFooter } from './TicketZelmoFooter';
import { useTicketFieldRefs } from './useTicketFieldRefs';

type Props = {
  symbol: string;
  name: string;
  /**
   * Preselects a side. If omitted, the form starts without one and risk management stays hidden
   * until a side is chosen.
   */
  side?: Side;
  instrumentDetails: InstrumentDetails;
  onDisplayFullScreenChart: () => void;
  onDisplayCandleIntervalSelectorModal: ChartProps['onDisplayCandleIntervalSelectorModal'];
  onNavigationGoBack: () => void;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayConfirmationModal: DisplayOrderConfirmation;
  onDisplayExpirySelectorModal: DisplayExpirySelector;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
  onDisplayMarginRequiredInfoModal?: () => void;
  /**
   * Called with the trade's id for a position selected in the ticket. Like the reduce callback,
   * it's optional and goes to the footer.
   */
  onModifyTradePress?: (tradeId: string) => void;
  onReduceTradePress?: (tradeId: string) => void;
};

/** Order ticket in the current design. */
export function TicketComponent(props: Props) {
  const { symbol, name, side, instrumentDetails } = props;
  // Defaults to false, so that the footer's disabled prop is a boolean even if the account doesn't
  // provide the flag.
  const { closeOnly = false } = useAccount();
  // Combined with the form in the selector below. That selector returns a boolean, so form changes
  // only re-render the whole ticket when the waiting state flips.
  const isMarketOpen = useIsMarketOpen(instrumentDetails.id);
  // The initialiser runs once per mount, which keeps the store and the user's input across
  // re-renders. A later change of the side prop has no effect on the open ticket.
  const [formStore$] = useState(() => createTicketFormStore(side));
  // Starts empty, with no position selected. The open positions list and the footer share this
  // store, which lets a selection in the list reach the footer.
  const [openPositionsSelection$] = useState((): OpenPositionsSelection => createStore(() => ({})));
  // The function is passed without calling it, so React creates the store on the first render
  // only. The header and the chart share it.
  const [chartStore$] = useState(createChartStore);
  // Given to both TicketContent and the footer. They must receive the same object, or confirming
  // couldn't reach the mounted inputs.
  const fields = useTicketFieldRefs();

  // A side can be selected even if the market is closed, because limit and stop orders are still allowed.
  const isWaiting = useStore(formStore$, (form) => isWaitingForMarketOpen(form, isMarketOpen));
  const isShortScreen = useIsShortScreen();
  // Rendered in exactly one of two places below, depending on the screen height.
  const header = <TicketHeaderWithDevMenu {...props} chartStore$={chartStore$} />;
  // The header scrolls with the content on short screens and stays fixed on others. The footer is
  // outside the scroll view, so it remains reachable at any scroll position. It's disabled for
  // close-only accounts and for orders that must wait for the market to open. If the instrument
  // has no pip location, a fallback is used for the spread.
  return (
    <KeyboardAvoidingContainer>
      {!isShortScreen && header}
      <ScrollToScrollView
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => Keyboard.dismiss()}
        style={styles.scroll}
      >
        {isShortScreen && header}
        <TicketChartWrapper>
          <TicketChartWithLogs
            chartStore$={chartStore$}
            symbol={symbol}
            handleFullScreen={props.onDisplayFullScreenChart}
            onDisplayCandleIntervalSelectorModal={props.onDisplayCandleIntervalSelectorModal}
          />
        </TicketChartWrapper>
        <CollapsibleContent formStore$={formStore$}>
          <TicketContent
            formStore$={formStore$}
            symbol={symbol}
            instrumentDetails={instrumentDetails}
            fields={fields}
            onDisplayExpirySelectorModal={props.onDisplayExpirySelectorModal}
            onDisplayMarginRequiredInfoModal={props.onDisplayMarginRequiredInfoModal}
          />
        </CollapsibleContent>
        <TicketOpenPositions instrumentDetails={instrumentDetails} openPositionsSelection$={openPositionsSelection$} />
      </ScrollToScrollView>
      <TicketZelmoFooter
        openPositionsSelection$={openPositionsSelection$}
        onModifyTradePress={props.onModifyTradePress}
        onReduceTradePress={props.onReduceTradePress}
        formStore$={formStore$}
        instrumentDetails={instrumentDetails}
        symbol={symbol}
        name={name}
        pipLocation={instrumentDetails.pipLocation ?? FALLBACK_PIP_LOCATION}
        disabled={closeOnly || isWaiting}
        fields={fields}
        onNavigationGoBack={props.onNavigationGoBack}
        onDisplayOrderErrorModal={props.onDisplayOrderErrorModal}
        onDisplayConfirmationModal={props.onDisplayConfirmationModal}
      />
    </KeyboardAvoidingContainer>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
});
