import { now } from '~/platform/clock';
import { type Credentials, type IdentityProvider, SignInRefusedError } from '~/platform/identityProvider';
import { registerSecret } from '~/platform/secrets';
import { type Auth, type IdTokenClaims } from './AuthContext';
import { refreshToken } from './refreshToken';

const EXPIRY_MARGIN_MS = 60_000;
const scope = 'openid profile email offline_access';

type AuthState = Pick<Auth, 'isLoading' | 'isAuthenticated'>;

/** A login of the app's own with the identity provider; renews the access token shortly before it expires. */
export function createIdentitySession(provider: IdentityProvider, audience: string) {
  const listeners = new Set<() => void>();
  let state: AuthState = { isLoading: true, isAuthenticated: false };
  let credentials: (Credentials & { signedInAt: number; expiry: number }) | undefined;
  let renewal: Promise<void> | undefined;
  /** The stored refresh token may still be good, only the exchange got no answer. */
  let canRetryRenewal = false;
  /** Counts sign-ins and sign-outs, so that a renewal that began before one is dropped. */
  let sessionCount = 0;

  function setState(next: AuthState) {
    state = next;
    for (const listener of listeners) listener();
  }

  async function storeCredentials(fresh: Credentials) {
    const signedInAt = now();
    credentials = { ...fresh, signedInAt, expiry: signedInAt + fresh.expiresIn * 1000 - EXPIRY_MARGIN_MS };
    canRetryRenewal = false;
    for (const secret of [fresh.accessToken, fresh.idToken, fresh.refreshToken]) registerSecret(secret);
    if (fresh.refreshToken) await refreshToken.write(fresh.refreshToken);
  }

  /** Without an answer the stored token stays for the next try; after a refusal it is worthless. */
  async function clearCredentials(reason?: unknown) {
    credentials = undefined;
    canRetryRenewal = reason !== undefined && !(reason instanceof SignInRefusedError);
    if (!canRetryRenewal) await refreshToken.remove();
  }

  /** Applies the outcome of a step unless the user signed in or out meanwhile. */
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
      (fresh) => settle(startingSession, () => storeCredentials(fresh)),
      (error: unknown) => settle(startingSession, () => clearCredentials(error)),
    );
  }

  /** All who find the credentials expired share one renewal. */
  function establish(): Promise<void> {
    renewal ??= exchangeStoredToken().finally(() => {
      renewal = undefined;
    });
    return renewal;
  }

  async function getValidCredentials() {
    const time = now();
    // A device whose clock was set back would else keep them long after their end.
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
        const fresh = await provider.signIn({ audience, scope });
        await settle(startingSession, () => storeCredentials(fresh));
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

/** The token came straight from the provider, so its signature isn't checked again. */
function decodeClaims(idToken: string) {
  const payload = (idToken.split('.')[1] ?? '').replaceAll('-', '+').replaceAll('_', '/');
  const bytes = Uint8Array.from(atob(payload), (character) => character.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes)) as IdTokenClaims;
}
