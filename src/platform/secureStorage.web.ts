const secrets = new Map<string, string>();

/** A browser has no safe place for secrets: they live as long as the page. */
export const secureStorage = {
  get: async (key: string): Promise<string | undefined> => secrets.get(key),
  set: async (key: string, value: string): Promise<void> => void secrets.set(key, value),
  remove: async (key: string): Promise<void> => void secrets.delete(key),
};
