import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, StyleSheet, View } from 'react-native';

/**
 * Returns the props for a view whose content has to stay above the device's keyboard: `ref`, `onLayout`, and the style
 * `room`. Android also needs this if the app is displayed edge to edge. If Android shrinks the window itself, the
 * padding stays 0.
 */
export function useKeyboardPadding() {
  const ref = useRef<View>(null);
  const keyboardTop = useRef<number>(undefined);
  const [paddingBottom, setPaddingBottom] = useState(0);
  // React Native's `KeyboardAvoidingView` only knows its position in its parent. The position in the window is measured
  // when the keyboard opens, because the screen may still be sliding in during its first layout.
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
    // Android doesn't emit `keyboardWillShow` and `keyboardWillHide`.
    const eventTime = Platform.OS === 'ios' ? 'Will' : 'Did';
    const subscriptions = [
      // If the keyboard fades in instead of sliding, iOS doesn't report its position.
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
  /** Called with the height that is available above the keyboard. */
  onHeight?: (height: number) => void;
};

/** Container that fills its parent and keeps its content above the device's keyboard. */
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
