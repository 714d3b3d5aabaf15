import { type ReactNode, useEffect, useMemo } from 'react';
import { NativeHostActionType } from '../host-messages';
import { useDispatch } from '../store';
import { type Auth, AuthContext } from './AuthContext';
import { forgetAccessToken, getAccessToken, getIdTokenClaims, subscribeToHostTokens } from './hostTokens';

/**
 * For apps inside a host that manages the login. The user always counts as signed in, and the host provides the tokens.
 */
export function AuthWrapper({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  useEffect(subscribeToHostTokens, []);
  // Memoised, because effects and clients depend on the identity of these functions.
  const auth = useMemo<Auth>(
    () => ({
      isLoading: false,
      isAuthenticated: true,
      login: () => null,
      logout() {
        forgetAccessToken();
        dispatch({ type: NativeHostActionType.Logout });
      },
      getAccessToken,
      getIdTokenClaims,
    }),
    [dispatch],
  );
  return <AuthContext value={auth}>{children}</AuthContext>;
}
