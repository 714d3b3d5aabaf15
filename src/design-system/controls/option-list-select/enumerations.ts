export enum SelectWidthType {
  /** As wide as the anchor. */
  Full = 'full',
  /** As wide as the content. */
  Auto = 'auto',
}

/** The side towards which a list extends that is wider than its anchor. */
export enum SelectAlignment {
  Left = 'left',
  Right = 'right',
}

/** The side of the anchor on which the list opens. */
export enum SelectPlacement {
  Top = 'top',
  Bottom = 'bottom',
}
