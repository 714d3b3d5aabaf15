import { useIsFocused, useNavigationState, useRoute, useTheme } from '@react-navigation/native';
import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type CSSProperties, type ReactElement, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { ScreenWithDoubleTapShield } from './ScreenWithDoubleTapShield';

/**
 * In browsers, the stack removes covered screens from the layout, so their lists lose the scroll position. To avoid
 * this, these options present screens as transparent, and covered screens hide themselves.
 */
export const getPresentationOptions = (
  _presentation: 'card' | 'modal' | 'fullScreenModal',
): NativeStackNavigationOptions => ({
  presentation: 'transparentModal',
});

/** Sheets don't need `StackedScreen`, because they keep the screen below visible and manage the focus themselves. */
const isSheetRoute = ({ name }: { name: string }) => name === 'ModalDrawer';

type ScreenLayoutProps = { route: { name: string }; children: ReactElement };

export const screenLayout = ({ route, children }: ScreenLayoutProps): ReactElement =>
  isSheetRoute(route) ? (
    children
  ) : (
    <StackedScreen>
      <ScreenWithDoubleTapShield route={route}>{children}</ScreenWithDoubleTapShield>
    </StackedScreen>
  );

function StackedScreen({ children }: { children: ReactNode }) {
  const { key } = useRoute();
  const { background } = useTheme().colors;
  const isCovered = useNavigationState(({ routes }) =>
    routes.slice(routes.findIndex((route) => route.key === key) + 1).some((route) => !isSheetRoute(route)),
  );
  const screen = useRef<HTMLDivElement>(null);
  const lastFocused = useRef<HTMLElement>(undefined);

  // Moves the keyboard focus into a screen that opens, and restores it when the user returns to a screen.
  const isFocused = useIsFocused();
  useEffect(() => {
    const { activeElement } = document;
    const isFocusLost = activeElement === document.body || activeElement?.closest('[data-covered=true]');
    if (!isFocused || !isFocusLost || !document.hasFocus()) return;
    const lastElement = lastFocused.current;
    lastElement?.focus({ preventScroll: true });
    if (lastElement && lastElement === document.activeElement) return;
    // The previously focused element has been removed or is in a hidden tab, so focus the selected tab instead.
    const tab = lastElement && screen.current?.querySelector<HTMLElement>('[role=tab][aria-selected=true]');
    (tab ?? screen.current)?.focus({ preventScroll: true });
  }, [isFocused]);
  useIgnoreEarlierClicks(screen, isFocused);

  return (
    <div
      ref={screen}
      tabIndex={-1}
      data-covered={isCovered}
      onFocus={({ target }) => (lastFocused.current = target)}
      style={{ ...fillStyle, background, visibility: isCovered ? 'hidden' : undefined }}
    >
      {children}
    </div>
  );
}

/**
 * If the user double-clicks a button that opens or closes a screen, the second click lands on another screen, where it
 * could select text or close that screen, too. To prevent this, a newly focused screen ignores mouse events until a new
 * click begins.
 */
function useIgnoreEarlierClicks(screen: RefObject<HTMLElement | null>, isScreenFocused: boolean) {
  useEffect(() => {
    const element = screen.current;
    if (!element || !isScreenFocused) return undefined;
    let hasNewClick = false;
    const ignoreEarlierClick = (event: MouseEvent) => {
      if (event.detail < 2) hasNewClick = true;
      if (hasNewClick) return;
      event.preventDefault();
      event.stopPropagation();
    };
    element.addEventListener('mousedown', ignoreEarlierClick, true);
    element.addEventListener('click', ignoreEarlierClick, true);
    return () => {
      element.removeEventListener('mousedown', ignoreEarlierClick, true);
      element.removeEventListener('click', ignoreEarlierClick, true);
    };
  }, [screen, isScreenFocused]);
}

const fillStyle: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0, outline: 'none' };
