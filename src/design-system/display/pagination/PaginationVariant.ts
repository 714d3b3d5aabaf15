export enum PaginationVariant {
  /** Page buttons between two arrows. */
  Standard = 'standard',
  /** Page number input between two arrows. */
  Compact = 'compact',
  /** Also lets the user set the number of rows per page. */
  WithCounter = 'withCounter',
}
