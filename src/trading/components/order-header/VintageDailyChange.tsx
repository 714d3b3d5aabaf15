/*
 * Formats the daily change as a percentage and a distance, and colours it by the direction of the
 * movement. Each input can be a plain or a live value, so the text and the colour are derived
 * separately and handed to `LiveText`.
 */
import { type ColorRole, PriceMovement, TextSize, useLocale, useTheme } from '~/design-system';
import { Cfds } from '../../data/enumerations/trading';
import { derive, type MaybeLive } from '../../screen-kit/live/LiveValue';
import { LiveText } from '../../screen-kit/live/LiveText';
import { useMaxPriceFontScale } from '../price-parts/useMaxPriceFontScale';

export interface VintageDailyChangeProps {
  percent?: MaybeLive<number>;
  pips?: MaybeLive<number>;
  priceMovement: MaybeLive<PriceMovement>;
  /**
   * Takes precedence over the movement: the text gets the secondary colour.
   */
  marketHalted?: boolean;
  /** Instrument ID. For CFDs, the daily change is in points instead of pips. */
  symbol?: string;
}

const movementColors: Record<PriceMovement, ColorRole> = {
  [PriceMovement.Up]: 'fontSuccess',
  [PriceMovement.Down]: 'fontError',
  [PriceMovement.None]: 'fontPrimary',
};

/** Daily price change on a single line. */
export function VintageDailyChange({ percent, pips, priceMovement, marketHalted, symbol }: VintageDailyChangeProps) {
  const { lang, num } = useLocale();
  const { colors } = useTheme();
  // Without a symbol, the distance is labelled in pips.
  const key = symbol?.includes(Cfds.ALL) ? 'point_count' : 'pip';
  const formatNumber = (value: number) => num(value) || '0';
  // Missing parts are skipped, but 0 is kept. With only a percentage there is no " / ", and with
  // neither value the text is "-".
  const formatChange = (percentage?: number, distance?: number) => {
    const parts: string[] = [];
    if (percentage != null) parts.push(`${formatNumber(percentage)}%`);
    if (distance != null)
      parts.push(lang(key, { count: distance, pips: formatNumber(distance), points: formatNumber(distance) }));
    return parts.join(' / ') || '-';
  };
  const getColor = (movement: PriceMovement) => colors[marketHalted ? 'fontSecondary' : movementColors[movement]];
  return (
    <LiveText
      text={derive([percent, pips], formatChange)}
      color={derive([priceMovement], getColor)}
      size={TextSize.size12}
      maxFontSizeMultiplier={useMaxPriceFontScale()}
    />
  );
}
