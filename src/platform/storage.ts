import AsyncStorage from '@react-native-async-storage/async-storage';

/** Unencrypted data on this device. Use `secureStorage` for secrets. */
export const storage = {
  async get(key: string): Promise<string | undefined> {
    return (await AsyncStorage.getItem(key)) ?? undefined;
  },
  /** Returns a value that was stored as JSON, or `fallback` if it is missing or can't be read. */
  async getValue<Value>(key: string, fallback: Value): Promise<Value> {
    try {
      const text = await storage.get(key);
      return text === undefined ? fallback : (JSON.parse(text) as Value);
    } catch {
      return fallback;
    }
  },
  setValue: (key: string, value: unknown): Promise<void> => storage.set(key, JSON.stringify(value)),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  keys: async (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
};
