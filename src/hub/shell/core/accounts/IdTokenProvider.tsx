import { createContext, type ReactNode, useContext, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { useAsync } from '~/page-kit';
import { useLogger } from '../logging/useLogger';

export type IdTokenClaims = Record<string, unknown>;

/** Under this name the identity provider keeps the broker's own claims. */
const BROKER_CLAIMS_KEY = 'https://torvek.example';

/** Nothing before the first read, null without claims that make sense. */
const IdTokenContext = createContext<IdTokenClaims | null | undefined>(undefined);

export const useIdToken = () => useContext(IdTokenContext);

/** Some hosts send the claims as JSON text. */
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

/** What the customer may do about crypto trading. */
export const useCryptoSettings = () => ({ canOnboardCrypto: checkCanOnboard(useIdToken()) });
