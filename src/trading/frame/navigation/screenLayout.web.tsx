import { useIsFocused, useNavigationState, useRoute, useTheme } from '@react-navigation/native';
import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type CSSProperties, type ReactElement, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { ShieldedScreen } from './ShieldedScreen';

/**
 * In a browser the stack takes a screen out of the layout while another one covers it, and its list forgets how far
 * it was scrolled. So the stack is told that all are transparent, and a covered screen hides itself.
 */
export const getPresentationOptions = (
  _presentation: 'card' | 'modal' | 'fullScreenModal',
): NativeStackNavigationOptions => ({
  presentation: 'transparentModal',
});

/** A sheet lets the screen beneath show, and looks after the focus itself. */
const isSheetRoute = ({ name }: { name: string }) => name === 'ModalDrawer';

type ScreenLayoutProps = { route: { name: string }; children: ReactElement };

export const screenLayout = ({ route, children }: ScreenLayoutProps): ReactElement =>
  isSheetRoute(route) ? (
    children
  ) : (
    <StackedScreen>
      <ShieldedScreen route={route}>{children}</ShieldedScreen>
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

  // A screen that opens gets the keyboard; on the way back it is where it was.
  const isFocused = useIsFocused();
  useEffect(() => {
    const { activeElement } = document;
    const isFocusLost = activeElement === document.body || activeElement?.closest('[data-covered=true]');
    if (!isFocused || !isFocusLost || !document.hasFocus()) return;
    const lastElement = lastFocused.current;
    lastElement?.focus({ preventScroll: true });
    if (lastElement && lastElement === document.activeElement) return;
    // It has gone, or is on another tab by now: then the chosen one tells where the user is.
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
 * A double click that opens or closes a screen lands with its second half on another one, where it would select texts
 * or close that, too. So a screen that comes into use hears only of clicks that have begun with it.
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
