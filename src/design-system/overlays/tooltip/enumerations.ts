export enum TooltipType {
  Info = 'info',
  InfoDark = 'infoDark',
  Error = 'error',
  Success = 'success',
  Alert = 'alert',
}

/** Side of the anchor on which the tooltip is displayed. */
export enum TooltipPlacement {
  Top = 'top',
  Bottom = 'bottom',
}

/** Alignment with the anchor, for tooltips with their own width. */
export enum TooltipHorizontalPlacement {
  Left = 'left',
  Center = 'center',
  Right = 'right',
}

export enum TooltipArrowPlacement {
  Left = 'left',
  Center = 'center',
  Right = 'right',
}
