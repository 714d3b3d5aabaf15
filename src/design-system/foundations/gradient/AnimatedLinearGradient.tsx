import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { GradientDirection, GradientRestart, GradientSpeed } from './enumerations';

export interface AnimatedLinearGradientProps {
  /** Colours of the gradient, in order. The gradient repeats without a visible seam. */
  colorPalette: readonly string[];
  height?: number;
  width?: DimensionValue;
  borderRadius?: number;
  speed?: GradientSpeed;
  restart?: GradientRestart;
  direction?: GradientDirection;
  style?: StyleProp<ViewStyle>;
}

const durations: Record<GradientSpeed, number> = { slow: 3000, medium: 2000, fast: 1000 };

const start = { transform: [{ translateX: '-50%' }] } as const;
const end = { transform: [{ translateX: '0%' }] } as const;
const sweepKeyframes = {
  [GradientRestart.Immediate]: { '0%': start, '100%': end },
  [GradientRestart.Delayed]: { '0%': start, '70%': end, '100%': end },
};

/** Loading bar with moving colours. */
export function AnimatedLinearGradient({
  colorPalette,
  height = 20,
  width = '100%',
  borderRadius,
  speed = GradientSpeed.Medium,
  restart = GradientRestart.Immediate,
  direction = GradientDirection.LeftToRight,
  style,
}: AnimatedLinearGradientProps) {
  const [first = 'transparent', second = first, ...others] = colorPalette;
  const palette = [first, second, ...others] as const;
  return (
    <View aria-hidden style={[styles.bar, { height, width, borderRadius }, style]}>
      <Animated.View
        style={[
          styles.band,
          {
            animationName: sweepKeyframes[restart],
            animationDuration: durations[speed],
            animationDirection: direction,
            animationIterationCount: 'infinite',
            animationTimingFunction: 'linear',
          },
        ]}
      >
        <LinearGradient colors={[...palette, ...palette, first]} start={[0, 0]} end={[1, 0]} style={styles.colors} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { overflow: 'hidden' },
  band: { width: '200%', height: '100%' },
  colors: { flex: 1 },
});
