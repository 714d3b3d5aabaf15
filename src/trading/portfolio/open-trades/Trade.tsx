import { memo, type ReactNode, useState } from 'react';
import { Box, QuantityUnit, useLocale } from '~/design-system';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { TradeSummary } from '../../components/trade-summary/TradeSummary';
import { BUTTONS_MAX_HEIGHT, Unfolding } from '../lists/Unfolding';
import { buildCloseTradeActionConfig } from './closeTradeActionConfig';
import { TradeActionButtons } from './TradeActionButtons';
import { TradeWrapper } from './TradeWrapper';

export type TradeProps = {
  item: PortfolioTradeRow;
  /** The trade is the chosen one of its list. */
  buttonsVisible?: boolean;
  /** Chooses the trade, or lets go of it. Without it the trade has no actions. */
  onSelectPosition?: () => void;
  onModifyPress?: (tradeId: string) => void;
  onReducePress?: (tradeId: string) => void;
  renderCheckbox?: () => ReactNode;
  isOrderTicket?: boolean;
  /** Below the instrument's name, which it then leaves out. */
  hideInstrumentHeader?: boolean;
};

const aroundRow = [2];

/** An open trade in a list, and what can be done with it. Memoised by hand: lists draw all their rows anew for one. */
export const Trade = memo(function Trade({
  item,
  buttonsVisible = false,
  onSelectPosition,
  onModifyPress,
  onReducePress,
  renderCheckbox,
  isOrderTicket,
  hideInstrumentHeader,
}: TradeProps) {
  const { lang } = useLocale();
  const { id, instrument, instrumentDetails } = item;
  const isMarketOpen = useIsMarketOpen(instrument);
  const [isClosing, setIsClosing] = useState(false);
  const leaveFor = (open?: (tradeId: string) => void) => () => {
    onSelectPosition?.();
    open?.(id);
  };
  return (
    <Box margin={hideInstrumentHeader ? undefined : aroundRow}>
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
          <Unfolding isOpen={buttonsVisible} height={BUTTONS_MAX_HEIGHT}>
            <TradeActionButtons
              modifyLabel={lang('modify')}
              reduceLabel={lang('reduce')}
              closeButtonLabel={lang(isMarketOpen ? 'close' : 'submit_market_closed')}
              isCloseButtonDisabled={!isMarketOpen}
              onModifyPress={leaveFor(onModifyPress)}
              onReducePress={leaveFor(onReducePress)}
              closeTradeConfig={buildCloseTradeActionConfig(item)}
              onCloseLoadingChange={setIsClosing}
            />
          </Unfolding>
        )}
      </TradeWrapper>
    </Box>
  );
});
