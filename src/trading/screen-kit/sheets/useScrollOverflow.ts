import { useState } from 'react';
import { type ScrollViewProps } from 'react-native';

/**
 * Detects whether a scroll view's content overflows. If so, `scrollProps` makes the view focusable, so that keyboard
 * users can scroll it.
 */
export function useScrollOverflow() {
  const [viewportHeight, setViewportHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const isTooLong = contentHeight > viewportHeight + 1;
  const scrollProps: ScrollViewProps = {
    tabIndex: isTooLong ? 0 : undefined,
    onLayout: ({ nativeEvent }) => setViewportHeight(nativeEvent.layout.height),
    onContentSizeChange: (_, height) => setContentHeight(height),
  };
  return { isTooLong, scrollProps };
}
