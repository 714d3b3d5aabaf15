import { useLayoutEffect, useRef } from 'react';
import { type PressableProps } from 'react-native';

/**
 * A browser takes the focus from a button that is switched off, as while its action runs. Once it can be pressed again
 * the button gets it back, unless the user has gone on.
 */
export function useRestoreFocusWhenEnabled(isOff: boolean): Pick<PressableProps, 'onFocus' | 'onBlur'> {
  const focused = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    if (!isOff && document.activeElement === document.body) focused.current?.focus({ preventScroll: true });
  }, [isOff]);
  return {
    onFocus: ({ currentTarget }) => (focused.current = currentTarget as unknown as HTMLElement),
    // React doesn't report it when it switches the button off itself.
    onBlur: () => (focused.current = undefined),
  };
}
