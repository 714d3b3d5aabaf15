import { type TouchEvent, useEffect, useRef } from 'react';
import { type RefreshControlProps, StyleSheet, View, type ViewStyle } from 'react-native';
import { getShadowCss, Icon, IconName, ShadowToken, useLocale, useTheme } from '~/design-system';

const SPINNER_SIZE = 40;
/** How far the mark has to come down for a refresh. */
const REFRESH_DISTANCE = 64;
/** The mark follows the finger, ever more reluctantly. */
const applyPullResistance = (distance: number) =>
  REFRESH_DISTANCE * 1.5 * (1 - Math.exp(-distance / (REFRESH_DISTANCE * 2)));

const toHtmlElement = (view: View | null) => view as unknown as HTMLElement;

/** Browsers don't know it inside a page. The list that gets this element puts itself into it. */
export function PullToRefresh({
  refreshing,
  onRefresh,
  progressBackgroundColor,
  style,
  children,
}: RefreshControlProps) {
  const { colors, shadows } = useTheme();
  const { lang } = useLocale();
  const mark = useRef<View>(null);
  const pull = useRef<{ startY: number; distance: number }>(undefined);

  const moveMark = (distance: number, isHeld: boolean) => {
    const { style: own } = toHtmlElement(mark.current);
    own.transition = isHeld ? '' : 'transform 200ms, opacity 200ms';
    own.transform = `translateY(${distance - SPINNER_SIZE}px) rotate(${distance * 4}deg)`;
    own.opacity = String(Math.min(distance / REFRESH_DISTANCE, 1));
  };
  useEffect(() => {
    moveMark(refreshing ? REFRESH_DISTANCE : 0, false);
    if (!refreshing) return undefined;
    const turning = toHtmlElement(mark.current).firstElementChild?.animate([{}, { transform: 'rotate(360deg)' }], {
      duration: 900,
      iterations: Infinity,
    });
    return () => turning?.cancel();
  }, [refreshing]);

  const begin = ({ currentTarget, touches }: TouchEvent) => {
    const isAtTop = (currentTarget.firstElementChild?.scrollTop ?? 0) <= 0;
    pull.current = isAtTop && touches.length === 1 ? { startY: touches[0]!.clientY, distance: 0 } : undefined;
  };
  const move = ({ currentTarget, touches }: TouchEvent) => {
    if (!pull.current || refreshing) return;
    const hasScrolled = (currentTarget.firstElementChild?.scrollTop ?? 0) > 0;
    pull.current.distance = hasScrolled
      ? 0
      : applyPullResistance(Math.max(touches[0]!.clientY - pull.current.startY, 0));
    moveMark(pull.current.distance, true);
  };
  const end = () => {
    if (!pull.current || refreshing) return;
    if (pull.current.distance >= REFRESH_DISTANCE) onRefresh?.();
    else moveMark(0, false);
    pull.current = undefined;
  };
  const touches = { onTouchStart: begin, onTouchMove: move, onTouchEnd: end, onTouchCancel: end };

  return (
    <View {...(touches as object)} style={[style, styles.frame]}>
      {children}
      <View
        ref={mark}
        role="progressbar"
        aria-label={lang('loading')}
        aria-hidden={!refreshing}
        pointerEvents="none"
        style={[
          styles.mark,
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
  // It is handed the list's own style, and would be a second box that scrolls.
  frame: { overflowX: 'clip', overflowY: 'clip' } as ViewStyle,
  mark: {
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
