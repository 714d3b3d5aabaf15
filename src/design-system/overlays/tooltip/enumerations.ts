export enum TooltipType {
  Info = 'info',
  InfoDark = 'infoDark',
  Error = 'error',
  Success = 'success',
  Alert = 'alert',
}

/** The side of its anchor on which a tooltip stands. */
export enum TooltipPlacement {
  Top = 'top',
  Bottom = 'bottom',
}

/** How a tooltip with a width of its own is lined up with its anchor. */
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
