import { type Locale } from '../../foundations/locale/Locale';
import { getCellValue, type TableColumn } from './columns';
import { SortDirection } from './enumerations';

/**
 * Numbers by value, also those that come as texts, then texts as the language orders them. Equal rows keep their order
 * and empty values stand last.
 */
export function sortRows<Item extends object>(
  rows: readonly Item[],
  column: TableColumn<Item>,
  direction: SortDirection,
  locale: Locale,
): Item[] {
  const { compare } = new Intl.Collator(locale, { numeric: true });
  const keyed = rows.map((row) => {
    const text = getCellText(getCellValue(column, row)).trim();
    return { row, text, number: Number(text) };
  });
  const sign = direction === SortDirection.Descending ? -1 : 1;
  return keyed
    .sort((one, other) => {
      if (!one.text || !other.text) return Number(!one.text) - Number(!other.text);
      const [isText, isOtherText] = [Number.isNaN(one.number), Number.isNaN(other.number)];
      if (isText && isOtherText) return sign * compare(one.text, other.text);
      return sign * (isText || isOtherText ? Number(isText) - Number(isOtherText) : one.number - other.number);
    })
    .map(({ row }) => row);
}

/** What a cell writes when nobody draws it. */
export const getCellText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
