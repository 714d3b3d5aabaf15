import { useContext, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useKeyboardPadding } from '~/platform/KeyboardAvoidingContainer';
import { runAfter } from '~/platform/clock';
import { DoubleTapShield } from '../../foundations/root/DoubleTapShield';
import { useTheme } from '../../foundations/theme/useTheme';
import { useWindowSize } from '../../foundations/theme/useWindowSize';
import { fixedPosition as fixedToViewport } from '../layer/FullScreenView';
import { PressableBackdrop } from '../layer/PressableBackdrop';
import { useDismissHandler } from '../layer/useDismissHandler';
import { useFocusTrap } from '../layer/useFocusTrap';
import { useOverlayLabelProps } from '../layer/useOverlayLabelProps';
import { DrawerPlacement } from './DrawerPlacement';

export interface DrawerProps {
  expanded: boolean;
  /**
   * Height in pixels, limited by the available space. By default, the drawer is sized to its content, up to 60% of the
   * window height. In short windows, it can be taller.
   */
  height?: number;
  placement?: DrawerPlacement;
  /** Removes the rounded corners, for drawers that fill their container. */
  fullScreen?: boolean;
  /** Makes the drawer cover the viewport instead of its parent. Only has an effect in browsers. */
  fixed?: boolean;
  /**
   * Called on an outside press, Escape or the back button. The parent component decides whether to close the drawer.
   */
  onBackdropPress?: () => void;
  /** Called after the closing animation. */
  onClose?: () => void;
  onOpen?: () => void;
  children?: ReactNode;
  'aria-label'?: string;
}

/** Sheet that slides in from the top or bottom edge and dims the content behind it. */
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
  const { padding: keyboardPadding, ...containerProps } = useKeyboardPadding();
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
      // On iPhones, this makes screen readers ignore the view's siblings, but not other parts of the screen.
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
          // Lets the drawer shrink to fit above the keyboard. Otherwise, phones would position the drawer based on its
          // full height.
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

/** Height required for a message with a button, in pixels. */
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
