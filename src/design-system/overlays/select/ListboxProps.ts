import { type RefObject } from 'react';
import { type FlatList, type ViewProps } from 'react-native';

export interface ListboxProps<Row> {
  list: RefObject<FlatList<Row> | null>;
  rows: readonly Row[];
  /** Returns undefined for rows that aren't options, such as section headers. */
  getOption: (row: Row) => { label: string; disabled?: boolean } | undefined;
  /** Index of the selected row, where keyboard navigation starts. -1 if no row is selected. */
  selectedIndex: number;
  multiselect: boolean;
  onSelect: (row: Row) => void;
}

export interface Listbox {
  listProps: ViewProps;
  /** Properties for the container of the list's search field. The arrow keys move focus from the field to the list. */
  searchProps?: ViewProps;
  /** Returns the `id` for a row, which the list needs for `aria-activedescendant`. */
  getRowId: (index: number) => string | undefined;
  /** Row that keyboard navigation has reached. Undefined until a key is used. */
  activeIndex?: number;
}
