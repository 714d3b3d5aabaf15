export enum DialogSeverity {
  Regular = 'regular',
  /** For what can't be undone, such as closing a trade. */
  High = 'high',
}
