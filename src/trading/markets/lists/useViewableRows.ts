import { useState } from 'react';

type ViewableItem<Row> = { item: Row; index?: number | null };
type ViewableItemsChange<Row> = { viewableItems: readonly ViewableItem<Row>[] };

/** Rows that only pass by during a fast scroll don't count as visible. */
export const viewabilityConfig = {
  minimumViewTime: 200,
  viewAreaCoveragePercentThreshold: 2,
  waitForInteraction: false,
};

/** Returns the rows that the list reports as visible. Until it has reported any, the first rows count as visible. */
export function useViewableRows<Row>(rows: readonly Row[], initialLength: number) {
  const [reported, setReported] = useState<readonly ViewableItem<Row>[]>([]);
  // The list reports positions, and doesn't report again when other rows move into them.
  const visibleRows = reported.flatMap(({ item, index }) => (typeof index === 'number' ? (rows[index] ?? []) : [item]));
  // A list that has become empty doesn't report that its rows are gone.
  const viewable = visibleRows.length > 0 && rows.length > 0 ? visibleRows : rows.slice(0, initialLength);

  // Created only once, because the list may keep using the first callback.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ viewableItems }: ViewableItemsChange<Row>) =>
        setReported(viewableItems),
  );
  return { viewable, onViewableItemsChanged };
}
