export enum SpinnerSize {
  XSmall = 'xSmall',
  Small = 'small',
  Large = 'large',
}

export enum SpinnerVariant {
  Circle = 'circle',
  Dot = 'dot',
}
