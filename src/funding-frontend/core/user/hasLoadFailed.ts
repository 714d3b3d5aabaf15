/** Whether loading the user or the division's configuration has failed. An empty object represents a failure. */
export const hasLoadFailed = (loaded: object | null) => loaded !== null && Object.keys(loaded).length === 0;
