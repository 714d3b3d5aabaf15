import { useEffect, useEffectEvent, type RefObject } from 'react';
import { type View } from 'react-native';

/** While active, tells of each press on the page that is not on the element. */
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
      // The press that made this active is still on its way up the page.
      if (timeStamp >= start) report(target);
    };
    document.addEventListener(type, handlePress);
    return () => document.removeEventListener(type, handlePress);
  }, [isActive, type]);
}
