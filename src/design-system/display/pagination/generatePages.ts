/** Stands for the pages that are left out. */
export const Ellipsis = '...';

export type PageEntry = number | typeof Ellipsis;

/** The first, the last, the current page and its neighbours; a single page between them is shown, not left out. */
export function generatePages(currentPage: number, pageCount: number): PageEntry[] {
  const isShown = (page: number) => page === 1 || page === pageCount || Math.abs(page - currentPage) <= 1;
  const entries: PageEntry[] = [];
  for (let page = 1; page <= pageCount; page++) {
    if (isShown(page) || (isShown(page - 1) && isShown(page + 1))) entries.push(page);
    else if (entries.at(-1) !== Ellipsis) entries.push(Ellipsis);
  }
  return entries;
}
