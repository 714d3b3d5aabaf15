import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, StyleSheet, View } from 'react-native';

/**
 * Keeps what lies in a view above the device's keyboard: for its `ref`, `onLayout` and style. Android needs that too
 * where the app reaches from edge to edge; where its window shrinks by itself, nothing is covered and nothing added.
 */
export function useKeyboardPadding() {
  const ref = useRef<View>(null);
  const keyboardTop = useRef<number>(undefined);
  const [paddingBottom, setPaddingBottom] = useState(0);
  // React Native's own view for this only knows where it is in its parent. And a screen may still be sliding in when it
  // is laid out, so it is measured when the keyboard comes.
  const onLayout = () => {
    const keyboardEdge = keyboardTop.current;
    if (keyboardEdge === undefined) setPaddingBottom(0);
    else
      ref.current?.measureInWindow((_left, top, _width, height) =>
        setPaddingBottom(Math.max(top + height - keyboardEdge, 0)),
      );
  };
  useEffect(() => {
    const handleKeyboardEvent = (event: KeyboardEvent, top?: number) => {
      Keyboard.scheduleLayoutAnimation(event);
      keyboardTop.current = top;
      onLayout();
    };
    // Android tells of it only afterwards.
    const eventTime = Platform.OS === 'ios' ? 'Will' : 'Did';
    const subscriptions = [
      // An iPhone that fades it in tells no place.
      Keyboard.addListener(`keyboard${eventTime}Show`, (event) =>
        handleKeyboardEvent(event, event.endCoordinates.screenY || undefined),
      ),
      Keyboard.addListener(`keyboard${eventTime}Hide`, (event) => handleKeyboardEvent(event)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return { ref, onLayout, room: { paddingBottom } };
}

type Props = {
  children: ReactNode;
  /** Told how much room there is above the keyboard. */
  onHeight?: (height: number) => void;
};

/** Fills its place and keeps its content above the device's keyboard. */
export function KeyboardAvoidingContainer({ children, onHeight }: Props) {
  const { room, ...measuringProps } = useKeyboardPadding();
  return (
    <View {...measuringProps} style={[styles.fill, room]}>
      <View onLayout={onHeight && (({ nativeEvent }) => onHeight(nativeEvent.layout.height))} style={styles.fill}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
