/*
 * Renders a rounded, pressable label in the theme's primary interactive colour. It has no state,
 * and the caller supplies the content and the press handler.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { getHitSlop } from '../../controls/getHitSlop';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';

export interface PillProps {
  children?: ReactNode;
  onPress?: () => void;
  testID?: string;
}

/** Small floating button, such as "3 new entries" above a list. */
export function Pill({ children, onPress, testID }: PillProps) {
  const { colors } = useTheme();
  // `hitSlop` enlarges the area that reacts to touches without changing the layout, because the
  // pill itself is only as high as its small text and padding.
  return (
    <Pressable
      role="button"
      hitSlop={getHitSlop(34)}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [styles.pill, { backgroundColor: colors.interactivePrimary }, pressed && styles.pressed]}
    >
      <Text size={TextSize.size12} variant={TextVariant.Inversed}>
        {children}
      </Text>
    </Pressable>
  );
}

/**
 * The sizes are multiples of `GridBasis`, so the proportions stay the same if the grid changes.
 */
const styles = StyleSheet.create({
  pill: { paddingVertical: GridBasis, paddingHorizontal: 2 * GridBasis, borderRadius: 2 * GridBasis },
  pressed: { opacity: 0.5 },
});
