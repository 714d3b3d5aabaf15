import { type ViewStyle } from 'react-native';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';

/** Distance between a control and its overlay, in pixels. */
const GAP = 4;
/**
 * Minimum space below the control, in pixels. With less space, the overlay opens above the control if there is more
 * space there.
 */
const MIN_SPACE = 160;
/** Longer lists scroll. The half-visible row indicates that there are more. */
const VISIBLE_ROWS = 6.5;

const shouldOpenAbove = (spaceBelow: number, spaceAbove: number) => spaceBelow < MIN_SPACE && spaceAbove > spaceBelow;

/** Returns the position for an option list, which opens below its control or, if there isn't enough space, above it. */
export function getPosition(anchor: ElementPosition, rowHeight: number, width = anchor.width): ViewStyle {
  const fullHeight = VISIBLE_ROWS * rowHeight;
  const top = anchor.endY + GAP;
  const spaceBelow = anchor.windowHeight - top;
  const spaceAbove = anchor.startY - GAP;
  const horizontalPosition = { left: anchor.startX, width };

  if (shouldOpenAbove(spaceBelow, spaceAbove)) {
    const height = top > fullHeight ? fullHeight : MIN_SPACE;
    return {
      ...horizontalPosition,
      bottom: anchor.windowHeight - anchor.startY + GAP,
      maxHeight: Math.min(height, spaceAbove),
    };
  }
  const height = spaceBelow > fullHeight ? fullHeight : MIN_SPACE;
  return { ...horizontalPosition, top, maxHeight: Math.min(height, spaceBelow) };
}

/**
 * Returns the position for a menu, which opens below or above its control. In the left half of the window, the menu is
 * aligned with the control's left edge. In the right half, it is aligned with the right edge.
 */
export function getContextMenuPosition(anchor: ElementPosition): ViewStyle {
  const spaceBelow = anchor.windowHeight - anchor.endY;
  const spaceAbove = anchor.startY - GAP;
  const side: ViewStyle =
    anchor.startX < anchor.windowWidth / 2
      ? { left: anchor.startX }
      : { right: anchor.windowWidth - anchor.startX - anchor.width };

  if (shouldOpenAbove(spaceBelow, spaceAbove))
    return { ...side, bottom: anchor.windowHeight - anchor.startY + GAP, maxHeight: spaceAbove };
  return { ...side, top: anchor.endY + GAP, maxHeight: spaceBelow - GAP };
}
