import { type ViewStyle } from 'react-native';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';

/** Between the control and what opens beside it. */
const GAP = 4;
/** With less room than this below its control, a list opens above it. */
const MIN_SPACE = 160;
/** More rows than this are scrolled; the cut row shows that there are more. */
const VISIBLE_ROWS = 6.5;

/** Whether to open above: there is too little room below, and not even less above. */
const shouldOpenAbove = (spaceBelow: number, spaceAbove: number) => spaceBelow < MIN_SPACE && spaceAbove > spaceBelow;

/** Places an option list under its control or, where there is no room, over it. */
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

/** Places a menu under or over its control, lined up with the control's edge on its side of the window. */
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
