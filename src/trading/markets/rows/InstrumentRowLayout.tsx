/*
 * Arranges a row as a card with an optional icon, a name and a column of prices. The prices have a
 * computed width and the name slot isn't wrapped, so the name must bring its own flexible style to
 * fill the rest, as `InstrumentNameArea` does. Narrow screens drop the icon.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';
import { PRICES_WIDTH, useMaxPriceFontScale } from '../../components/price-parts/useMaxPriceFontScale';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { containLayout, displayBlock, staticPosition } from '../../screen-kit/live/webStyles';

type Props = {
  /** Instrument name for screen readers. */
  label?: string;
  icon?: ReactNode;
  name: ReactNode;
  prices: ReactNode;
  testID?: string;
};

export function InstrumentRowLayout({ label, icon, name, prices, testID }: Props) {
  const { backgroundPrimary } = useTheme().colors;
  const isNarrow = useIsNarrowScreen();
  // Widens the column by the font scale limit of the prices, so enlarged digits get more room: a
  // factor of 1.2 gives 1.2 times `PRICES_WIDTH`.
  const width = PRICES_WIDTH * useMaxPriceFontScale();
  return (
    <View
      role="group"
      aria-label={label}
      testID={testID}
      style={[styles.card, containLayout, { backgroundColor: backgroundPrimary }]}
    >
      {icon && !isNarrow && <View style={styles.icon}>{icon}</View>}
      {name}
      <View style={[styles.prices, { width }]}>{prices}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', height: 72, padding: GridBasis, borderRadius: 4 },
  // Omits `staticPosition`, so that browsers put the icon on its own layer and don't repaint it with each price update.
  icon: { marginRight: 12 },
  prices: { ...staticPosition, ...displayBlock },
});
