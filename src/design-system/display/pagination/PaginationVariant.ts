export enum PaginationVariant {
  /** Page buttons between two arrows. */
  Standard = 'standard',
  /** Page number input between two arrows. */
  Compact = 'compact',
  /** Adds a selector for the number of rows per page. */
  WithCounter = 'withCounter',
}
