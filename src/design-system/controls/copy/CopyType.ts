export enum CopyType {
  /** With a background, and optionally with a description and a badge. */
  Extended = 'extended',
  Compact = 'compact',
}
