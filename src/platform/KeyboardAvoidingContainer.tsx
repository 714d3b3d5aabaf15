import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, StyleSheet, View } from 'react-native';

/**
 * Returns `ref`, `onLayout` and the style `padding` for a view whose content must stay above the on-screen keyboard.
 * Edge-to-edge apps on Android need this padding as well. If Android resizes the window itself, the padding is 0.
 */
export function useKeyboardPadding() {
  const ref = useRef<View>(null);
  const keyboardTop = useRef<number>(undefined);
  const [paddingBottom, setPaddingBottom] = useState(0);
  // React Native's `KeyboardAvoidingView` only considers its position within its parent. This hook measures the
  // position in the window instead. It waits until the keyboard opens, because the screen may still be sliding in
  // during its first layout.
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
      // If the user prefers cross-fade transitions, iOS reports a `screenY` of 0.
      Keyboard.addListener(`keyboard${eventTime}Show`, (event) =>
        handleKeyboardEvent(event, event.endCoordinates.screenY || undefined),
      ),
      Keyboard.addListener(`keyboard${eventTime}Hide`, (event) => handleKeyboardEvent(event)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return { ref, onLayout, padding: { paddingBottom } };
}

type Props = {
  children: ReactNode;
  /** Called with the height available above the keyboard. */
  onHeight?: (height: number) => void;
};

/** Fills its parent and keeps its content above the on-screen keyboard. */
export function KeyboardAvoidingContainer({ children, onHeight }: Props) {
  const { padding, ...measuringProps } = useKeyboardPadding();
  return (
    <View {...measuringProps} style={[styles.fill, padding]}>
      <View onLayout={onHeight && (({ nativeEvent }) => onHeight(nativeEvent.layout.height))} style={styles.fill}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
