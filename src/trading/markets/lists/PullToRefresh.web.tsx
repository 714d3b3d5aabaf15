/*
 * Tracks a touch on the list, moves a spinner with it and calls `onRefresh` if the spinner has
 * moved far enough. The pull is kept in a ref and the spinner's style is set directly on its
 * element, so moving the finger causes no React render. The parent owns `refreshing`, and the
 * effect holds and rotates the spinner while it is true. The scroll position is read from the
 * first child, so the list has to come before the spinner.
 */
import { type TouchEvent, useEffect, useRef } from 'react';
import { type RefreshControlProps, StyleSheet, View, type ViewStyle } from 'react-native';
import { getShadowCss, Icon, IconName, ShadowToken, useLocale, useTheme } from '~/design-system';

const SPINNER_SIZE = 40;
/** How far the spinner has to move down to trigger a refresh, in pixels. */
const REFRESH_DISTANCE = 64;
/** Returns how far the spinner moves. The further the user pulls, the more it lags behind the finger. */
const applyPullResistance = (distance: number) =>
  REFRESH_DISTANCE * 1.5 * (1 - Math.exp(-distance / (REFRESH_DISTANCE * 2)));

/**
 * On the web, the ref of a `View` holds a DOM element, although its type doesn't say so.
 */
const toHtmlElement = (view: View | null) => view as unknown as HTMLElement;

/** Adds pull-to-refresh to a list, because browsers don't support it for lists inside a page. */
export function PullToRefresh({
  refreshing,
  onRefresh,
  progressBackgroundColor,
  style,
  children,
}: RefreshControlProps) {
  const { colors, shadows } = useTheme();
  const { lang } = useLocale();
  const spinner = useRef<View>(null);
  // `undefined` unless a pull is in progress. A touch that starts below the top of the list, or
  // with several fingers, doesn't begin one.
  const pull = useRef<{ startY: number; distance: number }>(undefined);

  // At distance 0, the spinner is transparent and sits 40 px above its resting place, out of view.
  // At 64, it is 24 px below the top, turned by 256 degrees and opaque. It has no transition while
  // held, because that would make it trail behind the finger.
  const moveSpinner = (distance: number, isHeld: boolean) => {
    const { style: spinnerStyle } = toHtmlElement(spinner.current);
    spinnerStyle.transition = isHeld ? '' : 'transform 200ms, opacity 200ms';
    spinnerStyle.transform = `translateY(${distance - SPINNER_SIZE}px) rotate(${distance * 4}deg)`;
    spinnerStyle.opacity = String(Math.min(distance / REFRESH_DISTANCE, 1));
  };
  useEffect(() => {
    moveSpinner(refreshing ? REFRESH_DISTANCE : 0, false);
    if (!refreshing) return undefined;
    // Rotates the icon inside, because the transform of the outer element already holds the
    // position.
    const rotation = toHtmlElement(spinner.current).firstElementChild?.animate([{}, { transform: 'rotate(360deg)' }], {
      duration: 900,
      iterations: Infinity,
    });
    return () => rotation?.cancel();
  }, [refreshing]);

  const handleTouchStart = ({ currentTarget, touches }: TouchEvent) => {
    const isAtTop = (currentTarget.firstElementChild?.scrollTop ?? 0) <= 0;
    pull.current = isAtTop && touches.length === 1 ? { startY: touches[0]!.clientY, distance: 0 } : undefined;
  };
  const handleTouchMove = ({ currentTarget, touches }: TouchEvent) => {
    if (!pull.current || refreshing) return;
    const hasScrolled = (currentTarget.firstElementChild?.scrollTop ?? 0) > 0;
    // Upward movement and a scrolled list both count as 0, so letting go doesn't refresh. The
    // finger has to move about 141 px to reach 64: 96 × (1 − e^(−141/128)) ≈ 64.
    pull.current.distance = hasScrolled
      ? 0
      : applyPullResistance(Math.max(touches[0]!.clientY - pull.current.startY, 0));
    moveSpinner(pull.current.distance, true);
  };
  const handleTouchEnd = () => {
    if (!pull.current || refreshing) return;
    // After a long enough pull, the spinner stays where it is until `refreshing` changes and the
    // effect moves it.
    if (pull.current.distance >= REFRESH_DISTANCE) onRefresh?.();
    else moveSpinner(0, false);
    pull.current = undefined;
  };
  const touches = {
    onTouchStart: handleTouchStart,
    onTouchMove: handleTouchMove,
    onTouchEnd: handleTouchEnd,
    onTouchCancel: handleTouchEnd,
  };

  return (
    <View {...(touches as object)} style={[style, styles.frame]}>
      {children}
      <View
        ref={spinner}
        role="progressbar"
        aria-label={lang('loading')}
        aria-hidden={!refreshing}
        pointerEvents="none"
        style={[
          styles.spinner,
          getShadowCss(shadows[ShadowToken.SoftSmall]),
          { backgroundColor: progressBackgroundColor },
        ]}
      >
        <Icon name={IconName.Refresh} color={colors.fontDark} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Overrides the list's style, which would make this view a second scroll container.
  frame: { overflowX: 'clip', overflowY: 'clip' } as ViewStyle,
  spinner: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: SPINNER_SIZE,
    height: SPINNER_SIZE,
    borderRadius: SPINNER_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0,
  },
});
