/** Whether the load of the user or of their division's configuration has failed: it has left an empty record. */
export const hasLoadFailed = (loaded: object | null) => loaded !== null && Object.keys(loaded).length === 0;
