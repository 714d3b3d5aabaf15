import { memoryHistory, type PageHistory } from './pageHistory';

/** A phone has no address whose pages these could be. */
export const addressHistory = (_base: string): PageHistory => memoryHistory();
