import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

type Props = {
  children: ReactNode;
  /** Told how much room there is above the keyboard. */
  onHeight?: (height: number) => void;
};

/**
 * Fills its place and keeps its content above the device's keyboard. Android needs that too where the app reaches from
 * edge to edge; where its window shrinks by itself, nothing is covered and nothing added.
 */
export function AboveKeyboard({ children, onHeight }: Props) {
  const place = useRef<View>(null);
  // The avoiding view only knows where it is in its parent, and would miss the status bar and headers above that.
  const [top, setTop] = useState(0);
  return (
    <View ref={place} onLayout={() => place.current?.measureInWindow((_, y) => setTop(y))} style={styles.fill}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        <View onLayout={onHeight && (({ nativeEvent }) => onHeight(nativeEvent.layout.height))} style={styles.fill}>
          {children}
        </View>
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
