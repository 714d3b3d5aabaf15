/*
 * Renders a rounded tag that passes its title to the handler when pressed. The hit slop extends
 * the touch area by one grid unit on each side without changing the layout.
 */
import { Pressable, StyleSheet } from 'react-native';
import { GridBasis, Text, TextSize, useTheme } from '~/design-system';

/**
 * The discover page ignores the title argument and binds the list ID in its own handler.
 */
type Props = { title: string; onPress: (title: string) => void };

export function TopCategoryTag({ title, onPress }: Props) {
  const { backgroundInfo } = useTheme().colors;
  return (
    <Pressable
      role="button"
      hitSlop={GridBasis}
      onPress={() => onPress(title)}
      style={({ pressed }) => [styles.tag, { backgroundColor: backgroundInfo }, pressed && styles.pressed]}
    >
      <Text size={TextSize.size12}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tag: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 2 * GridBasis, borderRadius: 28 },
  pressed: { opacity: 0.6 },
});
