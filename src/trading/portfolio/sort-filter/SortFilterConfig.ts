import { type MessageKey } from '~/design-system';

/** Row of any portfolio list. */
export type ListRecord = { id: string; [field: string]: unknown };

export type SortOption = {
  /** Field by which the list is sorted. */
  key: string;
  labelKey: MessageKey;
  /** Returns the value to sort by. Defaults to the value of the field. */
  readValue?: (record: ListRecord) => unknown;
};

export type FilterOption = {
  /** Value to compare with the category's field. If `customValueFn` is set, the key only identifies the option. */
  key: string;
  /** Message key, or an instrument name such as "GBP/USD". Labels with a "/" aren't translated. */
  labelKey: string;
  /**
   * Returns whether a record matches. Overrides the category's `isMatch`, and is called with the values of the fields
   * in `params`.
   */
  customValueFn?: (...values: never[]) => unknown;
  params?: readonly string[];
  /** Set this if the option depends on the instrument's price. Records without a price don't match. */
  needsPrice?: true;
};

export type FilterCategory = {
  /** Field that is compared with the options. */
  key: string;
  labelKey: MessageKey;
  options: readonly FilterOption[];
  /** Returns whether a record matches an option. By default, the field's value has to equal the option's key. */
  isMatch?: (record: ListRecord, optionKey: string) => boolean;
  showAllLink?: boolean;
  showAllLabelKey?: MessageKey;
};

/** Sort and filter options of a portfolio list. */
export type SortFilterConfig = {
  sortOptions: readonly SortOption[];
  /** Key of the sort option that corresponds to the server's order, newest first. Defaults to the first option. */
  defaultSort?: string;
  filterCategories: readonly FilterCategory[];
  /** Whether the user can group the list by instrument. */
  showViewModeToggle: boolean;
  viewModeDescriptions?: { groupedKey: MessageKey; singleKey: MessageKey };
};
