import { useEffect, useEffectEvent, type RefObject } from 'react';
import { type View } from 'react-native';

/** While active, calls `onPress` for each press outside the element. */
export function useOutsidePress(
  elementRef: RefObject<View | null>,
  isActive: boolean,
  onPress: () => void,
  type: 'mousedown' | 'click' = 'mousedown',
) {
  const report = useEffectEvent((target: EventTarget | null) => {
    const element = elementRef.current as unknown as HTMLElement | null;
    if (!element?.contains(target as Node | null)) onPress();
  });
  useEffect(() => {
    if (!isActive) return undefined;
    const start = performance.now();
    const handlePress = ({ target, timeStamp }: MouseEvent) => {
      // Ignores the press that activated this hook, because its event is still bubbling.
      if (timeStamp >= start) report(target);
    };
    document.addEventListener(type, handlePress);
    return () => document.removeEventListener(type, handlePress);
  }, [isActive, type]);
}
