import { storage } from '~/platform/storage';

const getStorageKey = (key: string) => (key.includes('@') ? key : `hub@${key}`);

/**
 * Returns functions to read, store and remove a value on the device. Adds the prefix "hub@" to the key, unless the key
 * contains an "@" because it belongs to another package.
 */
export function useStorage<Value>(key: string, defaultValue: Value) {
  const name = getStorageKey(key);
  const getData = () => storage.getValue(name, defaultValue);
  const storeData = (value: Value) => storage.setValue(name, value);
  const remove = () => storage.remove(name);
  return [getData, storeData, remove] as const;
}
