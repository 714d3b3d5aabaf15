import { createContext, type RefObject, useContext, useEffect } from 'react';

type Scrollable = { scrollTo: (options: { y: number; animated: boolean }) => void };

/** What a page scrolls in, as far as those around it tell. */
export const MainLayoutScrollContext = createContext<RefObject<Scrollable | null> | null>(null);
export const useMainLayoutScroll = () => useContext(MainLayoutScrollContext);

/** A step begins at its top, however far the one before was scrolled. */
export function useScrollToTopOnMount() {
  const page = useMainLayoutScroll();
  useEffect(() => page?.current?.scrollTo({ y: 0, animated: false }), [page]);
}
