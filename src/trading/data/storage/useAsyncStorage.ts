import { getTradingStorageKey } from '~/app-shell/trading-config';
import { storage } from '~/platform/storage';
import { type UserExtended } from '../account/UserAccount';
import { useCachedUser } from '../account/useUserExtendedQuery';

const getMarlAccountId = (user: UserExtended | undefined) => user?.accounts.find(({ server }) => server === 'marl')?.id;

/**
 * Returns functions that read and write one of the user's values on this device. If a value can't be read, the default
 * is returned.
 */
export function useAsyncStorage<Value>(key: string, defaultValue: Value) {
  const user = useCachedUser();
  const fullKey = getTradingStorageKey(getMarlAccountId(user), key);
  const read = () => storage.getValue(fullKey, defaultValue);
  const write = (value: Value): Promise<void> => storage.setValue(fullKey, value);
  return [read, write] as const;
}
