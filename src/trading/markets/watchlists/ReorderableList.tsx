import { type ReactNode } from 'react';
import { type GestureResponderEvent, ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Text, useContentColumnInset, useTheme } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';
import { type DragHandleProps, useDragToReorder } from './useDragToReorder';

type Props<Row> = {
  rows: readonly Row[];
  /** All are alike, in pixels. */
  rowHeight: number;
  nameOf: (row: Row) => string;
  onMove: (from: number, to: number) => void;
  onDragChange: (isDragging: boolean) => void;
  /** `drag` takes the row along, from the touch on its handle. */
  renderRow: (row: Row, drag: (touch: GestureResponderEvent) => void, handle: DragHandleProps) => ReactNode;
};

const PADDING_BOTTOM = 16;

/** A list that the user puts in order. */
export function ReorderableList<Row extends { id: string }>({
  rows,
  rowHeight,
  nameOf,
  onMove,
  onDragChange,
  renderRow,
}: Props<Row>) {
  const { backgroundPrimary: backgroundColor } = useTheme().colors;
  const paddingHorizontal = useContentColumnInset();
  const { list, scrollProps, drag, beginDrag, handleOf, news } = useDragToReorder({
    keys: rows.map(({ id }) => id),
    nameOf: (id) => nameOf(rows.find((row) => row.id === id)!),
    rowHeight,
    paddingBottom: PADDING_BOTTOM,
    onMove,
    onDragChange,
  });

  /** The dragged row is with the finger, and the others make room where it would be dropped. */
  const shiftOf = (index: number) => {
    if (!drag) return 0;
    if (index === drag.from) return drag.moved;
    if (index > drag.from && index <= drag.to) return -rowHeight;
    return index < drag.from && index >= drag.to ? rowHeight : 0;
  };
  const look = (index: number) => [
    { height: rowHeight, transform: [{ translateY: shiftOf(index) }] },
    drag && (index === drag.from ? [styles.dragged, { backgroundColor }] : styles.aside),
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
          <Animated.View key={row.id} style={look(index)}>
            {renderRow(row, beginDrag(row.id), handleOf(row.id))}
          </Animated.View>
        ))}
      </ScrollView>
      <LiveRegion message={news} style={styles.news}>
        <Text>{news}</Text>
      </LiveRegion>
    </>
  );
}

const styles = StyleSheet.create({
  aside: { transitionProperty: 'transform', transitionDuration: 150 } as object,
  dragged: { zIndex: 1, boxShadow: '0px 2px 8px rgba(0, 0, 0, 0.3)' },
  /** To be heard, not seen; Android reads nothing that is wholly clear. */
  news: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0.01 },
});
