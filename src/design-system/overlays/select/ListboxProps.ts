import { type RefObject } from 'react';
import { type FlatList, type ViewProps } from 'react-native';

export interface ListboxProps<Row> {
  list: RefObject<FlatList<Row> | null>;
  rows: readonly Row[];
  /** Returns undefined for a row that isn't an option, such as a section header. */
  getOption: (row: Row) => { label: string; disabled?: boolean } | undefined;
  /** Index of the selected row, at which keyboard navigation starts. -1 if no row is selected. */
  selectedIndex: number;
  multiselect: boolean;
  onSelect: (row: Row) => void;
}

export interface Listbox {
  listProps: ViewProps;
  /** For the container of the list's search field. The arrow keys move the focus from there to the list. */
  searchProps?: ViewProps;
  /** Returns the `id` that a row needs so that the list can refer to it. */
  getRowId: (index: number) => string | undefined;
  /** Row that the user has reached with the keyboard. Undefined until a key is used. */
  activeIndex?: number;
}
