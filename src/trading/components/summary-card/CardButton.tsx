import { type ReactNode } from 'react';
import { Pressable } from 'react-native';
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
export function CardButton({ onPress, isExpanded, testID, children }: Props) {
  const card = <MainContainer testID={testID}>{children}</MainContainer>;
  if (!onPress) return card;
  return (
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      onPress={onPress}
      style={({ pressed }) => pressed && { opacity: 0.7 }}
    >
      {card}
    </Pressable>
  );
}
