import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * Container that is sized to its content, and scrolls if there isn't enough space. This is a plain box instead of a
 * scroll view, so that the content can also fill the container and scroll itself.
 */
export function ScrollArea({ children }: { children: ReactNode }) {
  const box = useRef<View>(null);
  const [isScrollable, setIsScrollable] = useState(false);
  const measure = () => {
    const element = box.current as unknown as HTMLElement | null;
    if (element) setIsScrollable(element.scrollHeight > element.clientHeight);
  };
  // Only focusable elements can be scrolled by keyboard.
  return (
    <View ref={box} onLayout={measure} tabIndex={isScrollable ? 0 : undefined} style={styles.area}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1, overflow: 'auto' } as unknown as ViewStyle });
