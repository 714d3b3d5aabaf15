/*
 * Provides the pills, columns and tile frames from which the share CFD browser is laid out. Tiles
 * and columns take their size from the same constants, so a column is exactly `NUM_ROWS` tiles
 * high: 2 * 87 = 174 pixels.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';

/** Tiles per column. */
export const NUM_ROWS = 2;
/** Tile size, in pixels. */
export const ROW_HEIGHT = 87;
export const COLUMN_WIDTH = 104;

export function PillContainer({ selected, children }: { selected: boolean; children: ReactNode }) {
  const { interactiveSecondary, transparent } = useTheme().colors;
  // Both states have a border, which is transparent on the selected pill. Selecting a pill
  // therefore does not change its size.
  const colors = selected
    ? { backgroundColor: interactiveSecondary, borderColor: transparent }
    : { backgroundColor: transparent, borderColor: interactiveSecondary };
  return <View style={[styles.pill, colors]}>{children}</View>;
}

/**
 * The style comes after the spread props, so it replaces a `style` passed by the caller.
 */
export const ColumnStrip = (props: ViewProps) => <View {...props} style={styles.column} />;
export const CountryTileRoot = (props: ViewProps) => <View {...props} style={styles.tile} />;
/** Placeholder that fills the last column if there are too few countries. */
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
