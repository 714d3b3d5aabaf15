export enum SelectWidthType {
  /** As wide as the anchor. */
  Full = 'full',
  /** As wide as the content. */
  Auto = 'auto',
}

/** Side to which a list extends if it is wider than its anchor. */
export enum SelectAlignment {
  Left = 'left',
  Right = 'right',
}

/** Side of the anchor on which the list opens. */
export enum SelectPlacement {
  Top = 'top',
  Bottom = 'bottom',
}
