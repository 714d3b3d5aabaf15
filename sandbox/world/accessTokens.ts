import { randomBytes } from 'node:crypto';
import type { Clock } from './clock';
import type { User } from './user';

/** Custom claim for the user's permissions, namespaced with the company's website. */
const permissionsClaim = 'https://torvek.example';

/**
 * Creates a random secret. All secrets have a common prefix, so that the log can redact them. "session" marks secrets
 * that must never appear in a URL, unlike those for external pages.
 */
export const createSecret = (kind?: 'session') =>
  `sbx_${kind ? `${kind}_` : ''}${randomBytes(24).toString('base64url')}`;

/** Whether a token gives access to the user's accounts or only to the marketing inbox. */
export type TokenScope = 'account' | 'inbox';

export class AccessTokens {
  private readonly issuedTokens = new Map<string, { scope: TokenScope; end: number }>();
  /** Sign-ins from an earlier generation can't be refreshed. */
  generation = 0;

  constructor(private readonly clock: Clock) {}

  issue(seconds = 3600, scope: TokenScope = 'account') {
    const token = createSecret('session');
    this.issuedTokens.set(token, { scope, end: this.clock.now() + seconds * 1000 });
    return token;
  }

  /** The "Bearer " prefix is optional, because connection parameters for sockets may omit it. */
  accepts(authorization: unknown, scope: TokenScope = 'account') {
    if (typeof authorization !== 'string') return false;
    const token = this.issuedTokens.get(authorization.replace(/^Bearer /i, ''));
    return token?.scope === scope && this.clock.now() < token.end;
  }

  revoke(token: string) {
    this.issuedTokens.delete(token);
  }

  refuseAll() {
    this.issuedTokens.clear();
    this.generation++;
  }
}

export function idTokenClaims(user: User, now: number, seconds = 3600) {
  return {
    sub: user.oneId,
    name: user.name,
    email: user.email,
    email_verified: true,
    iat: Math.floor(now / 1000),
    exp: Math.floor(now / 1000) + seconds,
    [permissionsClaim]: { canOnboardCrypto: user.canOnboardCrypto ? 1 : 0 },
  };
}

export type IdTokenClaims = ReturnType<typeof idTokenClaims>;
