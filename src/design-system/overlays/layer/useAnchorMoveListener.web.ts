import { type RefObject, useEffect, useEffectEvent } from 'react';
import { type View } from 'react-native';

/** Tells when what stands beside a control has lost it, since the page was scrolled. */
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
    // Areas that scroll tell only those who listen on the way down.
    window.addEventListener('scroll', handleScroll, { capture: true, passive: true });
    return () => window.removeEventListener('scroll', handleScroll, { capture: true });
  }, [anchor]);
}
