export enum BadgeType {
  Info = 'info',
  Error = 'error',
  Warning = 'warning',
  Success = 'success',
  Neutral = 'neutral',
  Disabled = 'disabled',
}

export enum BadgeSize {
  XSmall = 'xSmall',
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
}

export enum BadgeAlignment {
  Start = 'flex-start',
  Center = 'center',
  End = 'flex-end',
}
