import { type ReactNode, useCallback, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { REACH } from './doubleTap';
import { DoubleTapCover } from './DoubleTapCover';
import { ShieldContext } from './shield';
import { tellTouch } from './touches';

/** Draws the shields of all that opens and closes within it. */
export function ShieldGround({ children }: { children?: ReactNode }) {
  const ground = useRef<View>(null);
  const press = useRef<{ x: number; y: number }>(undefined);
  const [shield, setShield] = useState<{ count: number; place?: ViewStyle }>({ count: 0 });
  // By hand, since it has to stay the same function at each drawing, whoever compiles this: the effects that hang on it
  // would else lay another shield and draw this again, until React gives up (error 185).
  const lay = useCallback((wasInWindow = false) => {
    if (!press.current) return;
    const { x, y } = press.current;
    ground.current?.measure((_x, _y, _width, _height, left, top) => {
      const place = wasInWindow ? StyleSheet.absoluteFill : { left: x - left - REACH, top: y - top - REACH, ...size };
      setShield(({ count }) => ({ count: count + 1, place }));
    });
  }, []);
  return (
    <ShieldContext value={lay}>
      <View
        ref={ground}
        collapsable={false}
        onTouchStart={({ nativeEvent }) => {
          press.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
          tellTouch();
        }}
        style={styles.ground}
      >
        {children}
        {shield.place && <DoubleTapCover key={shield.count} place={[styles.shield, shield.place]} />}
      </View>
    </ShieldContext>
  );
}

const styles = StyleSheet.create({
  // As high as what it holds, or as there is room: it changes no layout.
  ground: { flexGrow: 1, flexShrink: 1 },
  shield: { position: 'absolute', zIndex: 1000 },
});

const size = { width: 2 * REACH, height: 2 * REACH };
