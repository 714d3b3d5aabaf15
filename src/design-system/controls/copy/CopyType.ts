export enum CopyType {
  /** Has a background and, optionally, a description and a badge. */
  Extended = 'extended',
  Compact = 'compact',
}
