import { useSyncExternalStore } from 'react';
import { type LayoutSize } from './zones';

const subscribe = (onChange: () => void) => {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
};

/** The size of the window. An on-screen keyboard that opens doesn't change it: it covers the page, not the layout. */
export function useWindowSize(): LayoutSize {
  const width = useSyncExternalStore(subscribe, () => window.innerWidth);
  const height = useSyncExternalStore(subscribe, () => window.innerHeight);
  return { width, height };
}
