import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Color, Theme, useTheme } from '~/design-system/funding-ui-kit';
import { runAfter } from '~/platform/clock';

type Overlay = {
  showOverlay: () => void;
  hideOverlay: () => void;
  /** Whether the overlay is fading in or out. Undefined before the first animation. */
  animationInProgress?: boolean;
};

const returnNull = () => null;

export const OverlayContext = createContext<Overlay>({ showOverlay: returnNull, hideOverlay: returnNull });

/** Returns functions that dim the content of the nearest `OverlayProvider`. They are no-ops without one. */
export const useOverlay = () => useContext(OverlayContext);

/** Elements that have to stay bright, such as a side menu, need a higher z-index. */
const OVERLAY_Z_INDEX = 10;

/** Dims its content when a descendant requests it. */
export function OverlayProvider({ children }: { children?: ReactNode }) {
  const { type, animations } = useTheme();
  const { fadeDuration } = animations;
  const [isShown, setIsShown] = useState<boolean>();
  const [animationInProgress, setAnimationInProgress] = useState<boolean>();

  const request = (wanted: boolean) => {
    if (wanted === isShown) return;
    // Initially closed menus hide the overlay on mount, so there may be nothing to fade out.
    if (wanted || isShown) setAnimationInProgress(true);
    setIsShown(wanted);
  };

  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const end = useEffectEvent(() => setAnimationInProgress(false));
  useEffect(() => {
    if (isShown === undefined) return undefined;
    opacity.set(withTiming(isShown ? 0.7 : 0, { duration: fadeDuration }));
    return runAfter(fadeDuration, () => end());
  }, [isShown, opacity, fadeDuration]);

  const backgroundColor = type === Theme.Light ? Color.greyBlue900 : Color.greyBlue999;
  return (
    <OverlayContext
      value={{ showOverlay: () => request(true), hideOverlay: () => request(false), animationInProgress }}
    >
      {(isShown || animationInProgress) && (
        <Animated.View testID="overlay" aria-hidden style={[styles.layer, { backgroundColor }, fade]} />
      )}
      {children}
    </OverlayContext>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: OVERLAY_Z_INDEX } });
