import { isSafeUrl } from './url';
import { HttpError, request } from './http';
import { randomBytes, sha256 } from './random';
import { getSignInReturnUrl, openSignInWindow } from './signInWindow';

export type Credentials = {
  accessToken: string;
  idToken: string;
  /** Lifetime of the access token in seconds. */
  expiresIn: number;
  refreshToken?: string;
};

/**
 * Thrown if the identity provider rejects the sign-in or the refresh token, or if the user cancels. Other errors may be
 * temporary.
 */
export class SignInRefusedError extends Error {
  override name = 'SignInRefusedError';
}

export type IdentityProvider = {
  signIn(this: void, options: { audience: string; scope: string }): Promise<Credentials>;
  refresh(this: void, refreshToken: string): Promise<Credentials>;
  /** Opens the provider's logout page, which ends the user's session in the browser. */
  clearSession(this: void): Promise<void>;
};

type Endpoints = { authorization_endpoint: string; token_endpoint: string; end_session_endpoint?: string };
type TokenResponse = { access_token: string; id_token: string; expires_in: number; refresh_token?: string };

const encodeBase64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

/**
 * Creates a client for an OpenID Connect provider that supports the authorization code flow with PKCE. `domain` is a
 * host name or a complete URL.
 */
export function createIdentityProvider({ clientId, domain }: { clientId: string; domain: string }): IdentityProvider {
  const issuer = domain.includes('://') ? domain : `https://${domain}`;
  if (!isSafeUrl(issuer)) throw new Error(`The URL of the identity provider is not secure: ${issuer}`);

  const endpoints = async () => (await request<Endpoints>(`${issuer}/.well-known/openid-configuration`)).data;

  async function exchange(fields: Record<string, string>): Promise<Credentials> {
    const { token_endpoint } = await endpoints();
    const body = new URLSearchParams({ client_id: clientId, ...fields }).toString();
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    try {
      const { data } = await request<TokenResponse>(token_endpoint, { method: 'POST', headers, body });
      return {
        accessToken: data.access_token,
        idToken: data.id_token,
        expiresIn: data.expires_in,
        refreshToken: data.refresh_token,
      };
    } catch (error) {
      const errorBody =
        error instanceof HttpError ? (error.response?.data as { error?: string } | undefined) : undefined;
      if (errorBody?.error === 'invalid_grant')
        throw new SignInRefusedError('The identity provider rejected the token request');
      throw error;
    }
  }

  return {
    async signIn({ audience, scope }) {
      const { authorization_endpoint } = await endpoints();
      const verifier = encodeBase64Url(randomBytes(32));
      const state = encodeBase64Url(randomBytes(16));
      const redirect = getSignInReturnUrl();
      const query = new URLSearchParams({
        response_type: 'code',
        client_id: clientId,
        redirect_uri: redirect,
        audience,
        scope,
        state,
        code_challenge: encodeBase64Url(await sha256(verifier)),
        code_challenge_method: 'S256',
      });
      const returnedUrl = await openSignInWindow(`${authorization_endpoint}?${query}`);
      if (!returnedUrl) throw new SignInRefusedError('The sign-in window was closed');
      const returnedParams = new URL(returnedUrl).searchParams;
      const code = returnedParams.get('code');
      if (!code || returnedParams.get('state') !== state)
        throw new SignInRefusedError(`The sign-in failed: ${returnedParams.get('error') ?? 'unexpected response'}`);
      return exchange({ grant_type: 'authorization_code', code, redirect_uri: redirect, code_verifier: verifier });
    },
    refresh: (refreshToken) => exchange({ grant_type: 'refresh_token', refresh_token: refreshToken }),
    async clearSession() {
      const { end_session_endpoint } = await endpoints();
      if (!end_session_endpoint) return;
      const query = new URLSearchParams({ client_id: clientId, post_logout_redirect_uri: getSignInReturnUrl() });
      await openSignInWindow(`${end_session_endpoint}?${query}`);
    },
  };
}
