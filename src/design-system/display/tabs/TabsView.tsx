import { Children, useEffect, useEffectEvent, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { getInertProps } from '../getInertProps';

export interface TabsViewProps {
  /** One page per tab. */
  children?: ReactNode;
  /** Index of the visible page. Controlled by the parent component. */
  activePage: number;
  /** Called with the index of the page on which a swipe ends. */
  onPageChange: (index: number) => void;
  /** Called with the active page's swipe offset, as a fraction of its width. Pass it to `Tabs` as `indicatorOffset`. */
  onPageScroll?: (offset: number) => void;
  /** Whether to change pages without an animation. */
  shouldSkipAnimations?: boolean;
}

/** Swipeable pages below `Tabs`. Each page is mounted when it first comes into view, and stays mounted. */
export function TabsView({
  children,
  activePage,
  onPageChange,
  onPageScroll,
  shouldSkipAnimations = false,
}: TabsViewProps) {
  const scrollView = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const [renderedPages, setRenderedPages] = useState<readonly number[]>([]);
  const addRenderedPages = (...pages: number[]) => {
    const newPages = pages.filter((page) => !renderedPages.includes(page));
    if (newPages.length > 0) setRenderedPages([...renderedPages, ...newPages]);
  };
  addRenderedPages(activePage);

  const scrollOffset = useRef(0);
  /** Target page while the view is scrolling automatically. */
  const targetPage = useRef<number>(undefined);
  const scrollToActivePage = useEffectEvent((animated: boolean) => {
    const x = activePage * width;
    if (Math.abs(x - scrollOffset.current) < 1) return;
    targetPage.current = activePage;
    scrollView.current?.scrollTo({ x, animated });
  });
  useEffect(() => scrollToActivePage(!shouldSkipAnimations), [activePage, shouldSkipAnimations]);
  useLayoutEffect(() => scrollToActivePage(false), [width]);

  const handleScroll = (x: number) => {
    scrollOffset.current = x;
    const position = x / width;
    const page = Math.round(position);
    const isAtRest = Math.abs(position - page) < 0.01;
    addRenderedPages(Math.floor(position), Math.ceil(position));
    if (targetPage.current !== undefined) {
      if (isAtRest && page === targetPage.current) targetPage.current = undefined;
      return;
    }
    onPageScroll?.(isAtRest ? 0 : position - activePage);
    if (isAtRest && page !== activePage) onPageChange(page);
  };

  return (
    <ScrollView
      ref={scrollView}
      horizontal
      pagingEnabled={Platform.OS !== 'web'}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScrollBeginDrag={() => {
        targetPage.current = undefined;
      }}
      onScroll={({ nativeEvent }) => width > 0 && handleScroll(nativeEvent.contentOffset.x)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      contentContainerStyle={width === 0 && styles.first}
      style={[styles.view, width > 0 && scrollSnapStyles.view]}
    >
      {Children.toArray(children).map((page, index) => {
        const isActive = index === activePage;
        return (
          <View
            // Pages have no ID, so the index is the key.
            key={index}
            {...getInertProps(!isActive)}
            // Until the view has been measured, only the active page is laid out, so that it is visible immediately.
            style={width > 0 ? [scrollSnapStyles.page, { width }] : isActive ? styles.first : styles.hidden}
          >
            {renderedPages.includes(index) && page}
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  first: { width: '100%' },
  hidden: { display: 'none' },
});

/**
 * Makes browsers snap to whole pages. `pagingEnabled` isn't suitable, because it would take effect while the pages
 * still have no width, and browsers would then stay at their first snap position.
 */
const scrollSnapStyles = {
  view: Platform.select({ web: { scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' } as ViewStyle }),
  page: Platform.select({ web: { scrollSnapAlign: 'start' } as ViewStyle }),
};
