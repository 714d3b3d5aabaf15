import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { type ColumnLayout, type TableColumn } from './columns';

type PinnedWidths = ColumnLayout['pinned'];

/**
 * Minimum width of the scrolling area, in pixels. If there is less space, the left columns are unpinned first, then the
 * outermost column on the right.
 */
const MIN_SCROLLABLE_WIDTH = 130;
/** Sticky position that is never reached, so the column scrolls with the others. */
const UNPINNED_POSITION = -9999;

/**
 * Returns `position` if the table is at least `width` wide, otherwise `fallback`. The browser evaluates this, so
 * resizing the table doesn't re-render the rows.
 */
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

/** Returns the left and right edges of the scrolling area between the pinned columns. */
export const getScrollableArea = ({ pinned }: ColumnLayout) => ({
  left: getLeftPosition(pinned, pinned.left, 0),
  right: getRightPosition(pinned, pinned.right),
});

/** Pins a cell during horizontal scrolling. Phones scroll the whole table instead. */
const getPinnedStyle = (edge: { left: string } | { right: string }): ViewStyle | undefined =>
  Platform.select({ web: { position: 'sticky', zIndex: 1, ...edge } as unknown as ViewStyle });

export const getLeftPinnedStyle = ({ pinned }: ColumnLayout, position = 0) =>
  getPinnedStyle({ left: getLeftPosition(pinned, position, UNPINNED_POSITION) });
export const getRightPinnedStyle = ({ pinned }: ColumnLayout, position = 0) =>
  getPinnedStyle({ right: getRightPosition(pinned, position) });

/** Returns the style for a pinned column. `index` is its position among the visible columns. */
export const getColumnPinnedStyle = <Item extends object>(
  { sticky }: TableColumn<Item>,
  columnLayout: ColumnLayout,
  index: number,
) =>
  sticky &&
  (sticky === 'right' ? getRightPinnedStyle : getLeftPinnedStyle)(columnLayout, columnLayout.stickyPositions[index]);

/** Styles shared by the header and the rows. */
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

/** Text properties for column titles and cells. The line height leaves space for two lines per row. */
export const twoLineTextProps = { numberOfLines: 2, ellipsizeMode: 'tail', lineHeight: 1.18 } as const;
