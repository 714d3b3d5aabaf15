export enum GradientSpeed {
  Slow = 'slow',
  Medium = 'medium',
  Fast = 'fast',
}

/** What follows a sweep: the next one, or a rest. */
export enum GradientRestart {
  Immediate = 'immediate',
  Delayed = 'delayed',
}

export enum GradientDirection {
  LeftToRight = 'normal',
  RightToLeft = 'reverse',
}
