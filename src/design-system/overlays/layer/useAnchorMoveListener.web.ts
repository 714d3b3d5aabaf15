import { type RefObject, useEffect, useEffectEvent } from 'react';
import { type View } from 'react-native';

/** Calls `onMove` when scrolling has moved a control away from the content anchored to it. */
export function useAnchorMoveListener(anchor: RefObject<View | null>, onMove: () => void) {
  const report = useEffectEvent(onMove);
  useEffect(() => {
    const element = anchor.current as unknown as HTMLElement;
    const getPosition = () => {
      const { left, top } = element.getBoundingClientRect();
      return `${left} ${top}`;
    };
    const initialPosition = getPosition();
    const handleScroll = () => {
      if (getPosition() !== initialPosition) report();
    };
    // Scroll events don't bubble from inner elements, so they have to be captured.
    window.addEventListener('scroll', handleScroll, { capture: true, passive: true });
    return () => window.removeEventListener('scroll', handleScroll, { capture: true });
  }, [anchor]);
}
