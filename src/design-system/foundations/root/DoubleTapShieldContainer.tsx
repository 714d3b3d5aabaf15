import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { DOUBLE_TAP_RADIUS } from './doubleTap';
import { DoubleTapCover } from './DoubleTapCover';
import { registerCoverHandler, reportTouch } from './touches';

type Props = {
  /** Whether touches on empty areas reach the content behind the container. */
  isOpen?: boolean;
  children?: ReactNode;
};

/** Renders the double-tap shields above its children. On phones, content in its own window needs its own container. */
export function DoubleTapShieldContainer({ isOpen = false, children }: Props) {
  const container = useRef<View>(null);
  const [shield, setShield] = useState<{ count: number; position?: ViewStyle }>({ count: 0 });
  useLayoutEffect(
    () =>
      registerCoverHandler(({ x, y }, wasInOtherWindow) =>
        container.current?.measure((_x, _y, _width, _height, left, top) => {
          const position = wasInOtherWindow
            ? StyleSheet.absoluteFill
            : { left: x - left - DOUBLE_TAP_RADIUS, top: y - top - DOUBLE_TAP_RADIUS, ...size };
          setShield(({ count }) => ({ count: count + 1, position }));
        }),
      ),
    [],
  );
  return (
    <View
      ref={container}
      collapsable={false}
      pointerEvents={isOpen ? 'box-none' : 'auto'}
      onTouchStart={({ nativeEvent }) => reportTouch({ x: nativeEvent.pageX, y: nativeEvent.pageY })}
      style={styles.container}
    >
      {children}
      {shield.position && <DoubleTapCover key={shield.count} position={[styles.shield, shield.position]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // Lets the container fill the available space, so that it doesn't change the layout.
  container: { flexGrow: 1, flexShrink: 1 },
  shield: { position: 'absolute', zIndex: 1000 },
});

const size = { width: 2 * DOUBLE_TAP_RADIUS, height: 2 * DOUBLE_TAP_RADIUS };
