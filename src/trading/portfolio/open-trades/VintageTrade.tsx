import { useState } from 'react';
import { Box, ChevronDirection } from '~/design-system';
import { LiveVintageTradeSummary } from '../../components/trade-summary/LiveVintageTradeSummary';
import { formatLongName } from '../../data/formatting/names';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { TradeRowActions } from './TradeRowActions';
import { TradeWrapper } from './TradeWrapper';

type Props = {
  item: PortfolioTradeRow;
  /** The trade is the chosen one of its list. */
  buttonsVisible: boolean;
  /** Chooses the trade, or lets go of it. */
  handleButtonsVisibility: () => void;
  onModifyPress?: (tradeId: string) => void;
  onReducePress?: (tradeId: string) => void;
};

/** An open trade in a list of the older design. */
export function VintageTrade({ item, buttonsVisible, handleButtonsVisibility, onModifyPress, onReducePress }: Props) {
  const [isClosing, setIsClosing] = useState(false);
  return (
    <Box margin={[2]}>
      <TradeWrapper isClosing={isClosing}>
        <LiveVintageTradeSummary
          trade={item}
          instrument={item.instrumentDetails}
          instrumentName={formatLongName(item.instrumentName ?? item.instrument)}
          chevronDirection={buttonsVisible ? ChevronDirection.Up : ChevronDirection.Down}
          onTradePress={handleButtonsVisibility}
        />
        {buttonsVisible && (
          <TradeRowActions
            trade={item}
            onLeave={handleButtonsVisibility}
            onModifyPress={onModifyPress}
            onReducePress={onReducePress}
            onCloseLoadingChange={setIsClosing}
          />
        )}
      </TradeWrapper>
    </Box>
  );
}
