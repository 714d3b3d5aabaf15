import { type ViewProps } from 'react-native';

const topOfRow = (stop: Element) => stop.closest('[data-row]')?.getBoundingClientRect().top ?? 0;

function onKeyDown(event: KeyboardEvent) {
  if (event.key !== 'Tab') return;
  const inPage = [...(event.currentTarget as Element).querySelectorAll<HTMLElement>('[data-row] [tabindex="0"]')];
  const asSeen = inPage.toSorted((one, other) => topOfRow(one) - topOfRow(other));
  const index = asSeen.indexOf(event.target as HTMLElement);
  if (index < 0) return;
  const next = asSeen[index + (event.shiftKey ? -1 : 1)];
  if (next) {
    event.preventDefault();
    next.focus();
  } else {
    // From there the browser's own step leads out of the list.
    inPage.at(event.shiftKey ? 0 : -1)?.focus({ preventScroll: true });
  }
}

/**
 * Leads the tab key through the rows (`data-row`) of a list from top to bottom. Rows are used again for others, so in
 * the page they don't stand in the order in which they are seen.
 */
export const tabOrder = { onKeyDown } as ViewProps;

/** Marks the box of a row that brings no mark of its own. */
export const tabRow = { dataSet: { row: '' } } as ViewProps;
