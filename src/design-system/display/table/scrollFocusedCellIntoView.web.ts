/**
 * Browsers scroll what gets the keyboard's focus into the table, but leave it under the pinned columns. This brings it
 * between the shades. `scroll-padding` would do so, too, but also scroll whenever a pinned column gets the focus.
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
