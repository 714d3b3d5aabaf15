import { createMemoryHistory, type PageHistory } from './pageHistory';

/** Phones have no URL, so the history is only kept in memory. */
export const createUrlHistory = (_base: string): PageHistory => createMemoryHistory();
