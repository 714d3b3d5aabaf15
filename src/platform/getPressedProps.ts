import { type AccessibilityProps, Platform } from 'react-native';

/** Whether a button that stays down is down, for screen readers: phones only know what is selected. */
export const getPressedProps = (isPressed: boolean): AccessibilityProps =>
  Platform.OS === 'web' ? ({ 'aria-pressed': isPressed } as object) : { 'aria-selected': isPressed };
