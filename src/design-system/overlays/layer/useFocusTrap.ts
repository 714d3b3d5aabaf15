import { useRef, type RefObject } from 'react';
import { type View } from 'react-native';

/** Keeps the keyboard focus inside an overlay. On phones, the system does this for modal views. */
export const useFocusTrap = (_initialFocusSelector?: string, _isOpen?: boolean): RefObject<View | null> =>
  useRef<View>(null);
