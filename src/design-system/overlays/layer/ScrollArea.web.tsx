import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * Area that is as high as its content, and scrolls if there is less space. It is a plain box instead of a scroll view,
 * so that the content can also fill the area and scroll by itself.
 */
export function ScrollArea({ children }: { children: ReactNode }) {
  const box = useRef<View>(null);
  const [isScrollable, setIsScrollable] = useState(false);
  const measure = () => {
    const element = box.current as unknown as HTMLElement | null;
    if (element) setIsScrollable(element.scrollHeight > element.clientHeight);
  };
  // The keyboard can only scroll elements that can get the focus.
  return (
    <View ref={box} onLayout={measure} tabIndex={isScrollable ? 0 : undefined} style={styles.area}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1, overflow: 'auto' } as unknown as ViewStyle });
