import { useContext, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useKeyboardPadding } from '~/platform/KeyboardAvoidingContainer';
import { runAfter } from '~/platform/clock';
import { DoubleTapShield } from '../../foundations/root/DoubleTapShield';
import { useTheme } from '../../foundations/theme/useTheme';
import { useWindowSize } from '../../foundations/theme/useWindowSize';
import { fixed as fixedToViewport } from '../layer/FullScreenView';
import { PressableBackdrop } from '../layer/PressableBackdrop';
import { useDismissHandler } from '../layer/useDismissHandler';
import { useFocusTrap } from '../layer/useFocusTrap';
import { useOverlayLabelProps } from '../layer/useOverlayLabelProps';
import { DrawerPlacement } from './DrawerPlacement';

export interface DrawerProps {
  expanded: boolean;
  /**
   * In pixels, as far as there is room; without it the drawer is as high as its content, up to 0.6 of the window, or more
   * of a low one.
   */
  height?: number;
  placement?: DrawerPlacement;
  /** The drawer fills its area, so its corners are square. */
  fullScreen?: boolean;
  /** On the web it covers the viewport instead of its parent. */
  fixed?: boolean;
  /** A press on what lies behind it, Escape or the back button: the owner decides what comes of it. */
  onBackdropPress?: () => void;
  /** The drawer has finished collapsing. */
  onClose?: () => void;
  onOpen?: () => void;
  children?: ReactNode;
  'aria-label'?: string;
}

/** A sheet that slides in from the bottom or the top edge over its dimmed surroundings. */
export function Drawer({ expanded, onClose, ...rest }: DrawerProps) {
  const { fadeDuration } = useTheme().animations;
  const [isMounted, setIsMounted] = useState(expanded);
  if (expanded && !isMounted) setIsMounted(true);

  const reportClosed = useEffectEvent(() => {
    setIsMounted(false);
    onClose?.();
  });
  useEffect(() => {
    if (expanded || !isMounted) return undefined;
    return runAfter(fadeDuration, () => reportClosed());
  }, [expanded, isMounted, fadeDuration]);

  return isMounted ? <Sheet {...rest} expanded={expanded} /> : null;
}

function Sheet({
  'aria-label': label,
  expanded,
  height,
  placement,
  fullScreen,
  fixed,
  onBackdropPress,
  onOpen,
  children,
}: Omit<DrawerProps, 'onClose'>) {
  const { colors, animations } = useTheme();
  const window = useWindowSize();
  const { room: keyboardPadding, ...containerProps } = useKeyboardPadding();
  const isRaised = keyboardPadding.paddingBottom > 0;
  const statusBar = useContext(SafeAreaInsetsContext)?.top;
  const scope = useFocusTrap('[role="listbox"]');
  const name = useOverlayLabelProps(label);
  useDismissHandler(() => onBackdropPress?.(), expanded);

  const openProgress = useSharedValue(0);
  const reportOpen = useEffectEvent(() => onOpen?.());
  useEffect(() => {
    openProgress.set(
      withTiming(expanded ? 1 : 0, { duration: animations.fadeDuration, easing: Easing.out(Easing.cubic) }),
    );
    if (expanded) reportOpen();
  }, [expanded, openProgress, animations.fadeDuration]);

  const isTop = placement === DrawerPlacement.Top;
  const closedOffset = isTop ? -100 : 100;
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: `${(1 - openProgress.get()) * closedOffset}%` }],
  }));
  const fade = useAnimatedStyle(() => ({ opacity: openProgress.get() }));
  const size: ViewStyle = height === undefined ? { maxHeight: getMaxDrawerHeight(window.height) } : { height };
  const edgeShadow = { boxShadow: `0px ${isTop ? 2 : -2}px 2px ${colors.backgroundPrimary}` };
  return (
    <View
      {...containerProps}
      // On iPhones it silences what stands beside this view, and only that.
      accessibilityViewIsModal={expanded}
      style={[
        StyleSheet.absoluteFill,
        styles.layer,
        isTop ? styles.atTop : styles.atBottom,
        fixed && fixedToViewport,
        keyboardPadding,
        isRaised && !isTop && { paddingTop: statusBar },
      ]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: colors.overlay }, fade]}>
        <PressableBackdrop testID="drawer_backdrop" onPress={onBackdropPress} />
      </Animated.View>
      <Animated.View
        {...name}
        ref={scope}
        tabIndex={-1}
        role="dialog"
        aria-modal
        onAccessibilityEscape={onBackdropPress}
        style={[
          styles.sheet,
          !fullScreen && styles.rounded,
          edgeShadow,
          { backgroundColor: colors.backgroundTertiary },
          size,
          // Phones would place it by the height that it has without a keyboard.
          isRaised && styles.squeezed,
          slide,
        ]}
      >
        {children}
      </Animated.View>
      {expanded && <DoubleTapShield />}
    </View>
  );
}

/** A message with its button needs as much. */
const MESSAGE_HEIGHT = 400;

const getMaxDrawerHeight = (height: number) => Math.min(Math.max(0.6 * height, MESSAGE_HEIGHT), height);

const styles = StyleSheet.create({
  layer: { overflow: 'hidden' },
  atTop: { justifyContent: 'flex-start' },
  atBottom: { justifyContent: 'flex-end' },
  sheet: { maxHeight: '100%', overflow: 'hidden', flexShrink: 0, outlineWidth: 0, outlineStyle: 'solid' },
  squeezed: { flexShrink: 1 },
  rounded: { borderTopLeftRadius: 4, borderTopRightRadius: 4 },
});
