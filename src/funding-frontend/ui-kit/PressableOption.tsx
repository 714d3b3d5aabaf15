import { type ComponentProps, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Badge,
  GridBasis,
  Icon,
  type IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useHover,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { useResponsive } from '~/page-kit';
import { getPressedProps } from '~/platform/getPressedProps';
import { type FundingMessage } from '../translations';

type Props = {
  label?: FundingMessage;
  /** Untranslated title, such as a language name. Only used without a `label`. */
  text?: string;
  description?: FundingMessage;
  iconName?: IconName;
  icon?: ReactNode;
  onPress?: () => void;
  rightIcon?: IconName;
  rightIconColor?: string;
  rightBadge?: ComponentProps<typeof Badge>;
  showRightIconOnHover?: boolean;
  bold?: boolean;
  /** Whether an adjacent control does the same. If so, the row is hidden from the keyboard and screen readers. */
  isDuplicate?: boolean;
  'aria-current'?: boolean;
};

/** Row in a header menu. */
export function PressableOption({
  label,
  text,
  description,
  iconName,
  icon,
  onPress,
  rightIcon,
  rightIconColor,
  rightBadge,
  showRightIconOnHover = false,
  bold = false,
  isDuplicate = false,
  'aria-current': isCurrent,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  const { isMediumOrLess } = useResponsive();
  const hidesRightIcon = showRightIconOnHover && !isHovered && !isMediumOrLess;
  const fill = isHovered ? colors.interactiveTertiaryHover : colors.transparent;
  return (
    <Pressable
      ref={hoverRef}
      {...(isDuplicate ? { tabIndex: -1, 'aria-hidden': true } : { role: 'button' })}
      {...(isCurrent !== undefined && getPressedProps(isCurrent))}
      onPress={() => onPress?.()}
      style={[styles.row, { backgroundColor: fill }]}
    >
      {iconName && <Icon name={iconName} size={24} />}
      {icon}
      <View style={styles.texts}>
        <Text
          numberOfLines={1}
          size={bold ? TextSize.size14 : TextSize.size16}
          weight={bold ? TextWeight.Bold : TextWeight.Regular}
        >
          {label ? lang(label) : text}
        </Text>
        {description && (
          <Text numberOfLines={1} size={TextSize.size11} variant={TextVariant.Secondary}>
            {lang(description)}
          </Text>
        )}
      </View>
      {rightBadge && <Badge {...rightBadge} />}
      {rightIcon && (
        <Icon name={rightIcon} color={rightIconColor ?? (hidesRightIcon ? colors.transparent : colors.inputText)} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    width: '100%',
    height: 48,
    paddingHorizontal: 2 * GridBasis,
    outlineOffset: -3,
  },
  texts: { flex: 1 },
});
