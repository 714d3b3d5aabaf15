import { createContext, useContext } from 'react';

/** The identity token's claims; some hosts send them as JSON text. */
export type IdTokenClaims = Record<string, unknown> | string;

/** Who is signed in, and the tokens for the back ends. The functions keep their identity. */
export type Auth = {
  isLoading: boolean;
  isAuthenticated: boolean;
  error?: undefined;
  login(this: void): Promise<void> | null;
  logout(this: void): Promise<void> | void;
  getAccessToken(this: void): Promise<string | undefined>;
  getIdTokenClaims(this: void): Promise<IdTokenClaims | undefined>;
};

export const AuthContext = createContext<Auth | undefined>(undefined);

export function useAuth() {
  const auth = useContext(AuthContext);
  if (!auth) throw new Error('useAuth needs an AuthWrapper or AuthProvider above it');
  return auth;
}
