import { type ReactNode, useEffect, useMemo } from 'react';
import { NativeHostActionType } from '../host-messages';
import { useDispatch } from '../store';
import { type Auth, AuthContext } from './AuthContext';
import { forgetAccessToken, getAccessToken, getIdTokenClaims, subscribeToHostTokens } from './hostTokens';

/** For an app inside a host that manages the login. The user counts as signed in, and the host provides the tokens. */
export function AuthWrapper({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  useEffect(subscribeToHostTokens, []);
  // Effects and clients depend on these functions, so `useMemo` has to guarantee that they don't change.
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
