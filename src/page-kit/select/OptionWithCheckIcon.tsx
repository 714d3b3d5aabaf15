/*
 * Draws one menu row from its props: a label and an icon for the selected or unselected state. The
 * icon comes from a small table, while the window size decides the row's height, its text size
 * and, for checkboxes, the side on which the icon stands.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, Text, TextSize, useTheme } from '~/design-system/funding';
import { useResponsive } from '../ui/useResponsive';

/**
 * Each pair holds the selected icon first, then the unselected one. An undefined entry means that
 * no icon is drawn.
 */
const checkIcons = {
  box: [IconName.CheckboxChecked, IconName.CheckboxUnchecked],
  radio: [IconName.RadioActive, IconName.RadioInactive],
  tick: [IconName.Checkmark, undefined],
} as const;

type Props = {
  label: string;
  isChecked: boolean;
  iconType: keyof typeof checkIcons;
  testID?: string;
};

/** Option of a filter or sort menu, with an icon that shows whether it is selected. */
export function OptionWithCheckIcon({ label, isChecked, iconType, testID }: Props) {
  const { colors } = useTheme();
  const { isResolutionForDrawer: isInDrawer } = useResponsive();
  const icon = checkIcons[iconType][isChecked ? 0 : 1];
  // The label stays first in the element order. The reversed row with "flex-end" moves the icon to
  // the left and packs both there.
  const isIconFirst = iconType === 'box' && !isInDrawer;
  return (
    <View testID={testID} style={[styles.row, isInDrawer && styles.inDrawer, isIconFirst && styles.iconFirst]}>
      <Text size={isInDrawer ? TextSize.size14 : TextSize.size12}>{label}</Text>
      {icon && (
        <Icon
          name={icon}
          size={IconSize.Small}
          color={isChecked ? colors.interactivePrimary : colors.interactiveSecondary}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 1.25 * GridBasis,
    minHeight: 32,
    paddingHorizontal: 1.5 * GridBasis,
  },
  inDrawer: { minHeight: 44, paddingHorizontal: 2 * GridBasis },
  iconFirst: { flexDirection: 'row-reverse', justifyContent: 'flex-end' },
});
