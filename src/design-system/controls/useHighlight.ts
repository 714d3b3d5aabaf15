import { useState } from 'react';
import { Platform, type PointerEvent, type ViewProps } from 'react-native';

type HighlightProps = Pick<ViewProps, 'onPointerEnter' | 'onPointerLeave'> & {
  onPressIn?: () => void;
  onPressOut?: () => void;
};

/** Returns whether a control is highlighted, which means hovered in browsers and pressed on phones. */
export function useHighlight(): { isHighlighted: boolean; highlightProps: HighlightProps } {
  const [isHighlighted, setIsHighlighted] = useState(false);
  const end = () => setIsHighlighted(false);
  if (Platform.OS !== 'web')
    return { isHighlighted, highlightProps: { onPressIn: () => setIsHighlighted(true), onPressOut: end } };

  // Ignores touches, because the control would stay highlighted afterwards.
  const enter = (event: PointerEvent) => setIsHighlighted(event.nativeEvent.pointerType !== 'touch');
  return { isHighlighted, highlightProps: { onPointerEnter: enter, onPointerLeave: end } };
}
