/*
 * Shows an open trade and, if the parent supports selection, a collapsible bar with its actions.
 * The parent owns the selection and passes it in, while the row itself only remembers whether the
 * trade is being closed. The same row is used inside instrument cards, where it gets no selection
 * handler and may show a checkbox instead.
 */
import { type ReactNode, useState } from 'react';
import { Box, QuantityUnit } from '~/design-system';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { TradeSummary } from '../../components/trade-summary/TradeSummary';
import { BUTTONS_MAX_HEIGHT, CollapsibleRowActions } from '../lists/CollapsibleRowActions';
import { buildCloseTradeActionConfig } from './closeTradeActionConfig';
import { TradeRowActions } from './TradeRowActions';
import { TradeWrapper } from './TradeWrapper';

export type TradeProps = {
  item: PortfolioTradeRow;
  /** Whether the trade is selected and shows its buttons. */
  buttonsVisible?: boolean;
  /** Toggles the trade's selection. If omitted, the trade has no buttons. */
  onSelectPosition?: () => void;
  onModifyPress?: (tradeId: string) => void;
  onReducePress?: (tradeId: string) => void;
  /**
   * Independent of buttonsVisible: the checkbox reflects a selection that is kept outside this
   * row, such as the store of an instrument card.
   */
  renderCheckbox?: () => ReactNode;
  isOrderTicket?: boolean;
  /** Set this if a header above the trade already contains the instrument's name. */
  hideInstrumentHeader?: boolean;
};

/** Row for an open trade, with buttons for its actions. */
export function Trade({
  item,
  buttonsVisible = false,
  onSelectPosition,
  onModifyPress,
  onReducePress,
  renderCheckbox,
  isOrderTicket,
  hideInstrumentHeader,
}: TradeProps) {
  // The details can be missing although the trade is still open. The summary is then told that the
  // instrument is unlisted, and its icons, trade size, pip location and contract size are
  // undefined.
  const { instrument, instrumentDetails } = item;
  // Read once for both the summary and the actions, so they can't disagree about the market.
  const isMarketOpen = useIsMarketOpen(instrument);
  // Kept here because the buttons that report it are inside the wrapper that needs it.
  const [isClosing, setIsClosing] = useState(false);
  // The margin is left out inside a card, whose rows have their own padding. The selection handler
  // also runs before navigation: as it toggles and the buttons are visible at that point, it
  // collapses the row that the user is leaving.
  return (
    <Box margin={hideInstrumentHeader ? undefined : [2]}>
      <TradeWrapper isClosing={isClosing}>
        <TradeSummary
          symbol={instrument}
          instrumentName={formatLongName(item.instrumentName ?? instrument)}
          instrumentIcons={instrumentDetails?.icons}
          direction={item.direction}
          quantity={{ type: QuantityUnit.Lots, value: item.quantity }}
          openPrice={item.price}
          precision={item.displayPrecision}
          minTradeSize={instrumentDetails?.minTradeSize}
          pipLocation={instrumentDetails?.pipLocation}
          contractSize={instrumentDetails?.contractSize}
          profitCurrency={instrumentDetails?.profitCurrency}
          isUnlisted={!instrumentDetails}
          takeProfitPrice={item.takeProfit}
          stopLossPrice={item.stopLoss}
          swap={item.swap}
          isMarketClosed={!isMarketOpen}
          isOrderTicket={isOrderTicket}
          hideInstrumentHeader={hideInstrumentHeader}
          hideTrailingStopPrice
          renderCheckbox={renderCheckbox}
          onTradePress={onSelectPosition}
          isExpanded={buttonsVisible}
        />
        {onSelectPosition && (
          <CollapsibleRowActions isOpen={buttonsVisible} height={BUTTONS_MAX_HEIGHT}>
            <TradeRowActions
              trade={buildCloseTradeActionConfig(item)}
              isMarketOpen={isMarketOpen}
              onBeforeNavigate={onSelectPosition}
              onModifyPress={onModifyPress}
              onReducePress={onReducePress}
              onCloseLoadingChange={setIsClosing}
            />
          </CollapsibleRowActions>
        )}
      </TradeWrapper>
    </Box>
  );
}
