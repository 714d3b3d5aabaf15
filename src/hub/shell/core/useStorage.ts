import { storage } from '~/platform/storage';

const getStorageKey = (key: string) => (key.includes('@') ? key : `hub@${key}`);

/**
 * Returns functions to read, store and remove a value on this device. A key with an "@" belongs to another package and
 * gets no prefix.
 */
export function useStorage<Value>(key: string, defaultValue: Value) {
  const name = getStorageKey(key);
  const getData = () => storage.getValue(name, defaultValue);
  const storeData = (value: Value) => storage.setValue(name, value);
  const remove = () => storage.remove(name);
  return [getData, storeData, remove] as const;
}
