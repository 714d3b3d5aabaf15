import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { createIdentityProvider } from '~/platform/identityProvider';
import { AuthContext } from './AuthContext';
import { createIdentitySession } from './identitySession';

type Props = {
  clientId: string;
  domain: string;
  /** Identifier of the API that accepts the access tokens. */
  audience: string;
  children?: ReactNode;
};

/** For apps that manage their own login. Other apps use `AuthWrapper` instead. */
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
