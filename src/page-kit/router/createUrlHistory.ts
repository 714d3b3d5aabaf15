import { createMemoryHistory, type PageHistory } from './pageHistory';

/** Phones have no URL, so the pages are only kept in memory. */
export const createUrlHistory = (_base: string): PageHistory => createMemoryHistory();
