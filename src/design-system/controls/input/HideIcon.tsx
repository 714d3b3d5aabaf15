/*
 * Draws the button that toggles the masking of a password, but holds no state. The parent passes
 * `secured` and must flip it in `handleButtonPress`, or the icon and its accessible name stay
 * unchanged.
 */
import { Pressable } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { useTheme } from '../../foundations/theme/useTheme';
import { getHitSlop } from '../getHitSlop';
import { useAccessibilityLabel } from '../useAccessibilityLabel';
import { InputSize } from './enumerations';

interface HideIconProps {
  handleButtonPress: () => void;
  /** Whether the password is currently masked. */
  secured: boolean;
  size?: InputSize;
}

/** Button that shows or hides a password. */
export function HideIcon({ handleButtonPress, secured, size }: HideIconProps) {
  const { colors } = useTheme();
  // The icon stands for what a press will do, not for the current state, so a masked password gets
  // `Show`.
  const icon = secured ? IconName.Show : IconName.Hide;
  const name = useAccessibilityLabel({ icon });
  // Both sizes reach a hit area 44 px high: 20 px gets a slop of 12 on each side, and 24 px gets
  // 10.
  const pixels = size === InputSize.Small ? 20 : 24;
  return (
    <Pressable role="button" aria-label={name} hitSlop={getHitSlop(pixels)} onPress={handleButtonPress}>
      <Icon name={icon} size={pixels} color={colors.iconPrimary} />
    </Pressable>
  );
}
