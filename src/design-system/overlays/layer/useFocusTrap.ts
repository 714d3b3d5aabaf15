import { useRef, type RefObject } from 'react';
import { type View } from 'react-native';

/** Keeps the keyboard's focus inside an overlay. On phones the system does so for modal views. */
export const useFocusTrap = (_initialFocusSelector?: string, _isOpen?: boolean): RefObject<View | null> =>
  useRef<View>(null);
