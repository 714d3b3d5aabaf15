import { type RefObject, useEffect, useEffectEvent } from 'react';
import { type View } from 'react-native';

/** Calls `onMove` when a control has moved away from the content beside it, because the page was scrolled. */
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
    // Scroll events of inner areas don't bubble, so they have to be captured.
    window.addEventListener('scroll', handleScroll, { capture: true, passive: true });
    return () => window.removeEventListener('scroll', handleScroll, { capture: true });
  }, [anchor]);
}
