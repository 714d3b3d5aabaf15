import { type Locale } from '../../foundations/locale/Locale';
import { columnValue, type TableColumn } from './columns';
import { ColumnType, SortDirection } from './enumerations';

/** Numbers by value, texts as the language orders them; equal rows keep their order and empty values stand last. */
export function sortRows<Item extends object>(
  rows: readonly Item[],
  column: TableColumn<Item>,
  direction: SortDirection,
  locale: Locale,
): Item[] {
  const isNumber = column.type
    ? column.type === ColumnType.Number
    : rows.some((row) => typeof columnValue(column, row) === 'number');
  const { compare } = new Intl.Collator(locale, { numeric: true });
  const keyed = rows.map((row) => {
    const value = columnValue(column, row);
    const isEmpty = value === null || value === undefined || value === '' || (isNumber && Number.isNaN(Number(value)));
    return { row, isEmpty, number: isNumber ? Number(value) : 0, text: isNumber ? '' : textOf(value) };
  });
  const sign = direction === SortDirection.Descending ? -1 : 1;
  return keyed
    .sort((one, other) => {
      if (one.isEmpty || other.isEmpty) return Number(one.isEmpty) - Number(other.isEmpty);
      return sign * (isNumber ? one.number - other.number : compare(one.text, other.text));
    })
    .map(({ row }) => row);
}

/** What a cell writes when nobody draws it. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
