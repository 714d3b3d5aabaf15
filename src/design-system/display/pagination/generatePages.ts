/** Placeholder for omitted pages. */
export const Ellipsis = '...';

export type PageEntry = number | typeof Ellipsis;

/**
 * Returns the first, last and current pages, and the current page's neighbours. Gaps become an ellipsis, unless only a
 * single page is missing.
 */
export function generatePages(currentPage: number, pageCount: number): PageEntry[] {
  const isShown = (page: number) => page === 1 || page === pageCount || Math.abs(page - currentPage) <= 1;
  const entries: PageEntry[] = [];
  for (let page = 1; page <= pageCount; page++) {
    if (isShown(page) || (isShown(page - 1) && isShown(page + 1))) entries.push(page);
    else if (entries.at(-1) !== Ellipsis) entries.push(Ellipsis);
  }
  return entries;
}
