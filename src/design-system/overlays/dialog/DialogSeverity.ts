export enum DialogSeverity {
  Regular = 'regular',
  /** For irreversible actions, such as closing a trade. */
  High = 'high',
}
