import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { runAfter } from '~/platform/clock';
import { ROW_EXPAND_DURATION_MS } from './CollapsibleRowActions';

/** When a row is chosen, scrolls until its actions can be seen. That it moves later is no reason to follow it. */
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
  // The list learns the row's new height a moment after it has grown.
  useEffect(() => (selectedId ? runAfter(ROW_EXPAND_DURATION_MS + 50, () => reveal()) : undefined), [selectedId]);
}
