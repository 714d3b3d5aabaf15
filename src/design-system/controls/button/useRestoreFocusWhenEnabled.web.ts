import { useLayoutEffect, useRef } from 'react';
import { type PressableProps } from 'react-native';

/**
 * A browser takes the focus from a button that is switched off, as while its action runs. Once it can be pressed again
 * the button gets it back, unless the user has gone on.
 */
export function useRestoreFocusWhenEnabled(isDisabled: boolean): Pick<PressableProps, 'onFocus' | 'onBlur'> {
  const focusedButton = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    if (!isDisabled && document.activeElement === document.body) focusedButton.current?.focus({ preventScroll: true });
  }, [isDisabled]);
  return {
    onFocus: ({ currentTarget }) => (focusedButton.current = currentTarget as unknown as HTMLElement),
    // React doesn't report it when it switches the button off itself.
    onBlur: () => (focusedButton.current = undefined),
  };
}
