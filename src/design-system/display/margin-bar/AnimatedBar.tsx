import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

export interface AnimatedBarProps {
  /** Milliseconds before it starts to move. */
  delay: number;
  percentage: number;
  color: string;
  barHeight: number;
  /** Rounded at its right end instead of its left. */
  lastItem: boolean;
  /** The pixels that 100 percent stand for. */
  width: number;
  testID?: string;
}

/** A segment that grows from nothing to its share of a width, and follows that share. */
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
