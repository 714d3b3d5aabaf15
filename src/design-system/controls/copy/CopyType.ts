export enum CopyType {
  /** With a description, a badge and a surface of its own. */
  Extended = 'extended',
  Compact = 'compact',
}
