import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { type RowPage, type RowPages } from '../portfolio/usePagedRows';

type Row = { id: string };

/** Changes rows of a paged list that is cached already, so that the user needn't wait for the next reading. */
export function useUpdateInfiniteCache<Kind extends Row = Row>(queryKey: QueryKey) {
  const cache = useQueryClient();
  const updatePages = (updatePage: (page: RowPage<Kind>) => RowPage<Kind>) =>
    cache.setQueryData<RowPages<Kind>>(queryKey, (data) => data && { ...data, pages: data.pages.map(updatePage) });
  return {
    /** What the item says takes the place of what the row with its id said; what it leaves open stays. */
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
        return { ...page, rows, removed: (page.removed ?? 0) + page.rows.length - rows.length };
      });
    },
  };
}
