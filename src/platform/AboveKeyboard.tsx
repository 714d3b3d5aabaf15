import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, StyleSheet, View } from 'react-native';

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
  const keyboardTop = useRef<number>(undefined);
  const [covered, setCovered] = useState(0);
  // React Native's own view for this only knows where it is in its parent. And a sheet is still sliding in when it is
  // laid out, so it is measured when the keyboard comes.
  const fit = () => {
    const end = keyboardTop.current;
    if (end === undefined) setCovered(0);
    else place.current?.measureInWindow((_left, top, _width, height) => setCovered(Math.max(top + height - end, 0)));
  };
  useEffect(() => {
    const follow = (event: KeyboardEvent, top?: number) => {
      Keyboard.scheduleLayoutAnimation(event);
      keyboardTop.current = top;
      fit();
    };
    // Android tells of it only afterwards.
    const moment = Platform.OS === 'ios' ? 'Will' : 'Did';
    const subscriptions = [
      // An iPhone that fades it in tells no place.
      Keyboard.addListener(`keyboard${moment}Show`, (event) =>
        follow(event, event.endCoordinates.screenY || undefined),
      ),
      Keyboard.addListener(`keyboard${moment}Hide`, (event) => follow(event)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return (
    <View ref={place} onLayout={fit} style={[styles.fill, { paddingBottom: covered }]}>
      <View onLayout={onHeight && (({ nativeEvent }) => onHeight(nativeEvent.layout.height))} style={styles.fill}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
