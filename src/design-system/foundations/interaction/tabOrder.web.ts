import { type ViewProps } from 'react-native';
import { runAfter } from '~/platform/clock';

const getRowTop = (element: Element) => element.closest('[data-row]')?.getBoundingClientRect().top ?? 0;

/** The places in rows that the tab key reaches: as they stand in the page, and as they are seen. */
function findTabStops(list: EventTarget) {
  const inDomOrder = [...(list as Element).querySelectorAll<HTMLElement>('[data-row] [tabindex="0"]')];
  return { inDomOrder, inVisualOrder: inDomOrder.toSorted((a, b) => getRowTop(a) - getRowTop(b)) };
}

/** True while the browser moves the focus because of the tab key. */
let isTabbing = false;
window.addEventListener(
  'keydown',
  ({ key }) => {
    isTabbing = key === 'Tab';
    runAfter(0, () => (isTabbing = false));
  },
  { capture: true },
);

function onKeyDown(event: KeyboardEvent) {
  if (event.key !== 'Tab') return;
  const { inDomOrder, inVisualOrder } = findTabStops(event.currentTarget!);
  const index = inVisualOrder.indexOf(event.target as HTMLElement);
  if (index < 0) return;
  const next = inVisualOrder[index + (event.shiftKey ? -1 : 1)];
  if (next) {
    event.preventDefault();
    next.focus();
  } else {
    // From there the browser's own step leads out of the list.
    inDomOrder.at(event.shiftKey ? 0 : -1)?.focus({ preventScroll: true });
  }
}

/** Whoever comes from outside begins at the row that is seen first, or coming back at the last one. */
function onFocus({ target, relatedTarget, currentTarget }: FocusEvent) {
  if (!isTabbing || (relatedTarget as Element | null)?.closest('[data-row]')) return;
  const { inDomOrder, inVisualOrder } = findTabStops(currentTarget!);
  const edge = [0, -1].find((position) => inDomOrder.at(position) === target);
  if (edge !== undefined) inVisualOrder.at(edge)?.focus();
}

/**
 * Leads the tab key through the rows (`data-row`) of a list from top to bottom. Rows are used again for others, so in
 * the page they don't stand in the order in which they are seen.
 */
export const tabOrderListProps = { onKeyDown, onFocus } as object as ViewProps;

/** Marks the box of a row that brings no mark of its own. */
export const tabOrderRowProps = { dataSet: { row: '' } } as ViewProps;
