import { storage } from '~/platform/storage';
import { type UserExtended } from '../account/UserAccount';
import { useKnownUser } from '../account/useUserExtendedQuery';

/** Keeps apart what several users leave on one device: the engine's accounts carry the user's number. */
const prefixOf = (user: UserExtended | undefined) =>
  `${user?.accounts.find(({ server }) => server === 'marl')?.id.split('-')[2] ?? 'undefined'}@quenro@`;

async function readStored<Value>(key: string, defaultValue: Value): Promise<Value> {
  try {
    const text = await storage.get(key);
    return text === undefined ? defaultValue : (JSON.parse(text) as Value);
  } catch {
    return defaultValue;
  }
}

/** Reads and keeps one of the user's own values on this device. What can't be read counts as not there. */
export function useAsyncStorage<Value>(key: string, defaultValue: Value) {
  const user = useKnownUser();
  const fullKey = prefixOf(user) + key;
  const read = () => readStored(fullKey, defaultValue);
  const write = (value: Value): Promise<void> => storage.set(fullKey, JSON.stringify(value));
  return [read, write] as const;
}
