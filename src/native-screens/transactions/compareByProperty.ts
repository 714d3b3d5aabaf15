import { numberOrUndefined } from '../engine/decimals';
import { type LocalizedTransaction } from './localizeTransaction';

export const TransactionsSortOrder = { Ascending: 'Ascending', Descending: 'Descending' } as const;
export type TransactionsSortOrder = (typeof TransactionsSortOrder)[keyof typeof TransactionsSortOrder];

export type TransactionSortField = 'id' | 'label' | 'instrumentDisplayName' | 'units' | 'price' | 'netPL';
type Row = Pick<LocalizedTransaction, TransactionSortField>;

/** Functions that return a row's sort value, or undefined if the row has none. */
const sortValueGetters: Record<TransactionSortField, (row: Row) => string | number | undefined> = {
  id: ({ id }) => numberOrUndefined(id),
  label: ({ label }) => label || undefined,
  instrumentDisplayName: ({ instrumentDisplayName }) => instrumentDisplayName || undefined,
  units: ({ units }) => {
    const count = numberOrUndefined(units);
    return count === undefined ? undefined : Math.abs(count);
  },
  price: ({ price }) => numberOrUndefined(price),
  netPL: ({ netPL }) => numberOrUndefined(netPL),
};

/** Compares titles by the rules of the language, and all other fields by value. */
const compareSortValues = (field: TransactionSortField, first: string | number, second: string | number) =>
  field === 'label' ? String(first).localeCompare(String(second)) : Number(first > second) - Number(first < second);

/**
 * Returns a compare function for rows. Rows without a value come last in both orders, and equal rows keep their order.
 */
export function compareByProperty(field: TransactionSortField, order: TransactionsSortOrder) {
  const sign = order === TransactionsSortOrder.Ascending ? 1 : -1;
  return (a: Row, b: Row): number => {
    const [first, second] = [sortValueGetters[field](a), sortValueGetters[field](b)];
    if (first === undefined || second === undefined) return Number(first === undefined) - Number(second === undefined);
    return compareSortValues(field, first, second) * sign;
  };
}
