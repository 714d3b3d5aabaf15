import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GridBasis } from '~/design-system';
import { MainContainer } from './MainContainer';

type Props = {
  /** Without it the card is no button. */
  onPress?: () => void;
  /** Whether the card's actions show below it. */
  isExpanded?: boolean;
  testID?: string;
  children: ReactNode;
};

/** The ground of a card that can be pressed as a whole. */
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
  // It reaches into the margin of its row: a finger hits the card's edge too, and the focus ring stays off the text.
  button: { margin: -1.5 * GridBasis, padding: 1.5 * GridBasis, borderRadius: GridBasis / 2 },
  pressed: { opacity: 0.7 },
});
