import { type RefObject, useRef } from 'react';
import { type View } from 'react-native';

/** Does nothing on phones, because their screen readers find the next element automatically when a row is removed. */
export const useFocusNextRow = (_rows: readonly { id: string }[]): RefObject<View | null> => useRef<View>(null);
