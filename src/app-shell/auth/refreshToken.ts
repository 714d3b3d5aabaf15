import { markSecret } from '~/platform/secrets';
import { secureStorage } from '~/platform/secureStorage';
import { storage } from '~/platform/storage';

const key = 'token';

const orNothing = (work: Promise<string | undefined>) => work.catch(() => undefined);
const ignoringFailure = (work: Promise<void>) => work.catch(() => undefined);

/** The refresh token that outlives the app. A device that fails to keep it only means a new sign-in. */
export const refreshToken = {
  async read(): Promise<string | undefined> {
    const token = (await orNothing(secureStorage.get(key))) ?? (await moveFromPlainStorage());
    markSecret(token);
    return token;
  },
  write: (token: string) => ignoringFailure(secureStorage.set(key, token)),
  /** From both places: what couldn't be moved would sign the user in again. */
  async remove() {
    await ignoringFailure(secureStorage.remove(key));
    await ignoringFailure(storage.remove(key));
  },
};

/** Earlier versions kept the token where everything on the device could read it. */
async function moveFromPlainStorage() {
  const token = await orNothing(storage.get(key));
  if (!token) return undefined;
  await ignoringFailure(secureStorage.set(key, token).then(() => storage.remove(key)));
  return token;
}
