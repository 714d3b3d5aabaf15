import { randomBytes } from 'node:crypto';
import type { Clock } from './clock';
import type { User } from './user';

/** Claim with the user's permissions. It is named after the company's website. */
const permissionsClaim = 'https://torvek.example';

/**
 * All secrets issued by the sandbox have the same prefix, so that the log can redact them. Secrets of the user's
 * session are marked as such because they must never appear in a URL, while outside pages get their secret in the URL.
 */
export const createSecret = (kind?: 'session') =>
  `sbx_${kind ? `${kind}_` : ''}${randomBytes(24).toString('base64url')}`;

/** Whether a token gives access to the user's accounts or only to the marketing inbox. */
export type TokenScope = 'account' | 'inbox';

/** Issued access tokens with their scope and expiry time. */
export class AccessTokens {
  private readonly issuedTokens = new Map<string, { scope: TokenScope; end: number }>();
  /**
   * Incremented when all tokens are refused. Each sign-in stores the generation in which it took place, so that its
   * refresh tokens are refused, too.
   */
  generation = 0;

  constructor(private readonly clock: Clock) {}

  issue(seconds = 3600, scope: TokenScope = 'account') {
    const token = createSecret('session');
    this.issuedTokens.set(token, { scope, end: this.clock.now() + seconds * 1000 });
    return token;
  }

  /** Accepts the token with or without the prefix "Bearer ", because socket parameters may omit it. */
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
