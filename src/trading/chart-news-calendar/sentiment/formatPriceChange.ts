import { TextVariant } from '~/design-system';
import { type DailyChanges } from '../../data/prices/InstrumentPrice';

const MINUS_SIGN = '–';

/** Formats a change such as "+4.21%" or "–3.87%". An unchanged price has a plus sign. */
export const formatMoverChange = (percent: number) => ({
  text: `${percent >= 0 ? '+' : MINUS_SIGN}${Math.abs(percent).toFixed(2)}%`,
  variant: percent >= 0 ? TextVariant.Success : TextVariant.Error,
});

/** Formats the daily price change. The sign comes from `movement`, not from the numbers. */
export function formatDailyChange({ pips, percentage, movement }: DailyChanges['change']) {
  const sign = movement === 'DOWN' ? MINUS_SIGN : '+';
  const variants = { UP: TextVariant.Success, DOWN: TextVariant.Error, NONE: TextVariant.Secondary };
  return {
    pips: sign + Math.abs(pips ?? 0).toFixed(0),
    percentage: sign + Math.abs(percentage ?? 0).toFixed(2),
    variant: variants[movement] ?? TextVariant.Secondary,
  };
}
