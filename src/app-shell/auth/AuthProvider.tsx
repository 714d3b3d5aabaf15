import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { createIdentityProvider } from '~/platform/identityProvider';
import { AuthContext } from './AuthContext';
import { createIdentitySession } from './identitySession';

type Props = {
  clientId: string;
  domain: string;
  /** API for which the access tokens are valid. */
  audience: string;
  children?: ReactNode;
};

/** For an app that manages its own login. Use it instead of `AuthWrapper`. */
export function AuthProvider({ clientId, domain, audience, children }: Props) {
  const [session] = useState(() => createIdentitySession(createIdentityProvider({ clientId, domain }), audience));
  useEffect(() => void session.establish(), [session]);
  const { isLoading, isAuthenticated } = useSyncExternalStore(session.subscribe, session.state);
  const { login, logout, getAccessToken, getIdTokenClaims } = session;
  return (
    <AuthContext value={{ isLoading, isAuthenticated, login, logout, getAccessToken, getIdTokenClaims }}>
      {children}
    </AuthContext>
  );
}
