import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { getShadowCss, useDismissHandler, useFocusTrap, useOutsidePress } from '~/design-system';
import { Color, useTheme } from '~/design-system/funding-ui-kit';
import { runAfter } from '~/platform/clock';
import { useOverlay } from '../OverlayProvider';

const MENU_WIDTH = 320;

export type SideMenuProps = { expanded: boolean; onClose: () => void };
type Props = SideMenuProps & { 'aria-label': string; children: ReactNode };

/** Panel that slides in from the right and dims the rest of the page. */
export function SideMenuNavbar({ expanded, ...panel }: Props) {
  const { tappableDuration } = useTheme().animations;
  const { showOverlay, hideOverlay } = useOverlay();
  const [isShown, setIsShown] = useState(expanded);
  if (expanded && !isShown) setIsShown(true);

  const dim = useEffectEvent(() => {
    if (expanded) showOverlay();
    else hideOverlay();
  });
  useEffect(() => dim(), [expanded]);

  useEffect(
    () => (expanded ? undefined : runAfter(tappableDuration, () => setIsShown(false))),
    [expanded, tappableDuration],
  );
  return isShown ? <Panel {...panel} expanded={expanded} /> : null;
}

function Panel({ expanded, onClose, 'aria-label': label, children }: Props) {
  const { colors, animations } = useTheme();
  const scope = useFocusTrap(undefined, expanded);
  useDismissHandler(onClose, expanded);
  useOutsidePress(scope, expanded, onClose, 'click');

  const width = useSharedValue(0);
  useEffect(() => {
    width.set(withTiming(expanded ? MENU_WIDTH : 0, { duration: animations.tappableDuration }));
  }, [expanded, width, animations.tappableDuration]);
  const animatedWidth = useAnimatedStyle(() => ({ width: width.get() }));
  return (
    <Animated.View style={[styles.panel, shadow, { backgroundColor: colors.backgroundPrimary }, animatedWidth]}>
      <View ref={scope} tabIndex={-1} role="dialog" aria-modal aria-label={label} style={styles.content}>
        {children}
      </View>
    </Animated.View>
  );
}

const shadow = getShadowCss({
  color: Color.greyBlue999,
  offsetX: -2,
  offsetY: 0,
  radius: 8,
  opacity: 0.24,
  elevation: 4,
});

const styles = StyleSheet.create({
  // In front of the overlay that dims the page.
  panel: { position: 'absolute', top: 0, bottom: 0, right: 0, overflow: 'hidden', zIndex: 11 },
  content: { width: MENU_WIDTH, height: '100%', outlineWidth: 0, outlineStyle: 'solid' },
});
