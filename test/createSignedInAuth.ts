import { type Auth } from '~/app-shell/auth';
import { type Sandbox } from '~sandbox';

/** Creates the auth context value for a signed-in user, with tokens from the sandbox. */
export const createSignedInAuth = ({ control }: Sandbox, logout: Auth['logout']): Auth => ({
  isLoading: false,
  isAuthenticated: true,
  login: () => null,
  logout,
  getAccessToken: async () => control.token().accessToken,
  getIdTokenClaims: async () => control.token().idTokenClaims as unknown as Record<string, unknown>,
});
