import { Platform, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '../../foundations/locale/useLocale';
import { useThemeBase } from '../../foundations/theme/useTheme';
import { formatPrice } from './formatPrice';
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
  const { base, pips, pipettes } = formatPrice(price, pipLocation, locale);
  const styles = usePriceStyles(look);
  return (
    <View style={styles.row}>
      <Text style={styles.base}>{base}</Text>
      <Text style={styles.pips}>{pips}</Text>
      <Text style={styles.pipettes}>{pipettes}</Text>
    </View>
  );
}

/** How `Price` looks, for whoever draws its parts otherwise. */
export function usePriceStyles({ selected, disabled, size = PriceSize.Large }: PriceLook) {
  const { colors } = useThemeBase();
  return stylesFor(disabled ? colors.fontDisabled : selected ? colors.fontDark : colors.fontPrimary, size);
}

const heights: Record<PriceSize, number> = { extraSmall: 16, small: 18, medium: 24, large: 28 };

const createStyles = (color: string, height: number) => {
  const large = {
    color,
    fontFamily: 'System',
    fontSize: height,
    lineHeight: height,
    minHeight: height,
    letterSpacing: 1,
  };
  return StyleSheet.create({
    row: { flexDirection: 'row' },
    base: { ...large, fontWeight: '300' },
    pips: { ...large, fontWeight: '700' },
    pipettes: {
      color,
      fontFamily: 'System',
      fontSize: 12,
      lineHeight: Platform.OS === 'web' ? 16 : 12,
      minHeight: height,
      fontWeight: '400',
      letterSpacing: 1,
    },
  });
};

const known = new Map<string, ReturnType<typeof createStyles>>();

function stylesFor(color: string, size: PriceSize) {
  const key = `${color} ${size}`;
  let styles = known.get(key);
  if (!styles) known.set(key, (styles = createStyles(color, heights[size] ?? heights.large)));
  return styles;
}
