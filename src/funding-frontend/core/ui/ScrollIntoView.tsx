import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { browser } from '~/platform/browser';
import { runAfter } from '~/platform/clock';

export function ScrollIntoView({ children }: { children: ReactNode }) {
  const containerRef = useRef<View>(null);
  // Deferred, because a focus change in the same event loop turn would interrupt the scrolling.
  useEffect(() => runAfter(0, () => browser.scrollIntoView(containerRef.current)), []);
  return <View ref={containerRef}>{children}</View>;
}
