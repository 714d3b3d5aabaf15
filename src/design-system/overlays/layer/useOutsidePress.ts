import { type RefObject } from 'react';
import { type View } from 'react-native';

/** Does nothing on phones, where an overlay handles presses outside the element. */
export function useOutsidePress(
  _elementRef: RefObject<View | null>,
  _isActive: boolean,
  _onPress: () => void,
  _type?: 'mousedown' | 'click',
) {}
