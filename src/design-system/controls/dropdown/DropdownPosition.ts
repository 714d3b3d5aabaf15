/**
 * Where the list opens. `Left` positions align the right edges of the list and the dropdown, so that a wide list
 * extends to the left. `Right` positions align their left edges.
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
