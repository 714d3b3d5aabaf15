import { PriceMovement, Text, TextSize, TextVariant, useLocale } from '~/design-system';
import { Cfds } from '../../data/enumerations/trading';

export interface VintageDailyChangeProps {
  percent?: number;
  pips?: number;
  priceMovement: PriceMovement;
  marketHalted?: boolean;
  /** The instrument's id: those of CFDs count points. */
  symbol?: string;
}

const inks: Record<PriceMovement, TextVariant> = {
  [PriceMovement.Up]: TextVariant.Success,
  [PriceMovement.Down]: TextVariant.Error,
  [PriceMovement.None]: TextVariant.Primary,
};

/** What an instrument has gained or lost today, on one line. */
export function VintageDailyChange({ percent, pips, priceMovement, marketHalted, symbol }: VintageDailyChangeProps) {
  const { lang, num } = useLocale();
  const write = (value: number) => num(value) || '0';
  const key = symbol?.includes(Cfds.ALL) ? 'point_count' : 'pip';
  const parts = [
    percent !== undefined && `${write(percent)}%`,
    pips !== undefined && lang(key, { count: pips, pips: write(pips), points: write(pips) }),
  ].filter((part) => part !== false);
  if (parts.length === 0) return <Text size={TextSize.size12}>-</Text>;
  return (
    <Text size={TextSize.size12} variant={marketHalted ? TextVariant.Secondary : inks[priceMovement]}>
      {parts.join(' / ')}
    </Text>
  );
}
