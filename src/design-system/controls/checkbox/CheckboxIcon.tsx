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
  mark?: ColorRole;
}

// An empty box is only its border, which needs the contrast of writing.
const uncheckedColors: Record<'resting' | 'hovered' | 'disabled', CheckboxColors> = {
  resting: { fill: 'transparent', border: 'fontTertiary' },
  hovered: { fill: 'interactiveTertiaryHover', border: 'fontSecondary' },
  disabled: { fill: 'transparent', border: 'interactiveDisabled' },
};

const checkedColors: typeof uncheckedColors = {
  resting: { fill: 'interactivePrimary', mark: 'interactiveLightInversed' },
  hovered: { fill: 'interactivePrimaryHover', mark: 'interactiveLightInversed' },
  disabled: { fill: 'interactiveDisabled', mark: 'iconDisabled' },
};

/** The box of a checkbox, without any behaviour. */
export function CheckboxIcon({ selected, disabled = false, isHovered = false }: CheckboxIconProps) {
  const { colors } = useTheme();
  const { fill, border, mark } = (selected ? checkedColors : uncheckedColors)[
    disabled ? 'disabled' : isHovered ? 'hovered' : 'resting'
  ];
  return (
    <View
      style={[styles.box, { backgroundColor: colors[fill] }, border && { borderWidth: 2, borderColor: colors[border] }]}
    >
      {mark && <Icon name={IconName.Checkmark} size={20} color={colors[mark]} />}
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: 20, height: 20, borderRadius: 2, flexShrink: 0 } });
