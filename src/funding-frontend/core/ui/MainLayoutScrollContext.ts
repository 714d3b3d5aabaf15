import { createContext, type RefObject, useContext } from 'react';

type Scrollable = { scrollTo: (options: { y: number; animated: boolean }) => void };

/** What a page scrolls in, as far as its host tells. */
export const MainLayoutScrollContext = createContext<RefObject<Scrollable | null> | null>(null);
export const useMainLayoutScroll = () => useContext(MainLayoutScrollContext);
