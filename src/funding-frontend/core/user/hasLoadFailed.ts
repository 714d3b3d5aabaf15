/** Whether the user or the division's configuration couldn't be loaded, which is stored as an empty object. */
export const hasLoadFailed = (loaded: object | null) => loaded !== null && Object.keys(loaded).length === 0;
