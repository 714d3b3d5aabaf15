import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  Tooltip,
  TooltipArrowPlacement,
  TooltipPlacement,
  TooltipType,
  useHover,
  useTheme,
} from '~/design-system/funding';
import { getWebStyles, useHostType } from '~/page-kit';

type Props = {
  label: string;
  tooltip?: string;
  required?: boolean;
  /** Uses a less prominent style. */
  secondaryStyles?: boolean;
  /** Uses a dark tooltip with its arrow on the left. */
  isDark?: boolean;
};

/** Label with an optional info icon. Its tooltip opens on hover and focus, or on phones when the icon is pressed. */
export function LabelWithInfo({ label, tooltip, required = false, secondaryStyles = false, isDark = false }: Props) {
  const { colors } = useTheme();
  const { hoverRef, isHovered } = useHover();
  const isPhone = useHostType() === 'phone';
  const [isOpen, setIsOpen] = useState(false);
  const [hasFocus, setHasFocus] = useState(false);
  const labelStyle = secondaryStyles ? { variant: TextVariant.Secondary } : { weight: TextWeight.Medium };
  return (
    <View style={[styles.head, getWebStyles(styles.raised)]}>
      <Tooltip
        active={!!tooltip && (isHovered || hasFocus || isOpen)}
        type={isDark ? TooltipType.InfoDark : TooltipType.Info}
        placement={TooltipPlacement.Bottom}
        arrowPlacement={isDark ? TooltipArrowPlacement.Left : TooltipArrowPlacement.Center}
        content={
          <Text size={TextSize.size13} variant={TextVariant.Quaternary}>
            {tooltip}
          </Text>
        }
      >
        <View style={styles.row}>
          <Text size={TextSize.size14} {...labelStyle}>
            {label}
          </Text>
          {required && (
            <Text aria-hidden size={TextSize.size14} variant={TextVariant.Error}>
              *
            </Text>
          )}
          {!!tooltip && (
            <Pressable
              ref={hoverRef}
              role="button"
              aria-label={tooltip}
              hitSlop={14}
              onFocus={() => setHasFocus(true)}
              onBlur={() => setHasFocus(false)}
              onPress={() => {
                if (isPhone) setIsOpen(!isOpen);
              }}
              style={styles.icon}
            >
              <Icon name={IconName.Info} size={IconSize.Small} color={colors.interactivePrimary} />
            </Pressable>
          )}
        </View>
      </Tooltip>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { maxWidth: 250, marginBottom: 8 },
  /** Keeps the open tooltip above the fields below. */
  raised: { zIndex: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginLeft: 4 },
});
