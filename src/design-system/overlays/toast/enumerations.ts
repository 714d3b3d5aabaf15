/**
 * Defines the string values for toast actions, screen edges, sides and severities.
 */
export enum ToastAction {
  Add = 'add',
  Remove = 'remove',
}

export enum ToastPlacement {
  Top = 'top',
  Bottom = 'bottom',
}

/**
 * The values double as style property names when a stack is positioned.
 */
export enum ToastAlignment {
  Left = 'left',
  Right = 'right',
}

export enum ToastSeverity {
  Info = 'info',
  Alert = 'alert',
  Error = 'error',
  Success = 'success',
}
