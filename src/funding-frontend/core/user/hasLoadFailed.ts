/** Whether the user or the division's configuration couldn't be loaded. An empty object is stored in that case. */
export const hasLoadFailed = (loaded: object | null) => loaded !== null && Object.keys(loaded).length === 0;
