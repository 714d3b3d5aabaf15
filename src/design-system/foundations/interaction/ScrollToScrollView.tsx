import { createContext, useContext, useRef, type RefObject } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { showFocusedField } from '~/platform/keyboard';

export interface ScrollContextValue {
  scrollRef: RefObject<ScrollView | null>;
  /** Scrolls to a vertical offset in pixels. */
  scrollToY(y: number): void;
}

const ScrollContext = createContext<ScrollContextValue>({ scrollRef: { current: null }, scrollToY: () => undefined });

/** A vertical scroll view that its descendants can scroll. */
export function ScrollToScrollView({ children, ...rest }: ScrollViewProps) {
  const scrollRef = useRef<ScrollView>(null);
  const scrollToY = (y: number) => scrollRef.current?.scrollTo({ y, animated: true });
  return (
    <ScrollContext value={{ scrollRef, scrollToY }}>
      <ScrollView {...rest} ref={scrollRef} onLayout={() => showFocusedField(scrollRef.current)}>
        {children}
      </ScrollView>
    </ScrollContext>
  );
}

export const useScrollContext = (): ScrollContextValue => useContext(ScrollContext);
