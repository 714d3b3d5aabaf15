import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { outOfReach, useTextRoom } from '~/design-system/hub';

const DURATION_MS = 500;

type Props = { children: ReactNode; expanded: boolean; maxHeight?: number; style?: StyleProp<ViewStyle> };

/** Opens and closes its content, which stays mounted. Nobody reaches what is closed. */
export function ExpandableView({ children, expanded, maxHeight = 300, style }: Props) {
  const height = useSharedValue(0);
  const open = useTextRoom(maxHeight);
  const move = useEffectEvent(() => height.set(withTiming(expanded ? open : 0, { duration: DURATION_MS })));
  useEffect(() => move(), [expanded, open]);
  const limit = useAnimatedStyle(() => ({ maxHeight: height.get() }));
  return (
    <Animated.View style={[styles.clipped, limit, style]}>
      <View {...outOfReach(!expanded)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
