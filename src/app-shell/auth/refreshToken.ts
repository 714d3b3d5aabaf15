import { registerSecret } from '~/platform/secrets';
import { secureStorage } from '~/platform/secureStorage';
import { storage } from '~/platform/storage';

const key = 'token';

const ignoreReadError = (work: Promise<string | undefined>) => work.catch(() => undefined);
const ignoreWriteError = (work: Promise<void>) => work.catch(() => undefined);

/** The refresh token that outlives the app. A device that fails to keep it only means a new sign-in. */
export const refreshToken = {
  async read(): Promise<string | undefined> {
    const token = (await ignoreReadError(secureStorage.get(key))) ?? (await migrateFromPlainStorage());
    registerSecret(token);
    return token;
  },
  write: (token: string) => ignoreWriteError(secureStorage.set(key, token)),
  /** From both places: what couldn't be moved would sign the user in again. */
  async remove() {
    await ignoreWriteError(secureStorage.remove(key));
    await ignoreWriteError(storage.remove(key));
  },
};

/** Earlier versions kept the token where everything on the device could read it. */
async function migrateFromPlainStorage() {
  const token = await ignoreReadError(storage.get(key));
  if (!token) return undefined;
  await ignoreWriteError(secureStorage.set(key, token).then(() => storage.remove(key)));
  return token;
}
