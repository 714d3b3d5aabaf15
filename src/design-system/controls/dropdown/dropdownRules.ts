import { type ViewStyle } from 'react-native';
import { DropdownPosition } from './DropdownPosition';

export const ROW_HEIGHT = 45;
/** More rows than this are scrolled. */
export const MAX_VISIBLE_ROWS = 6;

interface SelectableItem {
  text: string;
  selected?: boolean;
}

/** The height of the open list; one that is scrolled has its footer within the height of its rows. */
export const getDropdownListHeight = (items: number, hasFooter: boolean) =>
  ROW_HEIGHT * (items > MAX_VISIBLE_ROWS ? MAX_VISIBLE_ROWS : items + (hasFooter ? 1 : 0));

/** Copies of the items after a press on one: it is turned over, and alone it takes the selection from the others. */
export const select = <Item extends SelectableItem>(
  items: readonly Item[],
  pressedIndex: number,
  isMultiple: boolean,
): Item[] =>
  items.map((item, index) => ({
    ...item,
    selected: index === pressedIndex ? !item.selected : isMultiple && !!item.selected,
  }));

/** Where the list lies against the dropdown. */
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
