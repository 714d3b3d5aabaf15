import { createMemoryHistory, type PageHistory } from './pageHistory';

/** A phone has no address whose pages these could be. */
export const createUrlHistory = (_base: string): PageHistory => createMemoryHistory();
