import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * As high as its content, and scrolled where there is less room. It is a plain box, so that content which fills the
 * room and scrolls by itself still can.
 */
export function ScrollArea({ children }: { children: ReactNode }) {
  const box = useRef<View>(null);
  const [isScrollable, setIsScrollable] = useState(false);
  const measure = () => {
    const element = box.current as unknown as HTMLElement | null;
    if (element) setIsScrollable(element.scrollHeight > element.clientHeight);
  };
  // The keyboard scrolls only what it can get to.
  return (
    <View ref={box} onLayout={measure} tabIndex={isScrollable ? 0 : undefined} style={styles.area}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1, overflow: 'auto' } as unknown as ViewStyle });
