import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { browser } from '~/platform/browser';
import { runAfter } from '~/platform/clock';

/** Scrolls the page to what appears in it while the user looks elsewhere. */
export function ScrollIntoView({ children }: { children: ReactNode }) {
  const containerRef = useRef<View>(null);
  // The focus may move there at the end of this turn, which would stop the scrolling halfway.
  useEffect(() => runAfter(0, () => browser.scrollIntoView(containerRef.current)), []);
  return <View ref={containerRef}>{children}</View>;
}
