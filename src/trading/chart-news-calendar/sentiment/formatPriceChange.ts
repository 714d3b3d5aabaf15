import { TextVariant } from '~/design-system';
import { type DailyChanges } from '../../data/prices/InstrumentPrice';

const MINUS_SIGN = '–';

/** "+4.21%" and "–3.87%": an unchanged price counts as risen. */
export const formatMoverChange = (percent: number) => ({
  text: `${percent >= 0 ? '+' : MINUS_SIGN}${Math.abs(percent).toFixed(2)}%`,
  variant: percent >= 0 ? TextVariant.Success : TextVariant.Error,
});

/** What a price has gained today. The sign is that of its movement, not of the figures. */
export function formatDailyChange({ pips, percentage, movement }: DailyChanges['change']) {
  const sign = movement === 'DOWN' ? MINUS_SIGN : '+';
  const variants = { UP: TextVariant.Success, DOWN: TextVariant.Error, NONE: TextVariant.Secondary };
  return {
    pips: sign + Math.abs(pips ?? 0).toFixed(0),
    percentage: sign + Math.abs(percentage ?? 0).toFixed(2),
    variant: variants[movement] ?? TextVariant.Secondary,
  };
}
