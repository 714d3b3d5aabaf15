import { useRef, useState, type ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

/** As high as its content, and scrolled where there is less room. */
export function ScrollArea({ children }: { children: ReactNode }) {
  if (Platform.OS === 'web') return <ScrollBox>{children}</ScrollBox>;
  return (
    <ScrollView style={styles.area} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  );
}

/** A plain box, so that content which fills the room and scrolls by itself still can. */
function ScrollBox({ children }: { children: ReactNode }) {
  const box = useRef<View>(null);
  const [isScrolled, setIsScrolled] = useState(false);
  const measure = () => {
    const { scrollHeight, clientHeight } = box.current as unknown as HTMLElement;
    setIsScrolled(scrollHeight > clientHeight);
  };
  // The keyboard scrolls only what it can get to.
  return (
    <View ref={box} onLayout={measure} tabIndex={isScrolled ? 0 : undefined} style={[styles.area, scrolled]}>
      {children}
    </View>
  );
}

const scrolled = { overflow: 'auto' } as unknown as ViewStyle;

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1 }, content: { flexGrow: 1 } });
