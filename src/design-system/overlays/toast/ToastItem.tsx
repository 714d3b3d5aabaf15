/*
 * Runs a toast from its appearance until it reports that it has closed. `ToastItem` wraps it in a
 * live region for screen readers and picks the variant for the theme's design. In the fading
 * variant, the timer or the close button sets `isClosing`, which stops the countdown, starts the
 * fade and leads to `onClose` afterwards. The plain variant calls `onClose` at once.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { runAfter } from '~/platform/clock';
import { LiveRegion } from '~/platform/LiveRegion';
import { useTheme } from '../../foundations/theme/useTheme';
import { ToastSeverity } from './enumerations';
import { getToastColor, ToastBody } from './ToastBody';
import { type ToastMessage } from './ToastContext';
import { useToastTimer } from './useToastTimer';

/**
 * Used for both the animation and the delay before `onClose`, so that the toast isn't removed
 * while still visible.
 */
const FADE_MS = 150;

/** Single toast. Doesn't remove itself from the list, but calls `onClose` after closing. */
export function ToastItem(props: ToastMessage) {
  const { traits } = useTheme();
  const { severity, message, hasMoved } = props;
  const isUrgent = severity === ToastSeverity.Error || severity === ToastSeverity.Alert;
  // The variants are different component types, so switching the design remounts the toast and
  // restarts its timer.
  const Item = traits.toast.rich ? FadingToast : PlainToast;
  return (
    <LiveRegion message={message} isUrgent={isUrgent} isInitiallySilent={hasMoved}>
      <Item {...props} />
    </LiveRegion>
  );
}

function FadingToast(props: ToastMessage) {
  const theme = useTheme();
  const { autoHide = true, stopTimeoutOnContentPress, onClose } = props;
  // `??` keeps an explicit 0, which means no timer, instead of replacing it with the theme's
  // duration.
  const timeout = props.timeout ?? theme.traits.toast.duration ?? 0;
  const [isHoveredOrFocused, setIsHoveredOrFocused] = useState(false);
  // Isn't reset once set, unlike the hover state, so the timer doesn't resume after such a press.
  const [isPinned, setIsPinned] = useState(false);
  const [isClosing, setIsClosing] = useState(false);
  const close = () => setIsClosing(true);

  // Hovering or focusing only pauses the timer. For example, a toast of 5000 ms that is hovered
  // after 2000 ms has 3000 ms left when the pointer leaves.
  const isRunning = autoHide && !isHoveredOrFocused && !isPinned && !isClosing;
  const progress = useToastTimer(timeout, isRunning, close);

  const opacity = useSharedValue(0);
  const fadeStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // Calls the latest `onClose` without making it a dependency. Otherwise, a new callback during
  // the fade would start the fade and its delay again.
  const notifyClose = useEffectEvent(() => onClose?.());
  useEffect(() => {
    opacity.set(withTiming(isClosing ? 0 : 1, { duration: FADE_MS, easing: Easing.inOut(Easing.ease) }));
    // The returned function cancels the delay, so `onClose` isn't called if the toast is removed
    // from the list during the fade.
    return isClosing ? runAfter(FADE_MS, () => notifyClose()) : undefined;
  }, [isClosing, opacity]);

  return (
    <Animated.View style={fadeStyle}>
      <ToastBody
        {...props}
        style={styles.body}
        onEnter={() => setIsHoveredOrFocused(true)}
        onLeave={() => setIsHoveredOrFocused(false)}
        onPressIn={() => setIsPinned((before) => before || !!stopTimeoutOnContentPress)}
        onClose={close}
      >
        {autoHide && timeout > 0 && <ProgressBar progress={progress} color={getToastColor(props, theme)} />}
      </ToastBody>
    </Animated.View>
  );
}

/** Toast for the native detail screens, without animations. */
function PlainToast(props: ToastMessage) {
  const { traits } = useTheme();
  const { stopTimeoutOnContentPress, onClose } = props;
  const timeout = props.timeout ?? traits.toast.duration ?? 0;
  const [isPinned, setIsPinned] = useState(false);
  // Without a fade, `onClose` follows directly when the time is up. Hovering doesn't pause this
  // timer, as only a press can stop it.
  useToastTimer(timeout, !isPinned, () => onClose?.());
  return (
    <ToastBody
      {...props}
      action={undefined}
      onPressIn={() => setIsPinned((before) => before || !!stopTimeoutOnContentPress)}
      onClose={() => onClose?.()}
    />
  );
}

interface ProgressBarProps {
  /**
   * Percentage from 100 to 0. As a shared value, it changes without re-rendering the toast.
   */
  progress: SharedValue<number>;
  color: string;
}

/** Progress bar that empties to the left. The bar is moved instead of resized, to avoid a new layout for each frame. */
function ProgressBar({ progress, color }: ProgressBarProps) {
  // At 100, the bar is in place. At 40, it is shifted by -60% of its width, so its right 40%
  // remains visible at the left of the track.
  const barStyle = useAnimatedStyle(() => ({ transform: [{ translateX: `${progress.get() - 100}%` }] }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, barStyle]} />
    </View>
  );
}

/**
 * The track has to clip its content, because the bar moves out of it to the left. The body clips
 * the track at its rounded corners.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center', minHeight: 48, overflow: 'hidden' },
  track: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
});
