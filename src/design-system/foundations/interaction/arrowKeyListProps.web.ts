import { type ViewProps } from 'react-native';

const steps: Partial<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };

/**
 * Properties for the container of a list and its search field, if there is one. The arrow keys move the focus from the
 * field to the rows (`tabOrderRowProps`), from row to row, and back. They skip the buttons within a row. The rows are
 * sorted by their position on the screen, because lists reuse them in any order.
 */
export const arrowKeyListProps = {
  // Captures the event, because fields stop its propagation.
  onKeyDownCapture(event: KeyboardEvent) {
    const step = steps[event.key];
    const box = event.currentTarget as HTMLElement;
    const field = box.querySelector('input');
    if (!step) return;
    const rows = [...box.querySelectorAll('[data-row]')].toSorted(
      (a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top,
    );
    const rowIndex = rows.findIndex((row) => row.contains(event.target as Element));
    if (rowIndex < 0 && event.target !== field) return;
    const next = rows[rowIndex + step]?.querySelector<HTMLElement>('[tabindex="0"]') ?? (step < 0 ? field : undefined);
    if (!next || next === event.target) return;
    event.preventDefault();
    next.focus();
  },
} as object as ViewProps;
