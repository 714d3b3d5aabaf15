/*
 * Renders the stop loss and take profit columns of a trade, each with a price and a distance below
 * it. The rows for set levels format their price once per render and get the distance from a
 * shared hook, which measures either from the open price or from the changing market price. The
 * rows for unset levels pass a fixed dash instead. All of them end in the same column component,
 * so set and unset levels share one layout.
 */
import { Text, TextVariant, TextWeight, useLocale } from '~/design-system';
import { type TradeDirection } from '../../data/enumerations/trading';
import { getClosingPrice } from '../../data/prices/bestPrices';
import { derive, type MaybeLive } from '../../screen-kit/live/LiveValue';
import { LiveText } from '../../screen-kit/live/LiveText';
import { GuaranteedStopBadge } from '../summary-card/cardParts';
import { TradeSummaryColumn, useColumnTextStyles, useDistanceUnit } from './TradeSummaryColumn';
import { localizeTradeSummary } from './localizeTradeSummary';
import { createLiveInstrumentPrice, getPipsDistance } from './tradeCalculations';

type LevelProps = {
  symbol: string;
  direction: TradeDirection;
  /**
   * If omitted, the formatter uses the default instrument precision.
   */
  precision?: number;
  pipLocation?: number;
  /** Whether to show the distance of a take profit or stop loss from `openPrice` instead of the market price. */
  isOrderTicket?: boolean;
  /**
   * Without it, even an order ticket falls back to the distance from the market price.
   */
  openPrice?: number;
};

/** Returns the formatted distance to a take profit or stop loss, without a sign. */
function useLiveLevelDistance(
  level: number,
  { symbol, direction, pipLocation, isOrderTicket, openPrice }: LevelProps,
  fallback?: number,
): MaybeLive<string> {
  const locale = useLocale();
  // The default parameter brings in the fallback exactly when the calculated distance is
  // undefined. With no distance and a fallback of -12, the formatter drops the sign and writes 12;
  // with no fallback either, the result is a dash.
  const formatPips = (pips = fallback) => localizeTradeSummary({ profitLossPips: pips }, locale).profitLossPipsT ?? '-';
  // Both ends are fixed here, so a plain string is enough and no price is followed.
  if (isOrderTicket && openPrice !== undefined) return formatPips(getPipsDistance(openPrice, level, pipLocation));
  // The market side is the price at which a trade of this direction would close, so direction
  // affects the distance shown.
  return derive([createLiveInstrumentPrice(symbol)], (price) =>
    formatPips(getPipsDistance(getClosingPrice(direction, price), level, pipLocation)),
  );
}

/**
 * The pips may be a fixed string or a live value, which lets unset levels use the same column.
 */
type LevelColumnProps = { title: string; priceT?: string; pips: MaybeLive<string>; symbol: string; isGSLO?: boolean };

/**
 * The presence of priceT decides both the colour of the price and the weight of the pips. The
 * guarantee badge depends on isGSLO alone, so it can stand before a dash.
 */
function LevelColumn({ title, priceT, pips, symbol, isGSLO }: LevelColumnProps) {
  const unit = useDistanceUnit(symbol, 'PIPS');
  const { major, minor } = useColumnTextStyles();
  return (
    <TradeSummaryColumn title={title}>
      {/* Unset levels keep their space, but use a less prominent colour. */}
      <Text {...major} variant={priceT ? TextVariant.Primary : TextVariant.Secondary}>
        {isGSLO && <GuaranteedStopBadge />}
        {priceT ?? '-'}
      </Text>
      <Text {...minor}>
        <LiveText {...minor} text={pips} weight={priceT ? TextWeight.Bold : TextWeight.Regular} />
        {` ${unit}`}
      </Text>
    </TradeSummaryColumn>
  );
}

type StopLossProps = LevelProps & {
  stopLossPrice: number;
  /** Whether the stop loss is guaranteed. */
  isGSLO?: boolean;
};

export function StopLossRow({ stopLossPrice, isGSLO, ...level }: StopLossProps) {
  const locale = useLocale();
  const { stopLossPriceT } = localizeTradeSummary({ stopLossPrice, precision: level.precision }, locale);
  // No fallback is passed, so a distance that can't be calculated shows as a dash.
  const pips = useLiveLevelDistance(stopLossPrice, level);
  const { symbol } = level;
  return (
    <LevelColumn title={locale.lang('stop_loss')} priceT={stopLossPriceT} pips={pips} symbol={symbol} isGSLO={isGSLO} />
  );
}

type TakeProfitProps = LevelProps & {
  takeProfitPrice: number;
  /** Fallback if the distance can't be calculated. */
  profitLossPips?: number;
};

export function TakeProfitRow({ takeProfitPrice, profitLossPips, ...level }: TakeProfitProps) {
  const locale = useLocale();
  const { takeProfitPriceT } = localizeTradeSummary({ takeProfitPrice, precision: level.precision }, locale);
  // Unlike the stop loss, this level can fall back to the trade's own pips.
  const pips = useLiveLevelDistance(takeProfitPrice, level, profitLossPips);
  const { symbol } = level;
  return <LevelColumn title={locale.lang('take_profit')} priceT={takeProfitPriceT} pips={pips} symbol={symbol} />;
}

type EmptyLevelProps = { symbol: string; isGSLO?: boolean };

/**
 * The title and pips come after the spread, so they take precedence over anything in props. The
 * spread also carries isGSLO, which keeps the badge on an unset stop loss.
 */
export function StopLossRowEmpty(props: EmptyLevelProps) {
  return <LevelColumn {...props} title={useLocale().lang('stop_loss')} pips="-" />;
}

export function TakeProfitRowEmpty({ symbol }: EmptyLevelProps) {
  return <LevelColumn symbol={symbol} title={useLocale().lang('take_profit')} pips="-" />;
}
