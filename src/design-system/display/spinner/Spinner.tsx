import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLocale } from '../../foundations/locale/useLocale';
import { useTheme } from '../../foundations/theme/useTheme';
import { SpinnerSize, SpinnerVariant } from './enumerations';

export interface SpinnerProps {
  size?: SpinnerSize;
  variant?: SpinnerVariant;
  /** Whether the spinner covers and dims its parent. */
  overlay?: boolean;
  testID?: string;
}

/** Loading indicator, centred in the available space. */
export function Spinner({
  size = SpinnerSize.Small,
  variant = SpinnerVariant.Circle,
  overlay = false,
  testID,
}: SpinnerProps) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  const radius = radii[size] ?? radii.small;
  return (
    <View
      role="progressbar"
      aria-label={lang('loading')}
      testID={testID}
      style={[
        styles.container,
        // Only large spinners have a minimum height. Smaller ones may be inline, where they must not change the line
        // height.
        size === SpinnerSize.Large && { minHeight: 2 * radius },
        overlay && [styles.overlay, { backgroundColor: colors.overlay }],
      ]}
    >
      {variant === SpinnerVariant.Circle ? <SpinnerRing radius={radius} /> : <SpinnerDots />}
    </View>
  );
}

const radii: Record<SpinnerSize, number> = { xSmall: 6, small: 12, large: 20 };

function SpinnerRing({ radius }: { radius: number }) {
  const { colors } = useTheme();
  const ringStyle = {
    width: 2 * radius,
    height: 2 * radius,
    borderRadius: radius,
    borderColor: colors.interactiveSecondary,
    borderTopColor: colors.interactiveSuccess,
  };
  return <Animated.View style={[styles.ring, rotateAnimation, ringStyle]} />;
}

function SpinnerDots() {
  const { colors } = useTheme();
  const fill = { backgroundColor: colors.interactiveSuccess };
  return (
    <View style={styles.dots}>
      {[0, 1, 2].map((index) => (
        <Animated.View key={index} style={[styles.dot, pulseAnimation, fill, { animationDelay: index * 160 }]} />
      ))}
    </View>
  );
}

const rotateAnimation = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 900,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

const pulseAnimation = {
  animationName: { from: { transform: [{ scale: 0.4 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: 480,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 200 },
  ring: { position: 'absolute', borderWidth: 2 },
  dots: { flexDirection: 'row', gap: 4 },
  dot: { width: 12, height: 12, borderRadius: 40 },
});
