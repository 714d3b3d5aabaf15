import { useWindowDimensions } from 'react-native';
import { type LayoutSize } from './zones';

/** Returns the window size, which doesn't change when the on-screen keyboard opens. */
export function useWindowSize(): LayoutSize {
  const { width, height } = useWindowDimensions();
  return { width, height };
}
