import { numberOrUndefined } from '../engine/decimals';
import { type LocalizedTransaction } from './localizeTransaction';

export const TransactionsSortOrder = { Ascending: 'Ascending', Descending: 'Descending' } as const;
export type TransactionsSortOrder = (typeof TransactionsSortOrder)[keyof typeof TransactionsSortOrder];

export type SortField = 'id' | 'label' | 'instrumentDisplayName' | 'units' | 'price' | 'netPL';
type Row = Pick<LocalizedTransaction, SortField>;

/** What of a row counts in the order of a field; nothing where the row has no such thing. */
const ranks: Record<SortField, (row: Row) => string | number | undefined> = {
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
const compare = (field: SortField, one: string | number, other: string | number) =>
  field === 'label' ? String(one).localeCompare(String(other)) : Number(one > other) - Number(one < other);

/** For sorting rows. Those that lack the field come last in either order, and equal ones keep the order of their ids. */
export function compareByProperty(field: SortField, order: TransactionsSortOrder) {
  const sign = order === TransactionsSortOrder.Ascending ? 1 : -1;
  return (a: Row, b: Row): number => {
    const [one, other] = [ranks[field](a), ranks[field](b)];
    if (one === undefined || other === undefined) return Number(one === undefined) - Number(other === undefined);
    return compare(field, one, other) * sign;
  };
}
