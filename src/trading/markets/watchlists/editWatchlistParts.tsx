/*
 * Holds the separator and the bottom bar of the watchlist editor, both coloured by the theme.
 */
import { View, type ViewProps } from 'react-native';
import { useContentColumnInset, useTheme } from '~/design-system';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { LinearShadow } from '../../screen-kit/header/LinearShadow';

/**
 * Part of the row height used for dragging: 64 + 1 = 65 pixels per row.
 */
export const SEPARATOR_HEIGHT = 1;

export const Separator = () => (
  <View style={{ height: SEPARATOR_HEIGHT, backgroundColor: useTheme().colors.borderSecondary }} />
);

/** Bar for buttons below a list. Casts a shadow on the list. */
export function BottomActionBar({ children, ...rest }: ViewProps) {
  const { backgroundPrimary } = useTheme().colors;
  // Uses the larger value, not the sum: an inset of 34 gives 34, and an inset of 0 gives 20.
  const paddingBottom = Math.max(20, useSafeArea().bottom);
  const paddingHorizontal = 24 + useContentColumnInset();
  return (
    <View {...rest} style={{ backgroundColor: backgroundPrimary, paddingTop: 20, paddingBottom, paddingHorizontal }}>
      <LinearShadow edge="bottom" />
      {children}
    </View>
  );
}
