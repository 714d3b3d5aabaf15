import * as SecureStore from 'expo-secure-store';

/** Secrets, kept in the phone's key store. Keys hold letters, digits, ".", "-" and "_" only. */
export const secureStorage = {
  async get(key: string): Promise<string | undefined> {
    return (await SecureStore.getItemAsync(key)) ?? undefined;
  },
  set: (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
