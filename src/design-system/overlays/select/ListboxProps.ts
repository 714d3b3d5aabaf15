import { type RefObject } from 'react';
import { type FlatList, type ViewProps } from 'react-native';

export interface ListboxProps<Row> {
  list: RefObject<FlatList<Row> | null>;
  rows: readonly Row[];
  /** None for a row that is no option, such as the header of a section. */
  getOption: (row: Row) => { label: string; disabled?: boolean } | undefined;
  /** The chosen row, from which the keys start; -1 for none. */
  selectedIndex: number;
  multiselect: boolean;
  onSelect: (row: Row) => void;
}

export interface Listbox {
  listProps: ViewProps;
  /** For the box of the list's search field, from which the arrow keys lead into the list. */
  searchProps?: ViewProps;
  /** The `id` for a row, by which the list points at it. */
  getRowId: (index: number) => string | undefined;
  /** The row that the keys have reached, once they are used. */
  activeIndex?: number;
}
