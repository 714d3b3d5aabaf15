import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { runAfter } from '~/platform/clock';
import { ROW_EXPAND_DURATION_MS } from './CollapsibleRowActions';

/**
 * When a row is selected, scrolls until its actions are visible. If the row moves later, the list doesn't follow it.
 */
export function useScrollToExpandedRow<Row extends { id: string }>(
  list: RefObject<FlashListRef<Row> | null>,
  items: readonly Row[],
  selectedId: string | undefined,
) {
  const reveal = useEffectEvent(() => {
    const { current } = list;
    const index = items.findIndex(({ id }) => id === selectedId);
    const row = index === -1 ? undefined : current?.getLayout(index);
    if (!current || !row) return;
    const offset = current.getFirstItemOffset() + row.y + row.height - current.getWindowSize().height;
    if (offset > current.getAbsoluteLastScrollOffset()) current.scrollToOffset({ offset, animated: true });
  });
  // Waits until shortly after the animation, because the list only measures the row's new height then.
  useEffect(() => (selectedId ? runAfter(ROW_EXPAND_DURATION_MS + 50, () => reveal()) : undefined), [selectedId]);
}
