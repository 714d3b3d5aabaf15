import { useState } from 'react';
import { type ScrollViewProps } from 'react-native';

/**
 * Whether the content of a scroll view is higher than the view. If so, the view can be focused, because keyboard users
 * couldn't scroll it otherwise.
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
