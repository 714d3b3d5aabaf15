import { storage } from '~/platform/storage';

const getStorageKey = (key: string) => (key.includes('@') ? key : `hub@${key}`);

/** A value that the hub keeps on this device; a key with an "@" is another package's and stays as it is. */
export function useStorage<Value>(key: string, defaultValue: Value) {
  const name = getStorageKey(key);
  const getData = () => storage.getValue(name, defaultValue);
  const storeData = (value: Value) => storage.setValue(name, value);
  const remove = () => storage.remove(name);
  return [getData, storeData, remove] as const;
}
