import { useIsFocused } from '@react-navigation/native';
import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react';

/** Gives the keyboard to a screen that opens, and back to where it was when the user returns. */
export function FocusKeeper({ children }: { children: ReactNode }): ReactNode {
  const screen = useRef<HTMLDivElement>(null);
  const last = useRef<HTMLElement>(undefined);
  const isFocused = useIsFocused();
  useEffect(() => {
    // The focus is lost when it was on a screen that has gone or is covered; a browser may not have noticed yet.
    const focused = document.activeElement;
    const isLost = focused === document.body || focused?.getClientRects().length === 0;
    if (!isFocused || !isLost || !document.hasFocus()) return;
    (last.current?.isConnected ? last.current : screen.current)?.focus({ preventScroll: true });
  }, [isFocused]);
  return (
    <div ref={screen} tabIndex={-1} onFocus={({ target }) => (last.current = target)} style={fill}>
      {children}
    </div>
  );
}

const fill: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0, outline: 'none' };
