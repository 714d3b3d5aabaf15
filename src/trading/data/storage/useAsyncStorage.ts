import { getTradingStorageKey } from '~/app-shell/trading-config';
import { storage } from '~/platform/storage';
import { type UserExtended } from '../account/UserAccount';
import { useCachedUser } from '../account/useUserExtendedQuery';

const getMarlAccountId = (user: UserExtended | undefined) => user?.accounts.find(({ server }) => server === 'marl')?.id;

/**
 * Returns functions for reading and writing a value that is stored for the user on this device. Falls back to the
 * default if the value can't be read.
 */
export function useAsyncStorage<Value>(key: string, defaultValue: Value) {
  const user = useCachedUser();
  const fullKey = getTradingStorageKey(getMarlAccountId(user), key);
  const read = () => storage.getValue(fullKey, defaultValue);
  const write = (value: Value): Promise<void> => storage.setValue(fullKey, value);
  return [read, write] as const;
}
