import { ChevronDirection, type PriceMovement, type Side, useLocale } from '~/design-system';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { HaltIcon } from '../instrument/HaltIcon';
import { CardButton } from '../summary-card/CardButton';
import { Chevron } from '../summary-card/Chevron';
import { Detail, Figure, GuaranteeMark, Line, Title } from '../summary-card/lines';
import { PriceLine } from '../summary-card/PriceLine';
import { type DisplayQuantity, quantityLabel } from '../summary-card/quantityLabel';
import { type TradeSummaryValues, useLocalizedTradeSummaryData } from './localizedTradeSummary';

export type VintageTradeSummaryProps = TradeSummaryValues & {
  id: string;
  instrumentName?: string;
  side?: Side;
  quantity: DisplayQuantity;
  currentPriceMovement?: PriceMovement;
  isGSLO?: boolean;
  isMarketClosed?: boolean;
  isFifoRestricted?: boolean;
  hideTrailingStopPrice?: boolean;
  hideMargin?: boolean;
  chevronDirection?: ChevronDirection;
  onTradePress?: () => void;
  testID?: string;
};

/** The record with its figures as texts. */
const useData = (trade: VintageTradeSummaryProps) => ({
  localizedData: { ...trade, ...useLocalizedTradeSummaryData(trade) },
});

/** An open trade in the older design. It shows the figures that it is given. */
export function VintageTradeSummary(props: VintageTradeSummaryProps) {
  const { localizedData: trade } = useData(props);
  const { chevronDirection = ChevronDirection.None, isMarketClosed, profitLossPips } = trade;
  const locale = useLocale();
  const { lang } = locale;
  const isHalted = Boolean(isMarketClosed || trade.isFifoRestricted);
  const unit = selectDependingOnSymbolType<'points' | 'pips'>(trade.symbol, { lots: 'pips', cfd: 'points' });
  const title = `${trade.instrumentName ?? ''}  ${quantityLabel(trade.quantity, trade, locale)}`;
  return (
    <CardButton
      onPress={trade.onTradePress}
      isExpanded={chevronDirection === ChevronDirection.Up}
      testID={trade.testID}
    >
      <Line
        start={
          <>
            {isHalted && <HaltIcon isMarketClosed={Boolean(isMarketClosed)} />}
            <Title isDimmed={isHalted}>{title}</Title>
          </>
        }
        end={<Figure text={trade.profitLossT} sign={trade.profitLoss || profitLossPips} />}
      />
      <Line
        wraps
        start={<PriceLine {...trade} />}
        end={<Figure text={trade.profitLossPipsT} sign={profitLossPips} unit={lang(unit)} />}
      />
      <Line
        start={<Detail>{`${lang('take_profit')}: ${trade.takeProfitPriceT ?? '-'}`}</Detail>}
        end={<Figure text={trade.profitLossPercentageT} sign={trade.profitLossPercentage || profitLossPips} unit="%" />}
      />
      <Line
        start={
          <Detail>
            {`${lang('stop_loss')}: `}
            {trade.isGSLO && <GuaranteeMark />}
            {trade.stopLossPriceT ?? '-'}
          </Detail>
        }
      />
      {!trade.hideTrailingStopPrice && (
        <Line start={<Detail>{`${lang('trailing_stop')}: ${trade.trailingStopPriceT ?? '-'}`}</Detail>} />
      )}
      <Line
        isLast
        start={!trade.hideMargin && <Detail>{`${lang('margin')}: ${trade.marginUsedT ?? '-'}`}</Detail>}
        end={
          <>
            <Detail>{`${lang('ticket')} ${trade.id}`}</Detail>
            <Chevron direction={chevronDirection} />
          </>
        }
      />
    </CardButton>
  );
}
