import { useState } from 'react';
import { Platform, type PointerEvent, type ViewProps } from 'react-native';

type HighlightProps = Pick<ViewProps, 'onPointerEnter' | 'onPointerLeave'> & {
  onPressIn?: () => void;
  onPressOut?: () => void;
};

/** Whether a control lights up: on the web while the pointer is over it, on phones while it is pressed. */
export function useHighlight(): { isHighlighted: boolean; highlightProps: HighlightProps } {
  const [isHighlighted, setIsHighlighted] = useState(false);
  const end = () => setIsHighlighted(false);
  if (Platform.OS !== 'web')
    return { isHighlighted, highlightProps: { onPressIn: () => setIsHighlighted(true), onPressOut: end } };

  // A touch leaves no pointer behind and would leave the control lit.
  const enter = (event: PointerEvent) => setIsHighlighted(event.nativeEvent.pointerType !== 'touch');
  return { isHighlighted, highlightProps: { onPointerEnter: enter, onPointerLeave: end } };
}
