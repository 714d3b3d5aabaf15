export enum PaginationVariant {
  /** Buttons for the pages, between two arrows. */
  Standard = 'standard',
  /** Input for the page number, between two arrows. */
  Compact = 'compact',
  /** Also lets the user set the number of rows per page. */
  WithCounter = 'withCounter',
}
