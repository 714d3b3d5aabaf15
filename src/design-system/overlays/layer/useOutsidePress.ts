import { type RefObject } from 'react';
import { type View } from 'react-native';

/** No-op on phones, where overlays handle outside presses. */
export function useOutsidePress(
  _elementRef: RefObject<View | null>,
  _isActive: boolean,
  _onPress: () => void,
  _type?: 'mousedown' | 'click',
) {}
