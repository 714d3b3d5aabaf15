/**
 * Kinds of bar segment, alert types and label alignments that the margin bar's code shares.
 */
export enum Margin {
  Used = 'used',
  Required = 'required',
  Closeout = 'closeout',
  NotEnoughMargin = 'notEnoughMargin',
}

export enum MarginAlertType {
  Error = 'ERROR',
  Warning = 'WARNING',
  Loading = 'LOADING',
  Success = 'SUCCESS',
}

export enum MarginLabelAlignment {
  Left = 'left',
  Right = 'right',
}
