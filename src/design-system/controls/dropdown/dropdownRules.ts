import { type ViewStyle } from 'react-native';
import { DropdownPosition } from './DropdownPosition';

export const ROW_HEIGHT = 45;
/** Longer lists scroll. */
export const MAX_VISIBLE_ROWS = 6;

interface SelectableItem {
  text: string;
  selected?: boolean;
}

/** Returns the open list's height, in pixels. The footer adds a row, unless the list scrolls. */
export const getDropdownListHeight = (items: number, hasFooter: boolean) =>
  ROW_HEIGHT * (items > MAX_VISIBLE_ROWS ? MAX_VISIBLE_ROWS : items + (hasFooter ? 1 : 0));

/**
 * Returns copies of the items after a press. Toggles the pressed item and, unless `isMultiple` is set, deselects the
 * others.
 */
export const select = <Item extends SelectableItem>(
  items: readonly Item[],
  pressedIndex: number,
  isMultiple: boolean,
): Item[] =>
  items.map((item, index) => ({
    ...item,
    selected: index === pressedIndex ? !item.selected : isMultiple && !!item.selected,
  }));

export function getDropdownPanelPosition(position: DropdownPosition | undefined, isIcon: boolean): ViewStyle {
  const below = { top: isIcon ? 35 : 40 };
  const above = { bottom: 10 };
  const rightAligned: ViewStyle = { right: 0, alignItems: 'flex-end' };
  const edges: Record<DropdownPosition, ViewStyle> = {
    [DropdownPosition.Bottom]: below,
    [DropdownPosition.BottomLeft]: { ...below, ...rightAligned },
    [DropdownPosition.BottomRight]: { ...below, left: 0 },
    [DropdownPosition.Top]: above,
    [DropdownPosition.TopLeft]: { ...above, ...rightAligned },
    [DropdownPosition.TopRight]: { ...above, left: 0 },
    [DropdownPosition.Left]: rightAligned,
    [DropdownPosition.Right]: { left: 0 },
  };
  return { position: 'absolute', zIndex: 1, alignItems: 'flex-start', ...(position && edges[position]) };
}
