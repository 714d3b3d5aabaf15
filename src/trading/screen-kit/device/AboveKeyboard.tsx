import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

/**
 * Fills its place and keeps its content above the device's keyboard. Android needs that too where the app reaches from
 * edge to edge; where its window shrinks by itself, nothing is covered and nothing added.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const place = useRef<View>(null);
  // The avoiding view only knows where it is in its parent, and would miss the status bar and headers above that.
  const [top, setTop] = useState(0);
  return (
    <View ref={place} onLayout={() => place.current?.measureInWindow((_, y) => setTop(y))} style={styles.fill}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
