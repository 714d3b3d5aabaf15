import { TextVariant } from '~/design-system';
import { type DailyChanges } from '../../data/prices/InstrumentPrice';

const FALL = '–';

/** "+4.21%" and "–3.87%": an unchanged price counts as risen. */
export const moverChange = (percent: number) => ({
  text: `${percent >= 0 ? '+' : FALL}${Math.abs(percent).toFixed(2)}%`,
  variant: percent >= 0 ? TextVariant.Success : TextVariant.Error,
});

/** What a price has gained today. The sign is that of its movement, not of the figures. */
export function dailyChange({ pips, percentage, movement }: DailyChanges['change']) {
  const sign = movement === 'DOWN' ? FALL : '+';
  const variants = { UP: TextVariant.Success, DOWN: TextVariant.Error, NONE: TextVariant.Secondary };
  return {
    pips: sign + Math.abs(pips ?? 0).toFixed(0),
    percentage: sign + Math.abs(percentage ?? 0).toFixed(2),
    variant: variants[movement] ?? TextVariant.Secondary,
  };
}
