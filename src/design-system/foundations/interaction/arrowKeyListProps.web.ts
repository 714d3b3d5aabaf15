import { type ViewProps } from 'react-native';

const steps: Partial<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };

/**
 * For the box around a list, and around its search field if it has one: the arrow keys lead from the field to the rows
 * (`tabOrderRowProps`), from one to the next past the buttons of each, and back. Rows are taken as they are seen, since a list
 * uses them again in any order.
 */
export const arrowKeyListProps = {
  // A field keeps what bubbles to itself.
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
