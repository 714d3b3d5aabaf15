import { type ViewProps } from 'react-native';

const steps: Partial<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };

/**
 * Properties for the container of a list and its optional search field. The arrow keys move focus from row to row
 * (`tabOrderRowProps`), and between the field and the top row. They skip the buttons within a row. Rows are sorted by
 * their position on the screen, because lists recycle row elements in any order.
 */
export const arrowKeyListProps = {
  // Uses the capture phase, because fields stop the event's propagation.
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
