/*
 * Decides what the bottom of the ticket offers. The selection store holds a trade id, which is
 * looked up among the instrument's open trades: a match brings up the actions for that trade,
 * otherwise the buy and sell buttons show. A pending request for the ticket's form store keeps the
 * buy and sell buttons in place even if a trade is selected. Once a trade has been closed from
 * here, the selection is cleared and those buttons return.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { GridBasis, useLocale, useTheme } from '~/design-system';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { useFetchAllOpenPositions } from '../../data/portfolio/useOpenPositions';
import { type OpenPositionsSelection } from '../../portfolio/open-positions-card/OpenPositionsCard';
import { buildCloseTradeActionConfig } from '../../portfolio/open-trades/closeTradeActionConfig';
import { TradeActionButtons } from '../../portfolio/open-trades/TradeActionButtons';
import { useHasPendingRequest } from '../../order-actions/actions/pendingRequests';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import { TicketBuySellButtonGroup, type TicketBuySellButtonGroupProps } from './TicketBuySellButtonGroup';

/**
 * Both handlers are optional. Without one, pressing its button does nothing.
 */
type TradeActionHandlers = {
  onModifyTradePress?: (tradeId: string) => void;
  onReduceTradePress?: (tradeId: string) => void;
};
type Props = TicketBuySellButtonGroupProps & TradeActionHandlers & { openPositionsSelection$: OpenPositionsSelection };

/** Ticket footer with the buy and sell buttons, or with actions for the selected trade. */
export function TicketZelmoFooter({
  openPositionsSelection$,
  onModifyTradePress,
  onReduceTradePress,
  ...ticket
}: Props) {
  const { data } = useFetchAllOpenPositions(ticket.instrumentDetails.id);
  const selectedId = useStore(openPositionsSelection$, ({ selectedPositionId }) => selectedPositionId);
  // The id in the store can outlive its trade, for example once the trade has left the list. The
  // lookup then gives undefined and the footer falls back to the buy and sell buttons.
  const selectedTrade = data.find(({ id }) => id === selectedId);
  // The buy and sell buttons report their order's outcome, so they stay mounted until it is known.
  const isSending = useHasPendingRequest(ticket.formStore$);
  const isShortScreen = useIsShortScreen();
  if (selectedTrade && !isSending) {
    return (
      <TicketOpenPositionsPinnedActions
        item={selectedTrade}
        onModifyTradePress={onModifyTradePress}
        onReduceTradePress={onReduceTradePress}
        onTradeCloseSuccess={() => openPositionsSelection$.setState({ selectedPositionId: undefined })}
      />
    );
  }
  return (
    <View style={[styles.footer, isShortScreen && styles.compact]}>
      <TicketBuySellButtonGroup {...ticket} />
    </View>
  );
}

type PinnedActionsProps = TradeActionHandlers & { item: PortfolioTradeRow; onTradeCloseSuccess: () => void };

/** Buttons for reducing, modifying or closing the selected trade. */
export function TicketOpenPositionsPinnedActions({
  item,
  onModifyTradePress,
  onReduceTradePress,
  onTradeCloseSuccess,
}: PinnedActionsProps) {
  const { lang } = useLocale();
  // Only the close button depends on this. No such condition is passed for reducing or modifying.
  const isMarketOpen = useIsMarketOpen(item.instrument);
  return (
    <PinnedActionsFooter>
      <TradeActionButtons
        variant="pinnedBar"
        reduceLabel={lang('reduce')}
        modifyLabel={lang('modify')}
        closeButtonLabel={lang('close_trade_button')}
        isCloseButtonDisabled={!isMarketOpen}
        onModifyPress={() => onModifyTradePress?.(item.id)}
        onReducePress={() => onReduceTradePress?.(item.id)}
        closeTradeConfig={buildCloseTradeActionConfig(item)}
        onTradeCloseSuccess={onTradeCloseSuccess}
      />
    </PinnedActionsFooter>
  );
}

/**
 * The colours come from the theme at render time, so they can't be part of the static styles
 * below.
 */
function PinnedActionsFooter({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  const colorStyle = { backgroundColor: colors.backgroundPrimary, borderTopColor: colors.borderSecondary };
  return (
    <View style={[styles.footer, useIsShortScreen() && styles.compact, styles.pinned, colorStyle]}>{children}</View>
  );
}

/**
 * Later entries in a style array win, so `compact` replaces the vertical padding of `footer` on
 * short screens and leaves the horizontal padding as it is.
 */
const styles = StyleSheet.create({
  footer: { paddingTop: 2 * GridBasis, paddingBottom: 4 * GridBasis, paddingHorizontal: 2 * GridBasis },
  compact: { paddingTop: GridBasis, paddingBottom: GridBasis },
  pinned: { borderTopWidth: 1, boxShadow: '0px -4px 8px rgba(0, 0, 0, 0.08)' },
});
