/*
 * Wraps its children in a box whose visibility and sideways position are written straight to the
 * element's style. Each figure has its own effect, so a new source for `shift` doesn't interrupt
 * the one for `hidden`.
 */
import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { follow } from './Figure';
import { anchor } from './flat';
import { type LiveViewProps } from './props';

/** A box that appears, disappears or moves with a figure, without being drawn again. */
export function LiveView({ hidden, shift, style, children }: LiveViewProps) {
  const ref = useRef<View>(null);

  useLayoutEffect(() => {
    const { style: own } = ref.current as unknown as HTMLElement;
    return follow(hidden, (isHidden) => (own.visibility = isHidden ? 'hidden' : ''));
  }, [hidden]);

  useLayoutEffect(() => {
    const { style: own } = ref.current as unknown as HTMLElement;
    // A fraction of the box's own width: 0.25 becomes `translateX(25%)`.
    return follow(shift, (part) => (own.transform = part === undefined ? '' : `translateX(${part * 100}%)`));
  }, [shift]);

  return (
    <View ref={ref} pointerEvents="none" style={[anchor, style]}>
      {children}
    </View>
  );
}
