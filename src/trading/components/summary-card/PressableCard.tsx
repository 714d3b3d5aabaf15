import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GridBasis } from '~/design-system';
import { MainContainer } from './MainContainer';

type Props = {
  /** If omitted, the card isn't a button. */
  onPress?: () => void;
  /** Whether the card's actions are visible below it. */
  isExpanded?: boolean;
  testID?: string;
  children: ReactNode;
};

export function PressableCard({ onPress, isExpanded, testID, children }: Props) {
  const card = <MainContainer testID={testID}>{children}</MainContainer>;
  if (!onPress) return card;
  return (
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {card}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Extends the hit area into the row's margin and keeps the focus ring away from the text.
  button: { margin: -1.5 * GridBasis, padding: 1.5 * GridBasis, borderRadius: GridBasis / 2 },
  pressed: { opacity: 0.7 },
});
