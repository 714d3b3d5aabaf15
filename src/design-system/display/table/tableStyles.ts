import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { type ColumnLayout, type TableColumn } from './columns';

type PinnedWidths = ColumnLayout['pinned'];

/** So much always stays for what scrolls: before that, the pins at the left let go, then the outermost at the right. */
const MIN_SCROLLABLE_WIDTH = 130;
/** A pin that lets go is kept so far beyond the edge that its column scrolls with the others. */
const UNPINNED_POSITION = -9999;

/** Decided by the browser, so that no row is drawn anew when the table gets wider or narrower. */
const getResponsivePosition = (width: number, position: number, fallback: number) =>
  `clamp(${fallback}px, (100% - ${width - 0.5}px) * 9999, ${position}px)`;

const getLeftPosition = ({ left, right }: PinnedWidths, position: number, fallback: number) =>
  getResponsivePosition(left + right + MIN_SCROLLABLE_WIDTH, position, fallback);

const getRightPosition = ({ right, outerRight }: PinnedWidths, position: number) =>
  getResponsivePosition(
    right + MIN_SCROLLABLE_WIDTH,
    position,
    position > 0 ? position - outerRight : UNPINNED_POSITION,
  );

/** Where what scrolls is seen between the pinned columns. */
export const getScrollableArea = ({ pinned }: ColumnLayout) => ({
  left: getLeftPosition(pinned, pinned.left, 0),
  right: getRightPosition(pinned, pinned.right),
});

/** Keeps a cell in view while the table is scrolled sideways; phones scroll all of it. */
const getPinnedStyle = (edge: { left: string } | { right: string }): ViewStyle | undefined =>
  Platform.select({ web: { position: 'sticky', zIndex: 1, ...edge } as unknown as ViewStyle });

export const getLeftPinnedStyle = ({ pinned }: ColumnLayout, position = 0) =>
  getPinnedStyle({ left: getLeftPosition(pinned, position, UNPINNED_POSITION) });
export const getRightPinnedStyle = ({ pinned }: ColumnLayout, position = 0) =>
  getPinnedStyle({ right: getRightPosition(pinned, position) });

/** Of the column at a place among the visible ones. */
export const getColumnPinnedStyle = <Item extends object>(
  { sticky }: TableColumn<Item>,
  columnLayout: ColumnLayout,
  index: number,
) =>
  sticky &&
  (sticky === 'right' ? getRightPinnedStyle : getLeftPinnedStyle)(columnLayout, columnLayout.stickyPositions[index]);

/** What header and rows have in common. */
export const cellFrameStyles = StyleSheet.create({
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    flexGrow: 1,
    flexShrink: 0,
    height: '100%',
    padding: 10,
  },
});

/** For titles and cells: their lines stand so close that two fit into a row. */
export const twoLineTextProps = { numberOfLines: 2, ellipsizeMode: 'tail', lineHeight: 1.18 } as const;
