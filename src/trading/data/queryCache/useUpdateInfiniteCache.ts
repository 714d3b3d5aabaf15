import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { type RowPage, type RowPages } from '../portfolio/usePagedRows';

type Row = { id: string };

/** Returns functions that update the cached rows of a paged list without a reload. */
export function useUpdateInfiniteCache<Kind extends Row = Row>(queryKey: QueryKey) {
  const cache = useQueryClient();
  const updatePages = (updatePage: (page: RowPage<Kind>) => RowPage<Kind>) =>
    cache.setQueryData<RowPages<Kind>>(queryKey, (data) => data && { ...data, pages: data.pages.map(updatePage) });
  return {
    /** Merges the item into the row with the same ID. Undefined fields are ignored. */
    onReplaceItemSuccess: (item: Row & { [field: string]: unknown }) => {
      const definedFields = Object.fromEntries(Object.entries(item).filter(([, value]) => value !== undefined));
      updatePages((page) => ({
        ...page,
        rows: page.rows.map((row) => (row.id === item.id ? { ...row, ...definedFields } : row)),
      }));
    },
    onDeleteSuccess: (id: string) => {
      updatePages((page) => {
        const rows = page.rows.filter((row) => row.id !== id);
        return { ...page, rows, removedCount: (page.removedCount ?? 0) + page.rows.length - rows.length };
      });
    },
  };
}
