import { type Locale } from '../../foundations/locale/Locale';
import { getCellValue, type TableColumn } from './columns';
import { SortDirection } from './enumerations';

/**
 * Sorts numbers and numeric strings by value, and other strings by the language's rules. In ascending order, numbers
 * come first. Empty values are always last, and equal rows keep their order.
 */
export function sortRows<Item extends object>(
  rows: readonly Item[],
  column: TableColumn<Item>,
  direction: SortDirection,
  locale: Locale,
): Item[] {
  const { compare } = new Intl.Collator(locale, { numeric: true });
  const sortableRows = rows.map((row) => {
    const text = getCellText(getCellValue(column, row)).trim();
    return { row, text, number: Number(text) };
  });
  const sign = direction === SortDirection.Descending ? -1 : 1;
  return sortableRows
    .sort((a, b) => {
      if (!a.text || !b.text) return Number(!a.text) - Number(!b.text);
      const [isTextA, isTextB] = [Number.isNaN(a.number), Number.isNaN(b.number)];
      if (isTextA && isTextB) return sign * compare(a.text, b.text);
      return sign * (isTextA || isTextB ? Number(isTextA) - Number(isTextB) : a.number - b.number);
    })
    .map(({ row }) => row);
}

/** Returns the text for a cell without a custom renderer. */
export const getCellText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
