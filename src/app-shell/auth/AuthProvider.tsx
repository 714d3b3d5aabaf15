import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { createIdentityProvider } from '~/platform/identityProvider';
import { AuthContext } from './AuthContext';
import { createIdentitySession } from './identitySession';

type Props = {
  clientId: string;
  /** The identity provider's domain. */
  domain: string;
  /** The interface that the access tokens are meant for. */
  audience: string;
  children?: ReactNode;
};

/** For an app that owns its login, in place of `AuthWrapper`. */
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
