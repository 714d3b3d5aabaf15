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
  let mayRenew = false;
  /** Counts sign-ins and sign-outs, so that a renewal that began before one is dropped. */
  let era = 0;

  function show(next: AuthState) {
    state = next;
    for (const listener of listeners) listener();
  }

  async function signedIn(fresh: Credentials) {
    const signedInAt = now();
    credentials = { ...fresh, signedInAt, expiry: signedInAt + fresh.expiresIn * 1000 - EXPIRY_MARGIN_MS };
    mayRenew = false;
    for (const secret of [fresh.accessToken, fresh.idToken, fresh.refreshToken]) registerSecret(secret);
    if (fresh.refreshToken) await refreshToken.write(fresh.refreshToken);
  }

  /** Without an answer the stored token stays for the next try; after a refusal it is worthless. */
  async function signedOut(reason?: unknown) {
    credentials = undefined;
    mayRenew = reason !== undefined && !(reason instanceof SignInRefusedError);
    if (!mayRenew) await refreshToken.remove();
  }

  /** Applies the outcome of a step unless the user signed in or out meanwhile. */
  async function settle(startedIn: number, outcome: () => Promise<void>) {
    if (startedIn !== era) return;
    await outcome();
    if (startedIn === era) show({ isLoading: false, isAuthenticated: credentials !== undefined });
  }

  async function exchangeStoredToken() {
    const startedIn = era;
    show({ ...state, isLoading: true });
    const stored = await refreshToken.read();
    if (!stored) return settle(startedIn, signedOut);
    return provider.refresh(stored).then(
      (fresh) => settle(startedIn, () => signedIn(fresh)),
      (error: unknown) => settle(startedIn, () => signedOut(error)),
    );
  }

  /** All who find the credentials expired share one renewal. */
  function establish(): Promise<void> {
    renewal ??= exchangeStoredToken().finally(() => {
      renewal = undefined;
    });
    return renewal;
  }

  async function validCredentials() {
    const time = now();
    // A device whose clock was set back would else keep them long after their end.
    const isOver = credentials && (credentials.expiry < time || credentials.signedInAt > time);
    if (credentials ? isOver : mayRenew) await establish();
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
      const startedIn = ++era;
      show({ ...state, isLoading: true });
      try {
        const fresh = await provider.signIn({ audience, scope });
        await settle(startedIn, () => signedIn(fresh));
      } catch (error) {
        await settle(startedIn, () => signedOut(error));
        throw error;
      }
    },
    logout: async () => {
      try {
        await provider.clearSession();
      } finally {
        void settle(++era, signedOut);
      }
    },
    getAccessToken: async () => (await validCredentials()).accessToken,
    getIdTokenClaims: async () => decodeClaims((await validCredentials()).idToken),
  };
}

/** The token came straight from the provider, so its signature isn't checked again. */
function decodeClaims(idToken: string) {
  const payload = (idToken.split('.')[1] ?? '').replaceAll('-', '+').replaceAll('_', '/');
  const bytes = Uint8Array.from(atob(payload), (character) => character.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes)) as IdTokenClaims;
}
