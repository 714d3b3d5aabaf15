import { useWindowDimensions } from 'react-native';
import { type LayoutSize } from './zones';

/** Returns the size of the window, which doesn't change when an on-screen keyboard opens. */
export function useWindowSize(): LayoutSize {
  const { width, height } = useWindowDimensions();
  return { width, height };
}
