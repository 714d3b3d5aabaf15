import { useRef, type RefObject } from 'react';
import { type View } from 'react-native';

/** No-op on phones, where the system keeps focus inside modal views. */
export const useFocusTrap = (_initialFocusSelector?: string, _isOpen?: boolean): RefObject<View | null> =>
  useRef<View>(null);
