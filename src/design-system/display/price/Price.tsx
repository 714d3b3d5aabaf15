/*
 * Displays a price as three adjacent texts of different weight and size. `formatPrice` splits the
 * string, and `usePriceStyles` selects the styles by state and size. The style sheets are cached
 * for all prices together, so a price that updates often doesn't create new ones.
 */
import { Platform, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '../../foundations/locale/useLocale';
import { useThemeWithoutLayout } from '../../foundations/theme/useTheme';
import { formatPrice } from './formatPrice';
import { PriceSize } from './PriceSize';

interface PriceStyleOptions {
  selected?: boolean;
  disabled?: boolean;
  size?: PriceSize;
}

export interface PriceProps extends PriceStyleOptions {
  /** Rounded price in the back end's format, such as "1.08345". */
  price?: string;
  /** Exponent of a pip. For example, -4 means that a pip is 0.0001. */
  pipLocation?: number;
}

/** Price with bold pips, followed by small, raised pipettes. */
export function Price({ price = '', pipLocation, ...styleOptions }: PriceProps) {
  const { locale } = useLocale();
  const { base, pips, pipettes } = formatPrice(price, pipLocation, locale);
  const styles = usePriceStyles(styleOptions);
  return (
    <View style={styles.row}>
      <Text style={styles.base}>{base}</Text>
      <Text style={styles.pips}>{pips}</Text>
      <Text style={styles.pipettes}>{pipettes}</Text>
    </View>
  );
}

/** Returns the text styles for `Price`, for components that render the parts of a price differently. */
export function usePriceStyles({ selected, disabled, size = PriceSize.Large }: PriceStyleOptions) {
  const { colors } = useThemeWithoutLayout();
  // `disabled` takes precedence over `selected`.
  return getCachedPriceStyles(disabled ? colors.fontDisabled : selected ? colors.fontDark : colors.fontPrimary, size);
}

/**
 * Font size and line height of the base and the pips, in pixels.
 */
const fontHeights: Record<PriceSize, number> = { extraSmall: 16, small: 18, medium: 24, large: 28 };

const createPriceStyles = (color: string, height: number) => {
  // Shared by the base and the pips, which differ only in weight and therefore stay on the same
  // line.
  const large = {
    color,
    fontFamily: 'System',
    fontSize: height,
    lineHeight: height,
    minHeight: height,
    letterSpacing: 1,
  };
  // The pipettes are as tall as the other parts, but their 12-pixel text starts at the top of that
  // box, which makes it look raised.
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

/**
 * Entries are never removed. The map stays small because it has one entry per combination of text
 * colour and size.
 */
const stylesCache = new Map<string, ReturnType<typeof createPriceStyles>>();

function getCachedPriceStyles(color: string, size: PriceSize) {
  const key = `${color} ${size}`;
  let styles = stylesCache.get(key);
  // An unknown size gets the height of `large`.
  if (!styles) stylesCache.set(key, (styles = createPriceStyles(color, fontHeights[size] ?? fontHeights.large)));
  return styles;
}
