/*
 * Checks the layout calculations at the widths and heights where their result changes. Window
 * widths include the margins, so 524 px leave 524 - 2 * 12 = 500 px for the panel.
 */
import { ModalLayoutDirection, ModalSize } from './enumerations';
import { getKeyboardOffset, getModalLayout } from './modalLayout';

/**
 * A requested size may fill the space exactly, but a smaller replacement must leave some over. At
 * 500 px, Medium is therefore kept if requested, whereas Large falls back to Small.
 */
const { Small, Medium, Large, XLarge } = ModalSize;
const footerButtonsDirection = ModalLayoutDirection.Horizontal;

// The panel has a margin of 12 px on each side.
test.each<[string, number, ModalSize, number | undefined, Partial<ReturnType<typeof getModalLayout>>]>([
  ['a size that fits exactly', 524, Medium, 2, { size: Medium, direction: ModalLayoutDirection.Vertical }],
  ['a large modal if a medium one would fit exactly', 524, Large, 2, { size: Small }],
  ['three buttons with little space', 724, Large, 3, { size: Medium, direction: ModalLayoutDirection.Vertical }],
  ['two buttons with little space', 624, Medium, 2, { size: Medium, direction: ModalLayoutDirection.Horizontal }],
  ['three buttons with enough space', 1280, XLarge, 3, { size: XLarge, direction: ModalLayoutDirection.Horizontal }],
  ['a small modal', 1280, Small, 2, { size: Small, direction: ModalLayoutDirection.Vertical }],
  ['a window that is too narrow for every size', 320, Small, 2, { size: Small, minWidth: 296 }],
])('chooses the size and button direction of a modal for %s', (_, width, size, buttons, expected) => {
  // `toMatchObject` compares just the listed properties, so a row can leave out the others.
  expect(getModalLayout(width, { size, buttons, footerButtonsDirection })).toMatchObject(expected);
});

// Neighbouring heights show that the limits 667 and 930 belong to the lower range.
test.each([
  [667, -20],
  [668, 50],
  [930, 75],
  [931, 150],
])(
  'in a window with a height of %d px, moves the content of a modal up by %d px for the keyboard',
  (height, offset) => {
    expect(getKeyboardOffset(height)).toBe(offset);
  },
);
