import { type ViewProps } from 'react-native';
import { runAfter } from '~/platform/clock';

const getRowTop = (element: Element) => element.closest('[data-row]')?.getBoundingClientRect().top ?? 0;

/** Returns the tabbable elements within rows, in DOM order and in visual order. */
function findTabStops(list: EventTarget) {
  const inDomOrder = [...(list as Element).querySelectorAll<HTMLElement>('[data-row] [tabindex="0"]')];
  return { inDomOrder, inVisualOrder: inDomOrder.toSorted((a, b) => getRowTop(a) - getRowTop(b)) };
}

/** Whether the Tab key is currently moving focus. */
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
    // The browser's default action then moves focus from this element out of the list.
    inDomOrder.at(event.shiftKey ? 0 : -1)?.focus({ preventScroll: true });
  }
}

/** When the user tabs into the list, focus starts at the top row or, with Shift, at the bottom row. */
function onFocus({ target, relatedTarget, currentTarget }: FocusEvent) {
  if (!isTabbing || (relatedTarget as Element | null)?.closest('[data-row]')) return;
  const { inDomOrder, inVisualOrder } = findTabStops(currentTarget!);
  const edge = [0, -1].find((position) => inDomOrder.at(position) === target);
  if (edge !== undefined) inVisualOrder.at(edge)?.focus();
}

/**
 * Makes the Tab key move through a list's rows (`data-row`) from top to bottom. Lists recycle row elements, so their
 * DOM order differs from the visual order.
 */
export const tabOrderListProps = { onKeyDown, onFocus } as object as ViewProps;

/** Marks the container of a row with `data-row`. */
export const tabOrderRowProps = { dataSet: { row: '' } } as ViewProps;
