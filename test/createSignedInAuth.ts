import { type Auth } from '~/app-shell/auth';
import { type Sandbox } from '~sandbox';

/** The customer's login, with tokens of the sandbox. */
export const createSignedInAuth = ({ control }: Sandbox, logout: Auth['logout']): Auth => ({
  isLoading: false,
  isAuthenticated: true,
  login: () => null,
  logout,
  getAccessToken: async () => control.token().accessToken,
  getIdTokenClaims: async () => control.token().idTokenClaims as unknown as Record<string, unknown>,
});
