import { registerSecret } from '~/platform/secrets';
import { secureStorage } from '~/platform/secureStorage';
import { storage } from '~/platform/storage';

const key = 'token';

const ignoreReadError = (work: Promise<string | undefined>) => work.catch(() => undefined);
const ignoreWriteError = (work: Promise<void>) => work.catch(() => undefined);

/** Stores the refresh token permanently. If the device can't store it, the user only has to sign in again. */
export const refreshToken = {
  async read(): Promise<string | undefined> {
    const token = (await ignoreReadError(secureStorage.get(key))) ?? (await migrateFromPlainStorage());
    registerSecret(token);
    return token;
  },
  write: (token: string) => ignoreWriteError(secureStorage.set(key, token)),
  /** Removes the token from both storages. Otherwise a token that couldn't be moved would sign the user in again. */
  async remove() {
    await ignoreWriteError(secureStorage.remove(key));
    await ignoreWriteError(storage.remove(key));
  },
};

/** Moves the token to the secure storage, because earlier versions stored it unencrypted. */
async function migrateFromPlainStorage() {
  const token = await ignoreReadError(storage.get(key));
  if (!token) return undefined;
  await ignoreWriteError(secureStorage.set(key, token).then(() => storage.remove(key)));
  return token;
}
