import { useSyncExternalStore } from 'react';
import { type LayoutSize } from './zones';

const subscribe = (onChange: () => void) => {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
};

/**
 * Returns the window size, which doesn't change when the on-screen keyboard opens, because the keyboard covers the page
 * without resizing it.
 */
export function useWindowSize(): LayoutSize {
  const width = useSyncExternalStore(subscribe, () => window.innerWidth);
  const height = useSyncExternalStore(subscribe, () => window.innerHeight);
  return { width, height };
}
