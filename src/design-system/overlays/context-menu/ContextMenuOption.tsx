import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { useHover } from '../../foundations/interaction/useHover';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';

export interface ContextMenuOptionProps {
  title?: string;
  /** Displayed below the title. */
  supportingText?: string;
  leftIcon?: IconName;
  rightIcon?: IconName;
  /** Highlights the row and shows an icon at its end on hover. */
  hover?: { enabled?: boolean; icon?: IconName };
  onPress?: () => void;
}

/** Menu row. Pressing it doesn't close the menu, so `onPress` has to close it. */
export function ContextMenuOption({
  title,
  supportingText,
  leftIcon,
  rightIcon,
  hover,
  onPress,
}: ContextMenuOptionProps) {
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  const fill = hover?.enabled && isHovered ? colors.interactiveTertiaryHover : colors.transparent;
  return (
    <Pressable ref={hoverRef} role="button" onPress={onPress} style={[styles.row, { backgroundColor: fill }]}>
      {leftIcon && (
        <View style={styles.leftIcon}>
          <Icon name={leftIcon} color={colors.iconDarkInversed} />
        </View>
      )}
      {!!title && (
        <View style={styles.label}>
          <Text>{title}</Text>
          {!!supportingText && (
            <Text size={TextSize.size11} variant={TextVariant.Secondary}>
              {supportingText}
            </Text>
          )}
        </View>
      )}
      <View style={styles.rightIcons}>
        {hover?.icon && <Icon name={hover.icon} color={isHovered ? colors.iconDarkInversed : colors.transparent} />}
        {rightIcon && <Icon name={rightIcon} color={colors.iconDarkInversed} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 48, paddingLeft: 1.5 * GridBasis, outlineOffset: -3 },
  leftIcon: { marginRight: GridBasis },
  label: { flexShrink: 1, justifyContent: 'center', marginRight: GridBasis },
  rightIcons: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
});
