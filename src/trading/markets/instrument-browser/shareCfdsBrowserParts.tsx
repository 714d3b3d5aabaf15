import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';

/** Tiles below each other. */
export const NUM_ROWS = 2;
/** Of a tile, in pixels. */
export const ROW_HEIGHT = 87;
export const COLUMN_WIDTH = 104;

/** The chosen pill is filled, the others have an edge. */
export function PillContainer({ selected, children }: { selected: boolean; children: ReactNode }) {
  const { interactiveSecondary, transparent } = useTheme().colors;
  const colors = selected
    ? { backgroundColor: interactiveSecondary, borderColor: transparent }
    : { backgroundColor: transparent, borderColor: interactiveSecondary };
  return <View style={[styles.pill, colors]}>{children}</View>;
}

export const ColumnStrip = (props: ViewProps) => <View {...props} style={styles.column} />;
export const CountryTileRoot = (props: ViewProps) => <View {...props} style={styles.tile} />;
/** Keeps the place of a tile that the last column lacks. */
export const EmptyTileSlot = () => <View style={styles.tile} />;

const styles = StyleSheet.create({
  pill: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 2 * GridBasis,
    borderWidth: 2,
    borderRadius: 40,
  },
  column: { width: COLUMN_WIDTH, height: NUM_ROWS * ROW_HEIGHT },
  tile: {
    width: COLUMN_WIDTH,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: GridBasis / 2,
  },
});
