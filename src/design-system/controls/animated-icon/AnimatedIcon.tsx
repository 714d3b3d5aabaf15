import { useEffect, useEffectEvent } from 'react';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { styled } from '../../foundations/theme/styled';
import { useTheme } from '../../foundations/theme/useTheme';

export interface IconAnimation {
  /** If omitted, the icon isn't animated. */
  type?: 'timing';
  descriptor?: { toValue?: number; duration?: number };
  /** Property that is animated. Defaults to `scale`. */
  transform?: 'scale' | 'scaleX' | 'scaleY' | 'translateX' | 'translateY' | 'rotate' | 'rotateX' | 'rotateY';
  /** Values of the animated property that correspond to a `toValue` of 0 and 1. */
  outputRange?: readonly [number, number] | readonly [string, string];
  initialValue?: number;
}

export interface AnimatedIconProps {
  icon: IconName;
  size?: number;
  color?: string;
  /** Requires `color`. */
  hoverColor?: string;
  isHovered?: boolean;
  /** Additional CSS declarations for the container. */
  iconStyle?: string;
  animation?: IconAnimation;
}

/** Icon that is animated each time `descriptor.toValue` changes. */
export function AnimatedIcon({
  icon,
  size,
  color,
  hoverColor,
  isHovered,
  iconStyle,
  animation = {},
}: AnimatedIconProps) {
  const { colors } = useTheme();
  const { type, descriptor, initialValue, transform = 'scale', outputRange } = animation;
  const value = useSharedValue(1);
  const target = descriptor?.toValue;

  const moveToTarget = useEffectEvent(() => {
    if (type !== 'timing' || target === undefined) return;
    const move = withTiming(target, { duration: descriptor?.duration, easing: Easing.inOut(Easing.ease) });
    value.set(initialValue === undefined ? move : withSequence(withTiming(initialValue, { duration: 0 }), move));
  });
  // Depends only on `target`, so that other changes don't restart the animation.
  useEffect(() => moveToTarget(), [target]);

  const [from, to] = outputRange ?? (transform === 'rotate' ? ['0deg', '360deg'] : [0, 1]);
  const start = parseFloat(String(from));
  const distance = parseFloat(String(to)) - start;
  const unit = String(from).replace(/^[-\d.]+/, '');
  const animatedStyle = useAnimatedStyle(() => {
    const currentValue = start + value.get() * distance;
    return { transform: [{ [transform]: unit ? `${currentValue}${unit}` : currentValue } as { scale: number }] };
  });

  const iconColor = color && isHovered ? hoverColor || color : color;
  return (
    <AnimatedIconContainer $declarations={iconStyle} style={animatedStyle}>
      <Icon name={icon} size={size || 15} color={iconColor || colors.iconPrimary} />
    </AnimatedIconContainer>
  );
}

const AnimatedIconContainer = styled(Animated.View)<{ $declarations: string | undefined }>`
  ${({ $declarations }) => $declarations}
`;
