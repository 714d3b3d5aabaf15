import { useState } from 'react';

type ViewableItem<Row> = { item: Row; index?: number | null };
type ViewableItemsChange<Row> = { viewableItems: readonly ViewableItem<Row>[] };

/** When a row counts as visible: not while it only passes in a fast scroll. */
export const viewabilityConfig = {
  minimumViewTime: 200,
  viewAreaCoveragePercentThreshold: 2,
  waitForInteraction: false,
};

/** The rows that a list reports as visible. Until it has reported any, the first ones count. */
export function useViewableRows<Row>(rows: readonly Row[], initialLength: number) {
  const [reported, setReported] = useState<readonly ViewableItem<Row>[]>([]);
  // A list reports places, and says nothing when other rows move into them.
  const visibleRows = reported.flatMap(({ item, index }) => (typeof index === 'number' ? (rows[index] ?? []) : [item]));
  // A list that has become empty has nothing to report any more.
  const viewable = visibleRows.length > 0 && rows.length > 0 ? visibleRows : rows.slice(0, initialLength);

  // Made once: a list may hold it for its whole life.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ viewableItems }: ViewableItemsChange<Row>) =>
        setReported(viewableItems),
  );
  return { viewable, onViewableItemsChanged };
}
