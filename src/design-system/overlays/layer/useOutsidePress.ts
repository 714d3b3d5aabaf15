import { type RefObject } from 'react';
import { type View } from 'react-native';

/** Tells of presses elsewhere on the page. Phones have no page: there an overlay takes such presses. */
export function useOutsidePress(
  _elementRef: RefObject<View | null>,
  _isActive: boolean,
  _onPress: () => void,
  _type?: 'mousedown' | 'click',
) {}
