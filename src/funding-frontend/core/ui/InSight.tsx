import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { browser } from '~/platform/browser';

/** Scrolls the page to what appears in it while the user looks elsewhere. */
export function InSight({ children }: { children: ReactNode }) {
  const place = useRef<View>(null);
  useEffect(() => browser.scrollIntoView(place.current), []);
  return <View ref={place}>{children}</View>;
}
