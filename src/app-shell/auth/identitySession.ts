import { now } from '~/platform/clock';
import { type Credentials, type IdentityProvider, SignInRefusedError } from '~/platform/identityProvider';
import { registerSecret } from '~/platform/secrets';
import { type Auth, type IdTokenClaims } from './AuthContext';
import { refreshToken } from './refreshToken';

const EXPIRY_MARGIN_MS = 60_000;
const scope = 'openid profile email offline_access';

type AuthState = Pick<Auth, 'isLoading' | 'isAuthenticated'>;

/**
 * Manages the app's own login with the identity provider. Renews the access token on demand if it has expired or is
 * about to.
 */
export function createIdentitySession(provider: IdentityProvider, audience: string) {
  const listeners = new Set<() => void>();
  let state: AuthState = { isLoading: true, isAuthenticated: false };
  let credentials: (Credentials & { signedInAt: number; expiry: number }) | undefined;
  let renewal: Promise<void> | undefined;
  /**
   * Whether the last sign-in or renewal failed with an error that may be temporary. The refresh token may then still be
   * valid.
   */
  let canRetryRenewal = false;
  /** Number of sign-ins and sign-outs. Used to ignore renewals that started before the latest one. */
  let sessionCount = 0;

  function setState(next: AuthState) {
    state = next;
    for (const listener of listeners) listener();
  }

  async function storeCredentials(newCredentials: Credentials) {
    const signedInAt = now();
    credentials = {
      ...newCredentials,
      signedInAt,
      expiry: signedInAt + newCredentials.expiresIn * 1000 - EXPIRY_MARGIN_MS,
    };
    canRetryRenewal = false;
    for (const secret of [newCredentials.accessToken, newCredentials.idToken, newCredentials.refreshToken])
      registerSecret(secret);
    if (newCredentials.refreshToken) await refreshToken.write(newCredentials.refreshToken);
  }

  /** Clears the credentials. Keeps the stored refresh token if `reason` is an error that may be temporary. */
  async function clearCredentials(reason?: unknown) {
    credentials = undefined;
    canRetryRenewal = reason !== undefined && !(reason instanceof SignInRefusedError);
    if (!canRetryRenewal) await refreshToken.remove();
  }

  /** Applies the outcome of a sign-in, sign-out or renewal, unless the user has signed in or out in the meantime. */
  async function settle(startingSession: number, outcome: () => Promise<void>) {
    if (startingSession !== sessionCount) return;
    await outcome();
    if (startingSession === sessionCount) setState({ isLoading: false, isAuthenticated: credentials !== undefined });
  }

  async function exchangeStoredToken() {
    const startingSession = sessionCount;
    setState({ ...state, isLoading: true });
    const stored = await refreshToken.read();
    if (!stored) return settle(startingSession, clearCredentials);
    return provider.refresh(stored).then(
      (newCredentials) => settle(startingSession, () => storeCredentials(newCredentials)),
      (error: unknown) => settle(startingSession, () => clearCredentials(error)),
    );
  }

  /** Exchanges the stored refresh token for new credentials. Simultaneous calls share one renewal. */
  function establish(): Promise<void> {
    renewal ??= exchangeStoredToken().finally(() => {
      renewal = undefined;
    });
    return renewal;
  }

  async function getValidCredentials() {
    const time = now();
    // A sign-in time in the future means that the device's clock was set back. Without this check, the credentials would
    // seem valid long after their expiry.
    const isExpired = credentials && (credentials.expiry < time || credentials.signedInAt > time);
    if (credentials ? isExpired : canRetryRenewal) await establish();
    if (!credentials) throw new Error('Credentials not available!');
    return credentials;
  }

  return {
    establish,
    state: () => state,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    login: async () => {
      const startingSession = ++sessionCount;
      setState({ ...state, isLoading: true });
      try {
        const newCredentials = await provider.signIn({ audience, scope });
        await settle(startingSession, () => storeCredentials(newCredentials));
      } catch (error) {
        await settle(startingSession, () => clearCredentials(error));
        throw error;
      }
    },
    logout: async () => {
      try {
        await provider.clearSession();
      } finally {
        void settle(++sessionCount, clearCredentials);
      }
    },
    getAccessToken: async () => (await getValidCredentials()).accessToken,
    getIdTokenClaims: async () => decodeClaims((await getValidCredentials()).idToken),
  };
}

/** The token comes directly from the provider, so its signature doesn't have to be verified. */
function decodeClaims(idToken: string) {
  const payload = (idToken.split('.')[1] ?? '').replaceAll('-', '+').replaceAll('_', '/');
  const bytes = Uint8Array.from(atob(payload), (character) => character.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes)) as IdTokenClaims;
}
