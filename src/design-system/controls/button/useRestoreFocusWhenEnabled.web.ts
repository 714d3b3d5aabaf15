import { useLayoutEffect, useRef } from 'react';
import { type PressableProps } from 'react-native';

/**
 * Restores focus when a button is enabled again, unless the user has focused something else. Browsers remove focus from
 * disabled buttons, for example while their action is running.
 */
export function useRestoreFocusWhenEnabled(isDisabled: boolean): Pick<PressableProps, 'onFocus' | 'onBlur'> {
  const focusedButton = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    if (!isDisabled && document.activeElement === document.body) focusedButton.current?.focus({ preventScroll: true });
  }, [isDisabled]);
  return {
    onFocus: ({ currentTarget }) => (focusedButton.current = currentTarget as unknown as HTMLElement),
    // React doesn't call this if the button loses focus because it was disabled, so `focusedButton` is still set when
    // the button is enabled again.
    onBlur: () => (focusedButton.current = undefined),
  };
}
