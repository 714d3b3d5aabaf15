/*
 * Filters rows by the selected options and then sorts what is left, both driven by a list's
 * config. Within a category one matching option is enough, but every category has to match. The
 * input array isn't changed, and the result is a new array.
 */
import { SortDirection } from '~/design-system';
import { type FilterCategory, type ListRecord, type SortFilterConfig } from './SortFilterConfig';
import { type SortFilterState } from './SortFilterStorageProvider';

type Context = {
  /** Locale for sorting text. */
  locale?: string;
  /** Instruments with a known price. Defaults to all instruments. */
  pricedInstruments?: ReadonlySet<string>;
};

/**
 * Returns the records that match the user's filters, in the selected order. Without filters or a sort order, returns
 * all records in the server's order.
 */
export function filterSortData<Row extends { id: string }>(
  rows: readonly Row[],
  state: SortFilterState | undefined,
  config: SortFilterConfig,
  context: Context = {},
): Row[] {
  const records = rows as readonly (Row & ListRecord)[];
  if (!state) return [...records];
  // Ignores selected categories that the config doesn't have, so they neither filter nor fail.
  const activeFilters = Object.entries(state.selectedFiltersByCategory).flatMap(([key, options]) => {
    const category = config.filterCategories.find((other) => other.key === key);
    return category ? [{ category, options }] : [];
  });
  // A category with an empty option list would match nothing and hide all records, so such
  // categories must be left out of the state.
  const matchingRecords = records.filter((record) =>
    activeFilters.every(({ category, options }) =>
      options.some((option) => matchesOption(record, category, option, context)),
    ),
  );

  const sort = config.sortOptions.find(({ key }) => key === state.selectedSort);
  if (!sort) return matchingRecords;
  const { readValue = (record: ListRecord) => record[sort.key] } = sort;
  const sign = state.sortDirection === SortDirection.Descending ? -1 : 1;
  const collator = new Intl.Collator(context.locale, { numeric: true });
  return matchingRecords.toSorted((a, b) => compareValues(readValue(a), readValue(b), sign, collator));
}

function matchesOption(
  record: ListRecord,
  category: FilterCategory,
  key: string,
  { pricedInstruments }: Context,
): boolean {
  // An option missing from the config isn't an error: its key goes to the category's `isMatch` or
  // is compared with the field.
  const option = category.options.find((other) => other.key === key);
  if (option?.customValueFn) {
    if (option.needsPrice && pricedInstruments && !pricedInstruments.has(record.instrument as string)) return false;
    const values = (option.params ?? []).map((field) => record[field]);
    return Boolean((option.customValueFn as (...all: unknown[]) => unknown)(...values));
  }
  return category.isMatch ? category.isMatch(record, key) : record[category.key] === key;
}

const isMissingValue = (value: unknown) => value === undefined || value === null || value === '' || Number.isNaN(value);

/** Sorts missing values last in both directions. */
function compareValues(a: unknown, b: unknown, sign: number, collator: Intl.Collator): number {
  // Returns before `sign` is applied. If only `a` is missing, the result is 1 - 0 = 1, which puts
  // it last, and two missing values give 0 and keep their order.
  if (isMissingValue(a) || isMissingValue(b)) return Number(isMissingValue(a)) - Number(isMissingValue(b));
  const difference = typeof a === 'number' && typeof b === 'number' ? a - b : collator.compare(String(a), String(b));
  return sign * difference;
}
