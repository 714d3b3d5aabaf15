import { randomBytes } from 'node:crypto';
import type { Clock } from './clock';
import type { User } from './user';

/** The claim that carries what the user may do, named after the maker's site. */
const permissionsClaim = 'https://torvek.example';

/**
 * All secrets that the sandbox gives out begin alike, so that its log can leave them out. Those of the customer's own
 * session say so: an outside page gets its secret in its address, these may stand in none.
 */
export const createSecret = (kind?: 'session') =>
  `sbx_${kind ? `${kind}_` : ''}${randomBytes(24).toString('base64url')}`;

/** What a token opens: all that is the customer's, or the marketing inbox alone. */
export type TokenScope = 'account' | 'inbox';

/** The tokens given out, with the reach and the end of each. */
export class AccessTokens {
  private readonly issuedTokens = new Map<string, { scope: TokenScope; end: number }>();
  /** Grows when everything given out so far is refused; refresh tokens carry the number of their day. */
  generation = 0;

  constructor(private readonly clock: Clock) {}

  issue(seconds = 3600, scope: TokenScope = 'account') {
    const token = createSecret('session');
    this.issuedTokens.set(token, { scope, end: this.clock.now() + seconds * 1000 });
    return token;
  }

  /** Takes a token with or without "Bearer " before it: headers have it, socket parameters may not. */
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
