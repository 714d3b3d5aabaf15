/*
 * Moves focus between rows with the up and down arrow keys. The order comes from `rows`, and the
 * target element is found through the `data-row-id` that `rowMark` puts on each box.
 */
import { type ViewProps } from 'react-native';

const steps: Partial<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };
const focusable = '[role=button], [role=checkbox], [role=switch]';

/** Leads the keyboard from row to row, past the buttons of each. */
export function useArrowKeys(rows: readonly { id: string }[]): ViewProps {
  const onKeyDown = (event: KeyboardEvent) => {
    const step = steps[event.key];
    const own = (event.target as HTMLElement).closest<HTMLElement>('[data-row-id]');
    if (!step || !own) return;
    event.preventDefault();
    // At either end there is no next row, for example 0 - 1 = -1, so focus stays put.
    const next = rows[rows.findIndex(({ id }) => id === own.dataset.rowId) + step];
    const list = event.currentTarget as HTMLElement;
    const row =
      next && [...list.querySelectorAll<HTMLElement>('[data-row-id]')].find(({ dataset }) => dataset.rowId === next.id);
    row?.querySelector<HTMLElement>(focusable)?.focus();
  };
  return { onKeyDown } as ViewProps;
}

/** Marks the box of a row. */
export const rowMark = (id: string): ViewProps => ({ dataSet: { row: '', rowId: id } }) as ViewProps;
