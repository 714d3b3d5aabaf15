/*
 * Checks the position functions with made-up anchors, without rendering anything. The table rows
 * vary the space around the control until the overlay changes direction or reaches a height limit.
 */
import { type ElementPosition } from '../../foundations/root/RootViewProvider';
import { getContextMenuPosition, getPosition } from './anchoredPosition';

/**
 * `endY` follows `startY`, but overrides are applied last and recompute nothing.
 */
const createAnchor = (startY: number, overrides: Partial<ElementPosition> = {}): ElementPosition => ({
  startX: 100,
  startY,
  endY: startY + 40,
  width: 200,
  height: 40,
  windowWidth: 1000,
  windowHeight: 800,
  ...overrides,
});

// Rows are 40 px high, and 6.5 of them are visible.
test.each([
  ['with enough space below', createAnchor(100), { top: 144, maxHeight: 260 }],
  ['with little space below', createAnchor(550), { top: 594, maxHeight: 160 }],
  ['with exactly 160 px below', createAnchor(596), { top: 640, maxHeight: 160 }],
  ['with 159 px below', createAnchor(597), { bottom: 207, maxHeight: 260 }],
  ['without enough space below', createAnchor(650), { bottom: 154, maxHeight: 260 }],
  ['in a short window', createAnchor(180, { windowHeight: 300 }), { bottom: 124, maxHeight: 160 }],
  ['in a very short window', createAnchor(60, { windowHeight: 140 }), { bottom: 84, maxHeight: 56 }],
])('places an option list above or below its field, depending on the space (%s)', (_, position, expected) => {
  // For `startY` 550, the list starts at 550 + 40 + 4 = 594. The remaining 206 px exceed the
  // minimum of 160 but not the full 260, so it stays below with the reduced height.
  expect(getPosition(position, 40)).toEqual({ left: 100, width: 200, ...expected });
});

test('an option list can be wider than its control', () => {
  expect(getPosition(createAnchor(100), 40, 320)).toMatchObject({ left: 100, width: 320 });
});

test.each([
  ['in the left half', createAnchor(100), { left: 100, top: 144, maxHeight: 656 }],
  ['in the right half', createAnchor(100, { startX: 700 }), { right: 100, top: 144, maxHeight: 656 }],
  ['at the lower edge', createAnchor(700), { left: 100, bottom: 104, maxHeight: 696 }],
])('keeps a menu inside the window if its button is %s', (_, position, expected) => {
  // In the right half, `right` is 1000 - 700 - 200 = 100. `toEqual` also fails if a menu gets both
  // `left` and `right`.
  expect(getContextMenuPosition(position)).toEqual(expected);
});
