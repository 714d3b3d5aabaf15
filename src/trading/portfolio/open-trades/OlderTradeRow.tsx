import { type ReactElement, useState } from 'react';
import { Box, ChevronDirection } from '~/design-system';
import { type CloseTradeActionConfig } from './closeTradeActionConfig';
import { TradeRowActions } from './TradeRowActions';
import { TradeWrapper } from './TradeWrapper';

export type OlderTradeRowProps = {
  /** Whether the trade is selected and shows its buttons. */
  buttonsVisible: boolean;
  /** Toggles the trade's selection. */
  handleButtonsVisibility: () => void;
  onModifyPress?: (tradeId: string) => void;
  onReducePress?: (tradeId: string) => void;
};

type Props = OlderTradeRowProps & {
  trade: CloseTradeActionConfig;
  isMarketOpen: boolean;
  renderCard: (cardProps: { chevronDirection: ChevronDirection; onTradePress: () => void }) => ReactElement;
};

/** Row for an open trade in the older design. Works with data from the gateway and the GraphQL service. */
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
            onBeforeNavigate={handleButtonsVisibility}
            onCloseLoadingChange={setIsClosing}
          />
        )}
      </TradeWrapper>
    </Box>
  );
}
