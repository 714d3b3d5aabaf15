/**
 * Where the list opens. "Left" aligns the right edges of the list and the dropdown, so a wide list extends to the left.
 * "Right" aligns their left edges.
 */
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
