/** Where the list opens. On the "Left" ones its right edge stands at the dropdown's, on the "Right" ones its left edge. */
export enum DropdownPosition {
  Bottom = 'bottom',
  BottomLeft = 'bottomLeft',
  BottomRight = 'bottomRight',
  Top = 'top',
  TopLeft = 'topLeft',
  TopRight = 'topRight',
  Left = 'left',
  Right = 'right',
}
