/**
 * Names an inline notification's status and whether it has one or several lines.
 */
export enum InlineNotificationStatus {
  Informational = 'informational',
  Success = 'success',
  Warning = 'warning',
  Error = 'error',
}

export enum InlineNotificationType {
  SingleLine = 'singleLine',
  Multiline = 'multiline',
}
