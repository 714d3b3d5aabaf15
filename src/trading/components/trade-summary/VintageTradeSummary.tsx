/*
 * Lays out one trade as a pressable card of stacked rows. The props are first merged with their
 * formatted texts, and the rows then read both from the same object: the texts ending in T are
 * displayed, while the raw numbers choose the sign passed to the profit and loss texts. A closed
 * market or a FIFO restriction dims the title and puts an icon before it. The trailing stop row
 * and the margin text can be hidden by props, and a missing level or margin shows a dash.
 */
import { ChevronDirection, type PriceMovement, type Side, useLocale } from '~/design-system';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { TradingHaltedIcon } from '../instrument/TradingHaltedIcon';
import { PressableCard } from '../summary-card/PressableCard';
import { Chevron } from '../summary-card/Chevron';
import { CardRow, CardSecondaryText, CardTitle, GuaranteedStopBadge, ProfitLossText } from '../summary-card/cardParts';
import { SideAndPricesRow } from '../summary-card/SideAndPricesRow';
import { type DisplayQuantity, formatQuantityWithUnit } from '../summary-card/formatQuantityWithUnit';
import { type TradeSummaryValues, useLocalizedTradeSummaryData } from './localizeTradeSummary';

/**
 * The intersection makes quantity required here, although TradeSummaryValues leaves it optional,
 * because the title is always built from it.
 */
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

/** Returns the trade with its formatted values. */
const useData = (trade: VintageTradeSummaryProps) => ({
  localizedData: { ...trade, ...useLocalizedTradeSummaryData(trade) },
});

/** Card for an open trade in the older design, without live updates. */
export function VintageTradeSummary(props: VintageTradeSummaryProps) {
  // The merge keeps raw and formatted values apart by name, so profitLoss stays a number next to
  // profitLossT. It reads the locale through a hook and so has to run on every render, before any
  // condition.
  const { localizedData: trade } = useData(props);
  // The pips also serve as a substitute sign: with profitLoss 0 and profitLossPips -3, the
  // expression profitLoss || profitLossPips gives -3. A null or undefined profit falls through in
  // the same way.
  const { chevronDirection = ChevronDirection.None, isMarketClosed, profitLossPips } = trade;
  const locale = useLocale();
  const { lang } = locale;
  // Either reason is enough to dim the title, but the icon receives only isMarketClosed, which
  // lets it tell a closed market from a FIFO restriction.
  const isHalted = Boolean(isMarketClosed || trade.isFifoRestricted);
  const unit = selectDependingOnSymbolType<'points' | 'pips'>(trade.symbol, { lots: 'pips', cfd: 'points' });
  // A missing name becomes an empty string, as the template would otherwise print the word
  // undefined.
  const title = `${trade.instrumentName ?? ''}  ${formatQuantityWithUnit(trade.quantity, trade, locale)}`;
  return (
    <PressableCard
      onPress={trade.onTradePress}
      isExpanded={chevronDirection === ChevronDirection.Up}
      testID={trade.testID}
    >
      <CardRow
        start={
          <>
            {isHalted && <TradingHaltedIcon isMarketClosed={Boolean(isMarketClosed)} />}
            <CardTitle isDimmed={isHalted}>{title}</CardTitle>
          </>
        }
        end={<ProfitLossText text={trade.profitLossT} sign={trade.profitLoss || profitLossPips} />}
      />
      <CardRow
        wraps
        start={<SideAndPricesRow {...trade} />}
        end={<ProfitLossText text={trade.profitLossPipsT} sign={profitLossPips} unit={lang(unit)} />}
      />
      <CardRow
        start={<CardSecondaryText>{`${lang('take_profit')}: ${trade.takeProfitPriceT ?? '-'}`}</CardSecondaryText>}
        end={
          <ProfitLossText
            text={trade.profitLossPercentageT}
            sign={trade.profitLossPercentage || profitLossPips}
            unit="%"
          />
        }
      />
      <CardRow
        start={
          <CardSecondaryText>
            {`${lang('stop_loss')}: `}
            {trade.isGSLO && <GuaranteedStopBadge />}
            {trade.stopLossPriceT ?? '-'}
          </CardSecondaryText>
        }
      />
      {!trade.hideTrailingStopPrice && (
        <CardRow
          start={
            <CardSecondaryText>{`${lang('trailing_stop')}: ${trade.trailingStopPriceT ?? '-'}`}</CardSecondaryText>
          }
        />
      )}
      <CardRow
        isLast
        start={
          !trade.hideMargin && <CardSecondaryText>{`${lang('margin')}: ${trade.marginUsedT ?? '-'}`}</CardSecondaryText>
        }
        end={
          <>
            <CardSecondaryText>{`${lang('ticket')} ${trade.id}`}</CardSecondaryText>
            <Chevron direction={chevronDirection} />
          </>
        }
      />
    </PressableCard>
  );
}
