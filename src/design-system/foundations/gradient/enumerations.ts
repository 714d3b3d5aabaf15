export enum GradientSpeed {
  Slow = 'slow',
  Medium = 'medium',
  Fast = 'fast',
}

/** Whether the animation restarts immediately or after a pause. */
export enum GradientRestart {
  Immediate = 'immediate',
  Delayed = 'delayed',
}

export enum GradientDirection {
  LeftToRight = 'normal',
  RightToLeft = 'reverse',
}
