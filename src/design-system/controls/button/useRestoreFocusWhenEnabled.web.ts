import { useLayoutEffect, useRef } from 'react';
import { type PressableProps } from 'react-native';

/**
 * Browsers remove the focus from a disabled button, for example while its action is running. This hook restores the
 * focus when the button is enabled again, unless the user has focused something else.
 */
export function useRestoreFocusWhenEnabled(isDisabled: boolean): Pick<PressableProps, 'onFocus' | 'onBlur'> {
  const focusedButton = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    if (!isDisabled && document.activeElement === document.body) focusedButton.current?.focus({ preventScroll: true });
  }, [isDisabled]);
  return {
    onFocus: ({ currentTarget }) => (focusedButton.current = currentTarget as unknown as HTMLElement),
    // React doesn't call this when it disables the button itself, so the button is still remembered then.
    onBlur: () => (focusedButton.current = undefined),
  };
}
