/*
 * Builds the columns for a trade's two exit levels. A price and its distance are worked out
 * separately: the price text comes straight from the formatter, while the distance either stays
 * fixed to the open price or is derived anew from the instrument's price. Both then meet in one
 * column component, which also serves levels that aren't set, so the layout doesn't shift when a
 * level is added or removed.
 */
import { Text, TextVariant, TextWeight, useLocale } from '~/design-system';
import { type TradeDirection } from '../../data/enumerations/trading';
import { closingPriceOf } from '../../data/prices/bestPrices';
import { derive, type Live } from '../../screen-kit/live/Figure';
import { LiveText } from '../../screen-kit/live/LiveText';
import { GuaranteeMark } from '../summary-card/lines';
import { FigureColumn, useDistanceUnit, useFigureLooks } from './columns';
import { localizeTradeSummary } from './localizedTradeSummary';
import { distanceInPips, priceFigure } from './tradeFigures';

type LevelProps = {
  symbol: string;
  direction: TradeDirection;
  /**
   * Affects only the level's price text; the distance is written with the decimals for pips.
   */
  precision?: number;
  /**
   * Needed for any calculated distance. While it is undefined, the column shows the fallback or a
   * dash.
   */
  pipLocation?: number;
  /** The level then lies so far from the open price, not from the market. */
  isOrderTicket?: boolean;
  /**
   * Used only together with isOrderTicket; setting one without the other leaves the distance tied
   * to the market.
   */
  openPrice?: number;
};

/** How far the level is away, without a sign. */
function useLevelPips(
  level: number,
  { symbol, direction, pipLocation, isOrderTicket, openPrice }: LevelProps,
  fallback?: number,
): Live<string> {
  const locale = useLocale();
  // Calling this with undefined is the same as calling it with the fallback, because of the
  // default parameter. A distance of 0 is a real value and is written as a number, not replaced.
  const write = (pips = fallback) => localizeTradeSummary({ profitLossPips: pips }, locale).profitLossPipsT ?? '-';
  // The sign is lost in distanceInPips: for an open price of 1.10, levels at 1.09 and 1.11 give
  // the same distance.
  if (isOrderTicket && openPrice !== undefined) return write(distanceInPips(openPrice, level, pipLocation));
  // The price can be undefined at first, which is why the result runs through the same writing
  // function with its fallback.
  return derive([priceFigure(symbol)], (price) =>
    write(distanceInPips(closingPriceOf(direction, price), level, pipLocation)),
  );
}

type ColumnProps = { title: string; priceT?: string; pips: Live<string>; symbol: string; isGSLO?: boolean };

/**
 * An empty or missing priceT marks the level as unset: secondary colour for the price and regular
 * weight for the pips. The unit is still shown behind the dash.
 */
function LevelColumn({ title, priceT, pips, symbol, isGSLO }: ColumnProps) {
  const unit = useDistanceUnit(symbol, 'PIPS');
  const { major, minor } = useFigureLooks();
  return (
    <FigureColumn title={title}>
      {/* A level that isn't set keeps its place and steps back. */}
      <Text {...major} variant={priceT ? TextVariant.Primary : TextVariant.Secondary}>
        {isGSLO && <GuaranteeMark />}
        {priceT ?? '-'}
      </Text>
      <Text {...minor}>
        <LiveText {...minor} text={pips} weight={priceT ? TextWeight.Bold : TextWeight.Regular} />
        {` ${unit}`}
      </Text>
    </FigureColumn>
  );
}

type StopLossProps = LevelProps & {
  stopLossPrice: number;
  /** The level is guaranteed. */
  isGSLO?: boolean;
};

export function StopLossRow({ stopLossPrice, isGSLO, ...level }: StopLossProps) {
  const locale = useLocale();
  // Only the values passed in are formatted, so the other texts of the result are undefined and
  // are left unread.
  const { stopLossPriceT } = localizeTradeSummary({ stopLossPrice, precision: level.precision }, locale);
  const pips = useLevelPips(stopLossPrice, level);
  const { symbol } = level;
  return (
    <LevelColumn title={locale.lang('stop_loss')} priceT={stopLossPriceT} pips={pips} symbol={symbol} isGSLO={isGSLO} />
  );
}

type TakeProfitProps = LevelProps & {
  takeProfitPrice: number;
  /** Shown while the distance can't be calculated. */
  profitLossPips?: number;
};

export function TakeProfitRow({ takeProfitPrice, profitLossPips, ...level }: TakeProfitProps) {
  const locale = useLocale();
  const { takeProfitPriceT } = localizeTradeSummary({ takeProfitPrice, precision: level.precision }, locale);
  // The trade's own pips stand in until a distance is available.
  const pips = useLevelPips(takeProfitPrice, level, profitLossPips);
  const { symbol } = level;
  return <LevelColumn title={locale.lang('take_profit')} priceT={takeProfitPriceT} pips={pips} symbol={symbol} />;
}

type EmptyProps = { symbol: string; isGSLO?: boolean };

/**
 * Passes isGSLO on, so a guaranteed stop loss keeps its mark even without a price.
 */
export function StopLossRowEmpty(props: EmptyProps) {
  return <LevelColumn {...props} title={useLocale().lang('stop_loss')} pips="-" />;
}

/**
 * Takes only the symbol, since a take profit has no guarantee mark in this layout.
 */
export function TakeProfitRowEmpty({ symbol }: EmptyProps) {
  return <LevelColumn symbol={symbol} title={useLocale().lang('take_profit')} pips="-" />;
}
