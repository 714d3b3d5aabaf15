/*
 * Animates the maximum height of a clipped box between zero and a text-scaled limit, so the
 * children slide open and shut without unmounting.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { getInertProps, useScaledTextHeight } from '~/design-system/hub';

const ANIMATION_DURATION_MS = 500;

type Props = { children: ReactNode; expanded: boolean; maxHeight?: number; style?: StyleProp<ViewStyle> };

/** Animated container that keeps collapsed content mounted, but not focusable or pressable. */
export function ExpandableView({ children, expanded, maxHeight = 300, style }: Props) {
  // Starts at zero even if `expanded` is true from the start, so the first appearance is animated
  // too.
  const height = useSharedValue(0);
  // A limit, not a measured height: content taller than this stays clipped even when expanded.
  const openHeight = useScaledTextHeight(maxHeight);
  const animateHeight = useEffectEvent(() =>
    height.set(withTiming(expanded ? openHeight : 0, { duration: ANIMATION_DURATION_MS })),
  );
  useEffect(() => animateHeight(), [expanded, openHeight]);
  const heightStyle = useAnimatedStyle(() => ({ maxHeight: height.get() }));
  return (
    <Animated.View style={[styles.clipped, heightStyle, style]}>
      <View {...getInertProps(!expanded)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
