import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { type ColumnPlaces, type TableColumn } from './columns';

type Pinned = ColumnPlaces['pinned'];

/** So much always stays for what scrolls: before that, the pins at the left let go, then the outermost at the right. */
const SCROLLED_WIDTH = 130;
/** A pin that lets go is kept so far beyond the edge that its column scrolls with the others. */
const AWAY = -9999;

/** Decided by the browser, so that no row is drawn anew when the table gets wider or narrower. */
const whileWiderThan = (width: number, position: number, otherwise: number) =>
  `clamp(${otherwise}px, (100% - ${width - 0.5}px) * 9999, ${position}px)`;

const fromLeft = ({ left, right }: Pinned, position: number, otherwise: number) =>
  whileWiderThan(left + right + SCROLLED_WIDTH, position, otherwise);

const fromRight = ({ right, outerRight }: Pinned, position: number) =>
  whileWiderThan(right + SCROLLED_WIDTH, position, position > 0 ? position - outerRight : AWAY);

/** Where what scrolls is seen between the pinned columns. */
export const scrolledArea = ({ pinned }: ColumnPlaces) => ({
  left: fromLeft(pinned, pinned.left, 0),
  right: fromRight(pinned, pinned.right),
});

/** Keeps a cell in view while the table is scrolled sideways; phones scroll all of it. */
const pin = (edge: { left: string } | { right: string }): ViewStyle | undefined =>
  Platform.select({ web: { position: 'sticky', zIndex: 1, ...edge } as unknown as ViewStyle });

export const pinLeft = ({ pinned }: ColumnPlaces, position = 0) => pin({ left: fromLeft(pinned, position, AWAY) });
export const pinRight = ({ pinned }: ColumnPlaces, position = 0) => pin({ right: fromRight(pinned, position) });

/** Of the column at a place among the visible ones. */
export const pinColumn = <Item extends object>({ sticky }: TableColumn<Item>, places: ColumnPlaces, index: number) =>
  sticky && (sticky === 'right' ? pinRight : pinLeft)(places, places.stickyPositions[index]);

/** What header and rows have in common. */
export const frames = StyleSheet.create({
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
export const twoLines = { numberOfLines: 2, ellipsizeMode: 'tail', lineHeight: 1.18 } as const;
