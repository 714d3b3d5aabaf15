import { useLocale } from '~/design-system';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { buildCloseTradeActionConfig } from './closeTradeActionConfig';
import { TradeActionButtons } from './TradeActionButtons';

type Props = {
  trade: PortfolioTradeRow;
  /** The user goes on to another screen. */
  onLeave: () => void;
  onModifyPress?: (tradeId: string) => void;
  onReducePress?: (tradeId: string) => void;
  onCloseLoadingChange: (isLoading: boolean) => void;
};

/** What can be done with the chosen trade of a list. */
export function TradeRowActions({ trade, onLeave, onModifyPress, onReducePress, onCloseLoadingChange }: Props) {
  const { lang } = useLocale();
  const isMarketOpen = useIsMarketOpen(trade.instrument);
  const leaveFor = (open?: (tradeId: string) => void) => () => {
    onLeave();
    open?.(trade.id);
  };
  return (
    <TradeActionButtons
      modifyLabel={lang('modify')}
      reduceLabel={lang('reduce')}
      closeButtonLabel={lang(isMarketOpen ? 'close' : 'submit_market_closed')}
      isCloseButtonDisabled={!isMarketOpen}
      onModifyPress={leaveFor(onModifyPress)}
      onReducePress={leaveFor(onReducePress)}
      closeTradeConfig={buildCloseTradeActionConfig(trade)}
      onCloseLoadingChange={onCloseLoadingChange}
    />
  );
}
