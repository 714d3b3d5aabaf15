import { type ReactNode } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '../../foundations/locale/useLocale';
import { useThemeBase } from '../../foundations/theme/useTheme';
import { formatPrice, type PriceParts } from './formatPrice';
import { PriceSize } from './PriceSize';

interface PriceLook {
  selected?: boolean;
  disabled?: boolean;
  size?: PriceSize;
}

export interface PriceProps extends PriceLook {
  /** Rounded by the owner, as a back end writes it: "1.08345". */
  price?: string;
  /** The power of ten of one pip. */
  pipLocation?: number;
}

/** A quoted price with its pips in bold and the finer digits small and raised. */
export function Price({ price = '', pipLocation, ...look }: PriceProps) {
  const { locale } = useLocale();
  return <PriceLine {...formatPrice(price, pipLocation, locale)} {...look} />;
}

/** The parts of a price as `Price` shows them, for whoever has them already. */
export function PriceLine({
  base,
  pips,
  pipettes,
  selected,
  disabled,
  size = PriceSize.Large,
}: PriceLook & Record<keyof PriceParts, ReactNode>) {
  const { colors } = useThemeBase();
  const color = disabled ? colors.fontDisabled : selected ? colors.fontDark : colors.fontPrimary;
  const look = looks(color, size);
  return (
    <View style={styles.row}>
      <Text style={look.base}>{base}</Text>
      <Text style={look.pips}>{pips}</Text>
      <Text style={look.pipettes}>{pipettes}</Text>
    </View>
  );
}

const heights: Record<PriceSize, number> = { extraSmall: 16, small: 18, medium: 24, large: 28 };

const createLooks = (color: string, height: number) => {
  const large = { color, fontFamily: 'System', fontSize: height, lineHeight: height, height, letterSpacing: 1 };
  return StyleSheet.create({
    base: { ...large, fontWeight: '300' },
    pips: { ...large, fontWeight: '700' },
    pipettes: {
      color,
      fontFamily: 'System',
      fontSize: 12,
      lineHeight: Platform.OS === 'web' ? 16 : 12,
      height,
      fontWeight: '400',
      letterSpacing: 1,
    },
  });
};

const known = new Map<string, ReturnType<typeof createLooks>>();

function looks(color: string, size: PriceSize) {
  const key = `${color} ${size}`;
  let look = known.get(key);
  if (!look) known.set(key, (look = createLooks(color, heights[size] ?? heights.large)));
  return look;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
