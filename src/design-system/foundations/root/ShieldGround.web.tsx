import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type ViewStyle } from 'react-native';
import { DoubleTapShield } from './DoubleTapShield';
import { REACH, ShieldContext } from './shield';

/** Draws the shields of all that closes within it. */
export function ShieldGround({ children }: { children?: ReactNode }) {
  const press = useRef<PointerEvent>(undefined);
  useEffect(() => {
    const note = (event: PointerEvent) => {
      press.current = event;
    };
    window.addEventListener('pointerdown', note, true);
    return () => window.removeEventListener('pointerdown', note, true);
  }, []);

  const [shield, setShield] = useState({ count: 0, left: 0, top: 0 });
  const lay = () => {
    // Keyboards press nothing twice.
    if (!press.current) return;
    const { clientX, clientY } = press.current;
    setShield(({ count }) => ({ count: count + 1, left: clientX - REACH, top: clientY - REACH }));
  };
  const { count, ...place } = shield;
  return (
    <ShieldContext value={lay}>
      {children}
      {count > 0 && <DoubleTapShield key={count} place={{ ...onWindow, ...place }} />}
    </ShieldContext>
  );
}

const onWindow = { position: 'fixed', width: 2 * REACH, height: 2 * REACH, zIndex: 1000 } as unknown as ViewStyle;
