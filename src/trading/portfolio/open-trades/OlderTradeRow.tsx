import { type ReactElement, useState } from 'react';
import { Box, ChevronDirection } from '~/design-system';
import { type CloseTradeActionConfig } from './closeTradeActionConfig';
import { TradeRowActions } from './TradeRowActions';
import { TradeWrapper } from './TradeWrapper';

export type OlderTradeRowProps = {
  /** The trade is the chosen one of its list. */
  buttonsVisible: boolean;
  /** Chooses the trade, or lets go of it. */
  handleButtonsVisibility: () => void;
  onModifyPress?: (tradeId: string) => void;
  onReducePress?: (tradeId: string) => void;
};

type Props = OlderTradeRowProps & {
  trade: CloseTradeActionConfig;
  isMarketOpen: boolean;
  renderCard: (cardProps: { chevronDirection: ChevronDirection; onTradePress: () => void }) => ReactElement;
};

/** An open trade in a list of the older design, whatever its card is drawn from. */
export function OlderTradeRow({
  trade,
  isMarketOpen,
  buttonsVisible,
  handleButtonsVisibility,
  renderCard,
  ...actions
}: Props) {
  const [isClosing, setIsClosing] = useState(false);
  return (
    <Box margin={[2]}>
      <TradeWrapper isClosing={isClosing}>
        {renderCard({
          chevronDirection: buttonsVisible ? ChevronDirection.Up : ChevronDirection.Down,
          onTradePress: handleButtonsVisibility,
        })}
        {buttonsVisible && (
          <TradeRowActions
            {...actions}
            trade={trade}
            isMarketOpen={isMarketOpen}
            onLeave={handleButtonsVisibility}
            onCloseLoadingChange={setIsClosing}
          />
        )}
      </TradeWrapper>
    </Box>
  );
}
