import { type ReactNode, useEffect, useMemo } from 'react';
import { NativeHostActionType } from '../host-messages';
import { useDispatch } from '../store';
import { type Auth, AuthContext } from './AuthContext';
import { forgetAccessToken, getAccessToken, getIdTokenClaims, subscribeToHostTokens } from './hostTokens';

/** The host owns the login: the user counts as signed in, and tokens come from the host. */
export function AuthWrapper({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  useEffect(subscribeToHostTokens, []);
  // Effects and clients below depend on the functions, so their identity is promised, not only likely.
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
