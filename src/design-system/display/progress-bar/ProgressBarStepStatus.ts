/**
 * Statuses of a step, which determine its colours and the next label.
 */
export enum ProgressBarStepStatus {
  Default = 'default',
  Active = 'active',
  Done = 'done',
}
