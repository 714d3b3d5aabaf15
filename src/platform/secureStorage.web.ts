const secrets = new Map<string, string>();

/** Browsers have no secure storage, so secrets are kept in memory until the page is closed. */
export const secureStorage = {
  get: async (key: string): Promise<string | undefined> => secrets.get(key),
  set: async (key: string, value: string): Promise<void> => void secrets.set(key, value),
  remove: async (key: string): Promise<void> => void secrets.delete(key),
};
