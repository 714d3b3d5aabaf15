import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

export interface AnimatedBarProps {
  /** Delay before the animation starts, in milliseconds. */
  delay: number;
  percentage: number;
  color: string;
  barHeight: number;
  /** Whether to round the right end instead of the left one. */
  lastItem: boolean;
  /** Width at 100%, in pixels. */
  width: number;
  testID?: string;
}

/** Bar segment that grows from 0 to its percentage and animates later changes. */
export function AnimatedBar({ delay, percentage, color, barHeight, lastItem, width, testID }: AnimatedBarProps) {
  const share = useSharedValue(0);
  useEffect(() => {
    share.set(withDelay(delay, withTiming(percentage / 100, { easing: Easing.linear })));
  }, [share, delay, percentage]);
  const animatedWidth = useAnimatedStyle(() => ({ width: Math.min(Math.max(share.get(), 0), 1) * width }));
  return (
    <Animated.View
      testID={testID}
      style={[lastItem ? styles.last : styles.first, { height: barHeight, backgroundColor: color }, animatedWidth]}
    />
  );
}

const styles = StyleSheet.create({
  first: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  last: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
});
