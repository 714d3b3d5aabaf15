import { useWindowDimensions } from 'react-native';
import { type LayoutSize } from './zones';

/** The size of the window. An on-screen keyboard that opens doesn't change it. */
export function useWindowSize(): LayoutSize {
  const { width, height } = useWindowDimensions();
  return { width, height };
}
