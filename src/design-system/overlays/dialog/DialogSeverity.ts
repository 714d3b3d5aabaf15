export enum DialogSeverity {
  Regular = 'regular',
  /** For actions that can't be undone, such as closing a trade. */
  High = 'high',
}
