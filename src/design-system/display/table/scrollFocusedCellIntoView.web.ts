/**
 * Scrolls the focused cell into the area between the shadows. Browsers scroll a focused element into the table, but
 * leave it hidden behind pinned columns. `scroll-padding` isn't suitable, because the table would then also scroll
 * whenever a pinned column receives focus.
 */
export function scrollFocusedCellIntoView(focused: Element, table: Element, leftShadow: Element, rightShadow: Element) {
  const cell = focused.closest('[role=cell], [role=columnheader]');
  if (!cell || getComputedStyle(cell).position === 'sticky') return;
  const box = focused.getBoundingClientRect();
  const left = leftShadow.getBoundingClientRect().right;
  const right = rightShadow.getBoundingClientRect().left;
  if (box.left < left) table.scrollLeft -= left - box.left;
  else if (box.right > right) table.scrollLeft += Math.min(box.right - right, box.left - left);
}
