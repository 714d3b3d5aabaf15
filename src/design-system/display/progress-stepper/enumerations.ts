export enum ProgressStepperDirection {
  Horizontal = 'horizontal',
  Vertical = 'vertical',
}

export enum ProgressStepperState {
  Default = 'default',
  Active = 'active',
  Done = 'done',
  Error = 'error',
}
