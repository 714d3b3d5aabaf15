import { createContext, useContext, useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { browser } from '~/platform/browser';
import { scrollToFocusedField } from '~/platform/keyboard';
import { shieldAgainstDoubleTap } from '../root/useShield';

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
  const seen = useRef({ top: 0, height: 0 });
  const follow = (top: number, height: number, contentHeight: number) => {
    const end = Math.max(contentHeight - height, 0);
    // No hand has scrolled: what folds at the end lets all above come down, under the finger that has folded it.
    if (seen.current.top > end + 1) shieldAgainstDoubleTap();
    // iPhones pull the content beyond its end.
    seen.current = { top: Math.min(top, end), height };
  };
  // A busy browser tells its new size and place late, by a timeout and in the next frame: a second tap comes before.
  const followNow = useEffectEvent(follow);
  useEffect(() => browser.onContentResize(scrollRef.current, (...sizes) => followNow(...sizes)), []);
  return (
    <ScrollContext value={{ scrollRef, scrollToY }}>
      <ScrollView
        {...rest}
        ref={scrollRef}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
          follow(contentOffset.y, layoutMeasurement.height, contentSize.height)
        }
        onLayout={({ nativeEvent }) => {
          seen.current.height = nativeEvent.layout.height;
          scrollToFocusedField(scrollRef.current);
        }}
        onContentSizeChange={(_width, height) => follow(seen.current.top, seen.current.height, height)}
      >
        {children}
      </ScrollView>
    </ScrollContext>
  );
}

export const useScrollContext = (): ScrollContextValue => useContext(ScrollContext);
