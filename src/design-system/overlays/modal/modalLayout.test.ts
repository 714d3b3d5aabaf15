import { ModalLayoutDirection, ModalSize } from './enumerations';
import { getKeyboardOffset, getModalLayout } from './modalLayout';

const { Small, Medium, Large, XLarge } = ModalSize;
const footerButtonsDirection = ModalLayoutDirection.Horizontal;

// The panel has 12 px of margin on either side.
test.each<[string, number, ModalSize, number | undefined, Partial<ReturnType<typeof getModalLayout>>]>([
  ['an exact fit', 524, Medium, 2, { size: Medium, direction: ModalLayoutDirection.Vertical }],
  ['a smaller size that fits exactly', 524, Large, 2, { size: Small }],
  ['three buttons in little room', 724, Large, 3, { size: Medium, direction: ModalLayoutDirection.Vertical }],
  ['two buttons in little room', 624, Medium, 2, { size: Medium, direction: ModalLayoutDirection.Horizontal }],
  ['three buttons in much room', 1280, XLarge, 3, { size: XLarge, direction: ModalLayoutDirection.Horizontal }],
  ['a small modal', 1280, Small, 2, { size: Small, direction: ModalLayoutDirection.Vertical }],
  ['a window in which nothing fits', 320, Small, 2, { size: Small, minWidth: 296 }],
])('%s', (_, width, size, buttons, expected) => {
  expect(getModalLayout(width, { size, buttons, footerButtonsDirection })).toMatchObject(expected);
});

test.each([
  [667, -20],
  [668, 50],
  [930, 75],
  [931, 150],
])('in a window %d px high the content moves up by %d px for the keyboard', (height, offset) => {
  expect(getKeyboardOffset(height)).toBe(offset);
});
