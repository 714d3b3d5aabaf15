import { createContext, useContext, useRef, type RefObject } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { showFocusedField } from '~/platform/keyboard';
import { useShield } from '../root/shield';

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
  const shield = useShield();
  const seen = useRef({ top: 0, height: 0 });
  return (
    <ScrollContext value={{ scrollRef, scrollToY }}>
      <ScrollView
        {...rest}
        ref={scrollRef}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => {
          seen.current.top = nativeEvent.contentOffset.y;
        }}
        onLayout={({ nativeEvent }) => {
          seen.current.height = nativeEvent.layout.height;
          showFocusedField(scrollRef.current);
        }}
        onContentSizeChange={(_width, height) => {
          // What folds at the end lets all above come down, under the finger that has folded it.
          if (seen.current.top > Math.max(height - seen.current.height, 0) + 1) shield();
        }}
      >
        {children}
      </ScrollView>
    </ScrollContext>
  );
}

export const useScrollContext = (): ScrollContextValue => useContext(ScrollContext);
