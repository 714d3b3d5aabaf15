import * as SecureStore from 'expo-secure-store';

/** Secrets in the phone's secure storage. Keys may only contain letters, digits, ".", "-" and "_". */
export const secureStorage = {
  async get(key: string): Promise<string | undefined> {
    return (await SecureStore.getItemAsync(key)) ?? undefined;
  },
  set: (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
