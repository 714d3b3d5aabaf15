import { registerSecret } from '~/platform/secrets';
import { secureStorage } from '~/platform/secureStorage';
import { storage } from '~/platform/storage';

const key = 'token';

const ignoreReadError = (operation: Promise<string | undefined>) => operation.catch(() => undefined);
const ignoreWriteError = (operation: Promise<void>) => operation.catch(() => undefined);

/**
 * Keeps the refresh token between app starts. Storage errors are ignored. If the token can't be read or saved, the user
 * only has to sign in again.
 */
export const refreshToken = {
  async read(): Promise<string | undefined> {
    const token = (await ignoreReadError(secureStorage.get(key))) ?? (await migrateFromPlainStorage());
    registerSecret(token);
    return token;
  },
  write: (token: string) => ignoreWriteError(secureStorage.set(key, token)),
  /**
   * Also clears the unencrypted storage, because a token that couldn't be moved to the secure storage would otherwise
   * sign the user in again.
   */
  async remove() {
    await ignoreWriteError(secureStorage.remove(key));
    await ignoreWriteError(storage.remove(key));
  },
};

/** Moves the token to the secure storage. Earlier versions stored it unencrypted. */
async function migrateFromPlainStorage() {
  const token = await ignoreReadError(storage.get(key));
  if (!token) return undefined;
  await ignoreWriteError(secureStorage.set(key, token).then(() => storage.remove(key)));
  return token;
}
