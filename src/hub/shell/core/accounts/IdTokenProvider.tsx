import { createContext, type ReactNode, useContext, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { useAsync } from '~/page-kit';
import { useLogger } from '../logging/useLogger';

export type IdTokenClaims = Record<string, unknown>;

/** Namespace for the broker's custom claims in the ID token. */
const BROKER_CLAIMS_KEY = 'https://torvek.example';

/** Undefined until the token has been read, and null if it has no valid claims. */
const IdTokenContext = createContext<IdTokenClaims | null | undefined>(undefined);

export const useIdToken = () => useContext(IdTokenContext);

/** Returns the claims, or null if they are invalid. Some hosts send them as a JSON string. */
export function parseIdToken(value: unknown): IdTokenClaims | null {
  if (typeof value !== 'string') return (value || null) as IdTokenClaims | null;
  try {
    return parseIdToken(JSON.parse(value));
  } catch {
    return null;
  }
}

export function IdTokenProvider({ children }: { children?: ReactNode }) {
  const { isAuthenticated, getIdTokenClaims } = useAuth();
  const { logError } = useLogger();
  const [claims, setClaims] = useState<IdTokenClaims | null>();
  useAsync(
    async () => (isAuthenticated ? parseIdToken(await getIdTokenClaims()) : null),
    setClaims,
    (error) => logError('The identity token could not be read', error),
    [isAuthenticated],
  );
  return <IdTokenContext value={claims}>{children}</IdTokenContext>;
}

export const checkCanOnboard = (claims: IdTokenClaims | null | undefined) =>
  (claims?.[BROKER_CLAIMS_KEY] as { canOnboardCrypto?: unknown } | null | undefined)?.canOnboardCrypto === 1;

export const useCryptoSettings = () => ({ canOnboardCrypto: checkCanOnboard(useIdToken()) });
