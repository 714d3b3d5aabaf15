/*
 * Turns one trade into the props of TradeActionButtons: translated labels, the data for closing
 * it, and press handlers bound to its ID. The market state only affects the close button, which is
 * disabled and relabelled while the market is closed.
 */
import { useLocale } from '~/design-system';
import { type CloseTradeActionConfig } from './closeTradeActionConfig';
import { TradeActionButtons } from './TradeActionButtons';

type Props = {
  trade: CloseTradeActionConfig;
  isMarketOpen: boolean;
  /** Called before the screen for modifying or reducing the trade opens. */
  onBeforeNavigate: () => void;
  onModifyPress?: (tradeId: string) => void;
  onReducePress?: (tradeId: string) => void;
  onCloseLoadingChange: (isLoading: boolean) => void;
};

/** Buttons for the selected trade in a list. */
export function TradeRowActions({
  trade,
  isMarketOpen,
  onBeforeNavigate,
  onModifyPress,
  onReducePress,
  onCloseLoadingChange,
}: Props) {
  const { lang } = useLocale();
  // Builds a press handler that runs onBeforeNavigate first and then opens the screen for this
  // trade. The screen callback is optional, so a press without one stops after the first step.
  const leaveFor = (open?: (tradeId: string) => void) => () => {
    onBeforeNavigate();
    open?.(trade.tradeId);
  };
  return (
    <TradeActionButtons
      modifyLabel={lang('modify')}
      reduceLabel={lang('reduce')}
      closeButtonLabel={lang(isMarketOpen ? 'close_trade_button' : 'submit_market_closed')}
      isCloseButtonDisabled={!isMarketOpen}
      onModifyPress={leaveFor(onModifyPress)}
      onReducePress={leaveFor(onReducePress)}
      closeTradeConfig={trade}
      onCloseLoadingChange={onCloseLoadingChange}
    />
  );
}
