import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocation } from '../router';

/** What was said on one page isn't said on the next, unless the way there asks for it (`clearBanner: false`). */
export function useClearOnNavigation(clear: () => void) {
  const { pathname, state } = useLocation();
  const shown = useRef(pathname);
  const leave = useEffectEvent(() => {
    const isOther = shown.current !== pathname;
    shown.current = pathname;
    if (isOther && (state as { clearBanner?: boolean } | null)?.clearBanner !== false) clear();
  });
  useEffect(() => leave(), [pathname]);
}
