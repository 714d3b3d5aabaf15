import { type AccessibilityProps, Platform } from 'react-native';

/** Returns the accessibility props of a toggle button. Phones only support the selected state. */
export const getPressedProps = (isPressed: boolean): AccessibilityProps =>
  Platform.OS === 'web' ? ({ 'aria-pressed': isPressed } as object) : { 'aria-selected': isPressed };
