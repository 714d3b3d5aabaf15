/*
 * Draws the pressable box that opens a select, for both the dropdown and the drawer variant. It
 * keeps no state: the parent passes `isOpen` and changes it in `onPress`.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTextBoxHeightStyle, GridBasis, Icon, IconName, useTheme } from '~/design-system/hub';

type Props = {
  'aria-label': string;
  popupType: 'listbox' | 'dialog';
  isOpen: boolean;
  /**
   * Affects only the accessibility state and the cursor. A press still calls `onPress`, so the
   * parent has to check for it.
   */
  disabled: boolean;
  hasChevron: boolean;
  /**
   * Fixes the base height at 48 and adds a border.
   */
  moreVisible: boolean;
  /** Height in pixels. Ignored if `moreVisible` is set. */
  height: number;
  color?: string;
  /**
   * Has no effect without `moreVisible`, because only then is there a border.
   */
  borderColor?: string;
  onPress: () => void;
  /**
   * Applied last, so it overrides the styles above, for example with a fixed width.
   */
  style?: ViewStyle;
  children: ReactNode;
};

export function SelectHeader({
  popupType,
  isOpen,
  disabled,
  hasChevron,
  moreVisible,
  height,
  color,
  borderColor,
  onPress,
  style,
  children,
  'aria-label': label,
}: Props) {
  const { colors, zone } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-haspopup={popupType}
      aria-expanded={isOpen}
      aria-disabled={disabled}
      onPress={onPress}
      style={[
        styles.header,
        {
          ...getTextBoxHeightStyle(moreVisible ? 48 : height, zone.fontScale),
          backgroundColor: color ?? colors.fieldSecondary,
        },
        moreVisible && { borderWidth: 1, borderColor: borderColor ?? colors.borderPrimary },
        disabled && styles.still,
        style,
      ]}
    >
      <View style={styles.label}>{children}</View>
      {hasChevron && (
        <Icon name={isOpen ? IconName.ChevronUp : IconName.ChevronDown} size={20} color={colors.iconSecondary} />
      )}
    </Pressable>
  );
}

/**
 * The label may shrink, which keeps a long text from pushing the chevron out of the box.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GridBasis,
    paddingHorizontal: 1.5 * GridBasis,
    borderRadius: 4,
  },
  label: { flexShrink: 1 },
  still: { cursor: 'auto' },
});
