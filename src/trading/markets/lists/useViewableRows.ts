import { useState } from 'react';

type ViewableItem<Row> = { item: Row; index?: number | null };
type ViewableItemsChange<Row> = { viewableItems: readonly ViewableItem<Row>[] };

/** Ignores rows that only pass by during a fast scroll. */
export const viewabilityConfig = {
  minimumViewTime: 200,
  viewAreaCoveragePercentThreshold: 2,
  waitForInteraction: false,
};

/** Returns the visible rows. Falls back to the first `initialLength` rows until the list has reported any. */
export function useViewableRows<Row>(rows: readonly Row[], initialLength: number) {
  const [reported, setReported] = useState<readonly ViewableItem<Row>[]>([]);
  // Looks rows up by position, because the list doesn't report again when other rows move into the visible positions.
  const visibleRows = reported.flatMap(({ item, index }) => (typeof index === 'number' ? (rows[index] ?? []) : [item]));
  // The list doesn't report a change when it becomes empty.
  const viewable = visibleRows.length > 0 && rows.length > 0 ? visibleRows : rows.slice(0, initialLength);

  // Created once, because the list may keep using the first callback.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ viewableItems }: ViewableItemsChange<Row>) =>
        setReported(viewableItems),
  );
  return { viewable, onViewableItemsChanged };
}
