/*
 * Renders rows of equal height that can be reordered, and announces moves made without dragging.
 * `useDragToReorder` tracks the gesture and reports the drag state, from which each row's shift is
 * calculated. The order itself belongs to the parent: rows only change places for good when
 * `onMove` leads to new `rows`.
 */
import { type ReactNode } from 'react';
import { type GestureResponderEvent, ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Text, useContentColumnInset, useTheme } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';
import { type DragHandleProps, useDragToReorder } from './useDragToReorder';

type Props<Row> = {
  rows: readonly Row[];
  /** Height of each row, in pixels. */
  rowHeight: number;
  /**
   * Returns the name used in the announcement of a move.
   */
  getName: (row: Row) => string;
  /**
   * Receives indexes in `rows`. `to` is the row's index after the move.
   */
  onMove: (from: number, to: number) => void;
  /**
   * Called with true when a drag begins and with false when it ends, whether the row was dropped
   * or the gesture was cancelled.
   */
  onDragChange: (isDragging: boolean) => void;
  /** Call `drag` when the row's handle is touched. */
  renderRow: (row: Row, drag: (touch: GestureResponderEvent) => void, handle: DragHandleProps) => ReactNode;
};

/**
 * Also passed to the hook, which needs it to calculate how far the list can scroll.
 */
const PADDING_BOTTOM = 16;

export function ReorderableList<Row extends { id: string }>({
  rows,
  rowHeight,
  getName,
  onMove,
  onDragChange,
  renderRow,
}: Props<Row>) {
  const { backgroundPrimary: backgroundColor } = useTheme().colors;
  const paddingHorizontal = useContentColumnInset();
  const { list, scrollProps, drag, beginDrag, getHandleProps, announcement } = useDragToReorder({
    keys: rows.map(({ id }) => id),
    // The row is found because the keys come from the same `rows`.
    getName: (id) => getName(rows.find((row) => row.id === id)!),
    rowHeight,
    paddingBottom: PADDING_BOTTOM,
    onMove,
    onDragChange,
  });

  /**
   * Returns a row's vertical offset. The dragged row follows the finger, and the others make space at the drop
   * position.
   */
  const getRowShift = (index: number) => {
    // With a row height of 65, dragging row 1 to 3 shifts rows 2 and 3 by -65. Dragging row 3 to 1
    // shifts rows 1 and 2 by 65.
    if (!drag) return 0;
    if (index === drag.from) return drag.moved;
    if (index > drag.from && index <= drag.to) return -rowHeight;
    return index < drag.from && index >= drag.to ? rowHeight : 0;
  };
  // Only the other rows are animated, so the dragged one doesn't lag behind the finger. Without a
  // drag there is no transition, so dropped rows don't slide from their old offsets.
  const getRowStyle = (index: number) => [
    { height: rowHeight, transform: [{ translateY: getRowShift(index) }] },
    drag && (index === drag.from ? [styles.dragged, { backgroundColor }] : styles.shifted),
  ];
  return (
    <>
      <ScrollView
        ref={list}
        {...scrollProps}
        style={{ backgroundColor }}
        contentContainerStyle={{ paddingHorizontal, paddingBottom: PADDING_BOTTOM }}
      >
        {rows.map((row, index) => (
          <Animated.View key={row.id} style={getRowStyle(index)}>
            {renderRow(row, beginDrag(row.id), getHandleProps(row.id))}
          </Animated.View>
        ))}
      </ScrollView>
      <LiveRegion message={announcement} style={styles.announcement}>
        <Text>{announcement}</Text>
      </LiveRegion>
    </>
  );
}

const styles = StyleSheet.create({
  shifted: { transitionProperty: 'transform', transitionDuration: 150 } as object,
  dragged: { zIndex: 1, boxShadow: '0px 2px 8px rgba(0, 0, 0, 0.3)' },
  /** Only for screen readers. Almost transparent, because Android ignores fully transparent elements. */
  announcement: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0.01 },
});
