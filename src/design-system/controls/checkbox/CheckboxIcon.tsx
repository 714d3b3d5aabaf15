import { StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';

export interface CheckboxIconProps {
  selected: boolean;
  disabled?: boolean;
  isHovered?: boolean;
}

interface CheckboxColors {
  fill: ColorRole;
  border?: ColorRole;
  checkmark?: ColorRole;
}

// An unchecked box consists only of its border, so the border needs the same contrast as text.
const uncheckedColors: Record<'resting' | 'hovered' | 'disabled', CheckboxColors> = {
  resting: { fill: 'transparent', border: 'fontTertiary' },
  hovered: { fill: 'interactiveTertiaryHover', border: 'fontSecondary' },
  disabled: { fill: 'transparent', border: 'interactiveDisabled' },
};

const checkedColors: typeof uncheckedColors = {
  resting: { fill: 'interactivePrimary', checkmark: 'interactiveLightInversed' },
  hovered: { fill: 'interactivePrimaryHover', checkmark: 'interactiveLightInversed' },
  disabled: { fill: 'interactiveDisabled', checkmark: 'iconDisabled' },
};

/** Visual part of a checkbox, without any behaviour. */
export function CheckboxIcon({ selected, disabled = false, isHovered = false }: CheckboxIconProps) {
  const { colors } = useTheme();
  const { fill, border, checkmark } = (selected ? checkedColors : uncheckedColors)[
    disabled ? 'disabled' : isHovered ? 'hovered' : 'resting'
  ];
  return (
    <View
      style={[styles.box, { backgroundColor: colors[fill] }, border && { borderWidth: 2, borderColor: colors[border] }]}
    >
      {checkmark && <Icon name={IconName.Checkmark} size={20} color={colors[checkmark]} />}
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: 20, height: 20, borderRadius: 2, flexShrink: 0 } });
