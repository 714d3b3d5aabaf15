/** How large the table is drawn. */
export enum TableVariant {
  Primary = 'primary',
  /** The compact one. */
  Secondary = 'secondary',
  Tertiary = 'tertiary',
}

export enum SortDirection {
  Ascending = 'ascending',
  Descending = 'descending',
}

export enum ColumnType {
  Text = 'text',
  /** Sorted by value and drawn at the end of its cells. */
  Number = 'number',
}
