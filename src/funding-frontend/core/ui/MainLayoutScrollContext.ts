import { createContext, type RefObject, useContext, useEffect } from 'react';

type Scrollable = { scrollTo: (options: { y: number; animated: boolean }) => void };

/** Ref of the page's scroll container. Null if no surrounding component provides one. */
export const MainLayoutScrollContext = createContext<RefObject<Scrollable | null> | null>(null);
export const useMainLayoutScroll = () => useContext(MainLayoutScrollContext);

/** Scrolls to the top on mount, because the user may have scrolled down in the previous step. */
export function useScrollToTopOnMount() {
  const page = useMainLayoutScroll();
  useEffect(() => page?.current?.scrollTo({ y: 0, animated: false }), [page]);
}
