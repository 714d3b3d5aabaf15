import { useState } from 'react';
import { type ScrollViewProps } from 'react-native';

/** Whether a scroll view has anything to scroll. Then it is a stop of the keyboard, which can't scroll it otherwise. */
export function useScrollOverflow() {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const isTooLong = length > room + 1;
  const scrollProps: ScrollViewProps = {
    tabIndex: isTooLong ? 0 : undefined,
    onLayout: ({ nativeEvent }) => setRoom(nativeEvent.layout.height),
    onContentSizeChange: (_, height) => setLength(height),
  };
  return { isTooLong, scrollProps };
}
