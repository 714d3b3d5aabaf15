/*
 * Draws one radio button with its label and reports presses, without storing whether it is
 * selected. The selected and disabled props set the accessibility state and, together with the
 * highlight from useHighlight, the look of the icon. RadioButtonIcon picks a set of color roles
 * for the current state and resolves them against the theme.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { getKeyPressProps } from '../getKeyPressProps';
import { useHighlight } from '../useHighlight';

interface RadioButtonProps {
  label: string;
  selected: boolean;
  disabled: boolean;
  /**
   * Comes from getRadioTabIndex: undefined outside browsers, otherwise 0 for the tab stop of the
   * group and -1 for the other buttons.
   */
  tabIndex: 0 | -1 | undefined;
  onPress: () => void;
  testID: string;
}

/**
 * Spreading `false` adds no props, so a disabled button gets no handler for the space key, in
 * addition to the Pressable itself being disabled.
 */
export function RadioButton({ label, selected, disabled, tabIndex, onPress, testID }: RadioButtonProps) {
  const { isHighlighted, highlightProps } = useHighlight();
  return (
    <Pressable
      {...highlightProps}
      {...(!disabled && getKeyPressProps(' ', onPress))}
      role="radio"
      aria-label={label}
      aria-checked={selected}
      aria-disabled={disabled}
      disabled={disabled}
      tabIndex={tabIndex}
      hitSlop={14}
      onPress={onPress}
      testID={testID}
      style={styles.row}
    >
      <RadioButtonIcon selected={selected} disabled={disabled} isHovered={isHighlighted} />
      <Text
        size={TextSize.size13}
        lineHeight={1.46154}
        variant={disabled ? TextVariant.Disabled : TextVariant.Primary}
        style={styles.label}
      >
        {label}
      </Text>
    </Pressable>
  );
}

interface RadioButtonColors {
  dot: ColorRole;
  fill: ColorRole;
  border: ColorRole;
}

/**
 * The dot color applies only to the icon of a selected button, fill and border only to the ring of
 * an unselected one.
 */
const radioButtonColors: Record<'resting' | 'hovered' | 'disabled', RadioButtonColors> = {
  resting: { dot: 'interactivePrimary', fill: 'backgroundPrimary', border: 'fontTertiary' },
  hovered: {
    dot: 'interactivePrimaryHover',
    fill: 'interactiveTertiaryHover',
    border: 'fontSecondary',
  },
  disabled: { dot: 'interactiveDisabled', fill: 'transparent', border: 'interactiveSecondary' },
};

/**
 * Disabled wins over hovered, so a disabled button doesn't react to the pointer. The ring is 20
 * pixels wide like the icon, which keeps the label in place when the selection changes.
 */
function RadioButtonIcon({ selected, disabled, isHovered }: Record<'selected' | 'disabled' | 'isHovered', boolean>) {
  const { colors } = useTheme();
  const { dot, fill, border } = radioButtonColors[disabled ? 'disabled' : isHovered ? 'hovered' : 'resting'];
  if (selected) return <Icon name={IconName.RadioActive2} size={20} color={colors[dot]} />;
  return <View style={[styles.ring, { backgroundColor: colors[fill], borderColor: colors[border] }]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, outlineOffset: 3 },
  label: { flexShrink: 1 },
  ring: { width: 20, height: 20, borderRadius: 10, borderWidth: 2 },
});
