import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useTheme } from '../../foundations/theme/useTheme';

/**
 * Slanted stripe that sweeps across a loading button. The button's width is measured here instead of in `Button`, so
 * that buttons that aren't loading don't need a second render.
 */
export function ButtonLoadingStripe() {
  const { type } = useTheme();
  const [width, setWidth] = useState(0);
  return (
    <View style={styles.container} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ButtonLoadingState key={`${width} ${type}`} width={width} />
    </View>
  );
}

function ButtonLoadingState({ width }: { width: number }) {
  const { colors } = useTheme();
  const offset = useSharedValue(-4 * width);

  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    const enter = withTiming(0, { duration: 0.75 * width + 550, easing });
    const leave = withTiming(2 * width, { duration: 0.75 * width + 600, easing });
    offset.set(withRepeat(withSequence(enter, leave), -1));
    return () => cancelAnimation(offset);
  }, [offset, width]);

  const sweep = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }, { skewY: '-60deg' }] }));
  const band = { width: 4 * width, height: 2 * width, backgroundColor: colors.interactiveDisabled };
  return <Animated.View testID="LOADING_STATE_ANIMATION" style={[band, sweep]} />;
}

const styles = StyleSheet.create({
  container: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
