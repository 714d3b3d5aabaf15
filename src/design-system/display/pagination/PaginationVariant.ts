export enum PaginationVariant {
  /** The pages as buttons between two arrows. */
  Standard = 'standard',
  /** A typed page between two arrows. */
  Compact = 'compact',
  /** Also how many rows a page has. */
  WithCounter = 'withCounter',
}
