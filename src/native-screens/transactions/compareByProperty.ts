import { numberOrUndefined } from '../engine/decimals';
import { type LocalizedTransaction } from './localizeTransaction';

export const TransactionsSortOrder = { Ascending: 'Ascending', Descending: 'Descending' } as const;
export type TransactionsSortOrder = (typeof TransactionsSortOrder)[keyof typeof TransactionsSortOrder];

export type TransactionSortField = 'id' | 'label' | 'instrumentDisplayName' | 'units' | 'price' | 'netPL';
type Row = Pick<LocalizedTransaction, TransactionSortField>;

/** What of a row counts in the order of a field; nothing where the row has no such thing. */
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

/** Titles sort as people of the language expect, all else by its value. */
const compareSortValues = (field: TransactionSortField, first: string | number, second: string | number) =>
  field === 'label' ? String(first).localeCompare(String(second)) : Number(first > second) - Number(first < second);

/** For sorting rows. Those that lack the field come last in either order, and equal ones keep the order of their ids. */
export function compareByProperty(field: TransactionSortField, order: TransactionsSortOrder) {
  const sign = order === TransactionsSortOrder.Ascending ? 1 : -1;
  return (a: Row, b: Row): number => {
    const [first, second] = [sortValueGetters[field](a), sortValueGetters[field](b)];
    if (first === undefined || second === undefined) return Number(first === undefined) - Number(second === undefined);
    return compareSortValues(field, first, second) * sign;
  };
}
