import { useSyncExternalStore } from 'react';
import { type LayoutSize } from './zones';

const subscribe = (onChange: () => void) => {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
};

/**
 * Returns the size of the window, which doesn't change when an on-screen keyboard opens. The keyboard covers the page
 * without changing its layout.
 */
export function useWindowSize(): LayoutSize {
  const width = useSyncExternalStore(subscribe, () => window.innerWidth);
  const height = useSyncExternalStore(subscribe, () => window.innerHeight);
  return { width, height };
}
