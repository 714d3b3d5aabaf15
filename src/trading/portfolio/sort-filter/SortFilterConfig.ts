import { type MessageKey } from '~/design-system';

/** A row of any of the portfolio's lists. */
export type ListRecord = { id: string; [field: string]: unknown };

export type SortOption = {
  /** The field by which the list is ordered. */
  key: string;
  labelKey: MessageKey;
  /** What is compared, where the field alone says little to a person. */
  readValue?: (record: ListRecord) => unknown;
};

export type FilterOption = {
  /** A value of the category's field, or with `customValueFn` just a name. */
  key: string;
  /** A text's id, or the name of an instrument, which holds a "/". */
  labelKey: string;
  /** Decides in place of the category; it gets the values of the fields named in `params`. */
  customValueFn?: (...values: never[]) => unknown;
  params?: readonly string[];
  /** Without a price of its instrument a record has no such property. */
  needsPrice?: true;
};

export type FilterCategory = {
  /** The field that the options compare. */
  key: string;
  labelKey: MessageKey;
  options: readonly FilterOption[];
  /** Decides in place of the field whether a record goes with an option's key. */
  isMatch?: (record: ListRecord, optionKey: string) => boolean;
  showAllLink?: boolean;
  showAllLabelKey?: MessageKey;
};

/** By what one of the portfolio's lists can be sorted and filtered. */
export type SortFilterConfig = {
  sortOptions: readonly SortOption[];
  /** By which the server orders the list, the newest first; by default the first option. */
  defaultSort?: string;
  filterCategories: readonly FilterCategory[];
  /** Offers to group the list by instrument. */
  showViewModeToggle: boolean;
  viewModeDescriptions?: { groupedKey: MessageKey; singleKey: MessageKey };
};
