/** Size of the table's rows and text. */
export enum TableVariant {
  Primary = 'primary',
  /** Compact rows. */
  Secondary = 'secondary',
  Tertiary = 'tertiary',
}

export enum SortDirection {
  Ascending = 'ascending',
  Descending = 'descending',
}

export enum ColumnType {
  Text = 'text',
  /** Right-aligned. */
  Number = 'number',
}
