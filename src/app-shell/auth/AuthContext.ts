import { createContext, useContext } from 'react';

/** Claims of the ID token. Some hosts send them as a JSON string. */
export type IdTokenClaims = Record<string, unknown> | string;

/** Login state, and functions to sign in and get tokens for the back ends. The functions are stable across renders. */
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
  if (!auth) throw new Error('useAuth must be used within an AuthWrapper or AuthProvider');
  return auth;
}
