import { Pressable, StyleSheet } from 'react-native';
import { useAccessibilityLabel } from '../../controls/useAccessibilityLabel';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { useTheme } from '../../foundations/theme/useTheme';
import { MoreButtonSize } from './enumerations';

export interface MoreButtonProps {
  onPress: () => void;
  size: MoreButtonSize;
  isOpen: boolean;
}

const paddings = {
  [MoreButtonSize.Small]: { paddingVertical: 6, paddingHorizontal: 12 },
  [MoreButtonSize.Medium]: { paddingVertical: 9.5, paddingHorizontal: 16 },
  [MoreButtonSize.Large]: { paddingVertical: 12, paddingHorizontal: 16 },
};

/** Button that opens a list of all tabs if they don't fit. */
export function MoreButton({ onPress, size, isOpen }: MoreButtonProps) {
  const { colors } = useTheme();
  const name = useAccessibilityLabel({ icon: IconName.ChevronDown });
  return (
    <Pressable
      role="button"
      aria-label={name}
      aria-haspopup="listbox"
      aria-expanded={isOpen}
      onPress={onPress}
      style={({ pressed }) => [styles.button, paddings[size], pressed && styles.pressed]}
    >
      <Icon
        name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
        color={isOpen ? colors.interactivePrimary : colors.fontPrimary}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Draws the focus ring inside the button, because the button is wider than its column and the tab bar clips its edge.
  button: { flexDirection: 'row', alignItems: 'center', outlineOffset: -6 },
  pressed: { opacity: 0.5 },
});
