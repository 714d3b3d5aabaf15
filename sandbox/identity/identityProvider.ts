/*
 * Signs the user in with a page that only asks for consent, and issues tokens for it. A valid
 * authorize request is stored under a random ID, the answer to the page turns it into a
 * short-lived code, and the token route turns the code into a session. Each refresh continues the
 * same session, so reuse of an old code or refresh token can end everything issued from that
 * sign-in. Requests, codes and sessions are kept in the world's state, and all lifetimes follow
 * its clock.
 */
import type { FastifyReply, FastifyRequest } from 'fastify';
import { createHash } from 'node:crypto';
import { renderMessagePage, sendPage } from '../world/htmlPages';
import { createSecret, idTokenClaims } from '../world/accessTokens';
import { defineSceneState, type BackEnd, type World } from '../world/world';
import { createSigningKey, signIdToken } from './idToken';
import { renderSignInPage } from './renderSignInPage';

/** The only OAuth client. It has no secret, so it has to use PKCE. */
const clientId = 'torvek-app';

/** Allowed redirect URLs: the native app, and the web page on this machine at any port. */
const returnUrlPattern = /^(torvek:\/\/|http:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?\/)signed-in$/;

/**
 * Time to answer the sign-in page. The code has its own, shorter lifetime, which starts with the
 * answer.
 */
const signInRequestLifetimeMs = 10 * 60_000;
const codeLifetimeMs = 60_000;
const accessTokenLifetimeSeconds = 3600;

/**
 * Query or form fields as received, so each one can be missing.
 */
type Fields = Record<string, string | undefined>;

/**
 * Stored when the page is shown, and copied to the code after consent. The exchange compares the
 * redirect URL and the challenge with these values.
 */
interface SignInRequest {
  redirectUri: string;
  state?: string;
  nonce?: string;
  challenge: string;
  scope: string;
  expiresAt: number;
}

/** Sign-in session with the tokens that were issued for it. */
interface SignInSession {
  scope: string;
  nonce?: string;
  /**
   * Value of the world's token generation at sign-in, or -1 after the session has ended.
   * Refreshing requires it to equal the current generation.
   */
  generation: number;
  /**
   * Kept so that they can be revoked together with the session.
   */
  accessTokens: string[];
  /** The current refresh token and the previous one, which remains valid in case the last response was lost. */
  refreshTokens: string[];
}

const getIdentityState = defineSceneState(() => ({
  key: createSigningKey(),
  requests: new Map<string, SignInRequest>(),
  codes: new Map<string, SignInRequest & { session?: SignInSession }>(),
  /** Sessions by refresh token. Includes old tokens, because their reuse indicates that they were stolen. */
  sessions: new Map<string, SignInSession>(),
}));

/**
 * Error for the app: `error` is the OAuth error code, and the message becomes the description in
 * the response.
 */
class TokenError extends Error {
  constructor(
    readonly error: string,
    message: string,
  ) {
    super(message);
  }
}

/** Minimal OpenID provider. Supports the authorisation code flow with PKCE, refresh token rotation and revocation. */
export const identityProvider: BackEnd = {
  path: 'identity',
  withoutToken: true,
  routes: ({ app, world }) => {
    app.get('/.well-known/openid-configuration', async (request) => {
      const issuer = getIssuer(request);
      return {
        issuer,
        authorization_endpoint: `${issuer}/authorize`,
        token_endpoint: `${issuer}/token`,
        revocation_endpoint: `${issuer}/revoke`,
        end_session_endpoint: `${issuer}/logout`,
        jwks_uri: `${issuer}/keys`,
        response_types_supported: ['code'],
        grant_types_supported: ['authorization_code', 'refresh_token'],
        code_challenge_methods_supported: ['S256'],
        token_endpoint_auth_methods_supported: ['none'],
        id_token_signing_alg_values_supported: ['ES256'],
        subject_types_supported: ['public'],
        scopes_supported: ['openid', 'profile', 'email', 'offline_access'],
      };
    });

    app.get('/keys', async () => ({ keys: [getIdentityState(world).key.publicKey] }));

    app.get('/authorize', async (request, reply) => {
      const fields = request.query as Fields;
      const { redirect_uri: redirectUri = '', state } = fields;
      // Has to come before any redirect. Otherwise, errors could send the browser to any address
      // given in the URL.
      if (fields.client_id !== clientId || !returnUrlPattern.test(redirectUri))
        return sendPage(reply.code(400), renderMessagePage('No sign-in', 'The app or its redirect URL is unknown.'));
      const error = getSignInRequestError(fields);
      if (error)
        return redirectToApp(reply, redirectUri, { error: 'invalid_request', error_description: error, state });

      // The page sends this ID back with the answer, so the stored fields are used and not values
      // from the form.
      const id = createSecret();
      getIdentityState(world).requests.set(id, {
        redirectUri,
        state,
        nonce: fields.nonce,
        challenge: fields.code_challenge!,
        scope: fields.scope!,
        expiresAt: world.clock.now() + signInRequestLifetimeMs,
      });
      return sendPage(reply, renderSignInPage(id, world.user.name));
    });

    app.post('/authorize', async (request, reply) => {
      const { request: id = '', answer } = (request.body ?? {}) as Fields;
      const { requests, codes } = getIdentityState(world);
      const signInRequest = requests.get(id);
      // Deleted before the checks, so that a page can be answered only once, whatever the answer
      // is.
      requests.delete(id);
      if (!signInRequest || signInRequest.expiresAt <= world.clock.now())
        return sendPage(
          reply.code(400),
          renderMessagePage('No sign-in', 'This page has expired. Please start again in the app.'),
        );
      const { redirectUri, state } = signInRequest;
      if (answer !== 'yes') return redirectToApp(reply, redirectUri, { error: 'access_denied', state });
      const code = createSecret();
      // Overrides the remaining time of the request with the lifetime of a code, counted from now.
      // The code stays in the map after its exchange, so that a second use can be recognised.
      codes.set(code, { ...signInRequest, expiresAt: world.clock.now() + codeLifetimeMs });
      return redirectToApp(reply, redirectUri, { code, state });
    });

    app.post('/token', async (request, reply) => {
      const fields = (request.body ?? {}) as Fields;
      reply.header('cache-control', 'no-store');
      try {
        if (fields.client_id !== clientId) throw new TokenError('invalid_client', 'The client is unknown.');
        // The exchange functions throw synchronously inside the try block. If they became async,
        // they would have to be awaited here for their errors to be caught.
        if (fields.grant_type === 'authorization_code') return issueTokens(world, exchangeCode(world, fields), request);
        if (fields.grant_type === 'refresh_token')
          return issueTokens(world, exchangeRefreshToken(world, fields), request);
        throw new TokenError('unsupported_grant_type', 'Only authorization codes and refresh tokens are supported.');
      } catch (error) {
        // Other errors are not the app's fault and must not look like a rejected grant.
        if (!(error instanceof TokenError)) throw error;
        return reply.code(400).send({ error: error.error, error_description: error.message });
      }
    });

    app.post('/revoke', async (request) => {
      const { token = '' } = (request.body ?? {}) as Fields;
      const session = getIdentityState(world).sessions.get(token);
      // A refresh token ends its whole session, including the access tokens. Any other value is
      // treated as an access token, and the response doesn't tell the difference.
      if (session) endSession(world, session);
      else world.tokens.revoke(token);
      return {};
    });

    app.get('/logout', async (request, reply) => {
      const { post_logout_redirect_uri: redirectUri, state } = request.query as Fields;
      // Just redirects or shows a message; tokens are revoked with the route above.
      if (redirectUri && returnUrlPattern.test(redirectUri)) return redirectToApp(reply, redirectUri, { state });
      return sendPage(reply, renderMessagePage('Signed out', 'You can close this page.'));
    });
  },
};

/**
 * Uses the host of the request, so the issuer matches the address and port at which the app
 * reaches the sandbox.
 */
const getIssuer = (request: FastifyRequest) => `http://${request.host}/api/identity`;

/**
 * Returns the description of the first problem, or undefined if the request can be accepted. The
 * authorize route relies on this for the scope and the challenge, which it then treats as present.
 */
function getSignInRequestError(fields: Fields) {
  if (fields.response_type !== 'code') return 'response_type must be "code".';
  if (!fields.scope?.split(' ').includes('openid')) return 'The scope must contain "openid".';
  // A SHA-256 hash has 32 bytes, which are 43 characters in base64url without padding.
  if (fields.code_challenge_method !== 'S256' || !/^[\w-]{43}$/.test(fields.code_challenge ?? ''))
    return 'A code_challenge with the method S256 is required.';
}

function redirectToApp(reply: FastifyReply, address: string, fields: Fields) {
  // URLSearchParams would turn a missing state into the text "undefined".
  const presentFields = Object.entries(fields).filter((entry): entry is [string, string] => entry[1] !== undefined);
  // Status 303 makes the browser load the address with GET, even after the form was sent with
  // POST.
  return reply.redirect(`${address}?${new URLSearchParams(presentFields)}`, 303);
}

function exchangeCode(
  world: World,
  { code = '', redirect_uri: redirectUri, code_verifier: verifier = '' }: Fields,
): SignInSession {
  const grant = getIdentityState(world).codes.get(code);
  // Checked before expiry and verifier, so a used code ends its session even if it is sent late or
  // with other fields.
  if (grant?.session) {
    endSession(world, grant.session);
    throw new TokenError('invalid_grant', 'This code has already been used.');
  }
  // The app sent only the hash when it started the sign-in. Whoever knows the text behind it must
  // have started it.
  const challenge = createHash('sha256').update(verifier).digest('base64url');
  if (
    !grant ||
    grant.expiresAt <= world.clock.now() ||
    grant.redirectUri !== redirectUri ||
    grant.challenge !== challenge
  )
    throw new TokenError('invalid_grant', 'This code is unknown, has expired or belongs to another request.');
  const { scope, nonce } = grant;
  // Storing the session with the code also marks the code as used.
  grant.session = { scope, nonce, generation: world.tokens.generation, accessTokens: [], refreshTokens: [] };
  return grant.session;
}

function exchangeRefreshToken(world: World, { refresh_token: token = '' }: Fields): SignInSession {
  const session = getIdentityState(world).sessions.get(token);
  if (!session || session.generation !== world.tokens.generation)
    throw new TokenError('invalid_grant', 'This refresh token is not accepted.');
  // The list holds the tokens that are still accepted. A token that has a session but isn't in the
  // list has been replaced earlier.
  const age = session.refreshTokens.indexOf(token);
  if (age < 0) {
    endSession(world, session);
    throw new TokenError('invalid_grant', 'This refresh token has been replaced.');
  }
  // Keeps the token just used, and issueTokens appends a new one. With [A, B], using B gives [B,
  // C] and A is no longer accepted; using A again gives [A, C] and B is dropped.
  session.refreshTokens = [token];
  return session;
}

function endSession(world: World, session: SignInSession) {
  // The session stays in the map under its refresh tokens, but no longer matches the generation
  // that a refresh requires.
  session.generation = -1;
  for (const token of session.accessTokens) world.tokens.revoke(token);
}

/**
 * Completes both grants: it adds the new tokens to the session, which has to come from one of the
 * exchange functions.
 */
function issueTokens(world: World, session: SignInSession, request: FastifyRequest) {
  const state = getIdentityState(world);
  const accessToken = world.tokens.issue(accessTokenLifetimeSeconds);
  session.accessTokens.push(accessToken);
  const claims = {
    ...idTokenClaims(world.user, world.clock.now(), accessTokenLifetimeSeconds),
    iss: getIssuer(request),
    aud: clientId,
    nonce: session.nonce,
  };
  const response = {
    access_token: accessToken,
    token_type: 'Bearer',
    expires_in: accessTokenLifetimeSeconds,
    scope: session.scope,
    id_token: signIdToken(claims, state.key),
  };
  // Without this scope, the app gets no refresh token and has to sign in again when the access
  // token expires.
  if (!session.scope.split(' ').includes('offline_access')) return response;
  const refreshToken = createSecret('session');
  session.refreshTokens.push(refreshToken);
  // Entries for earlier tokens are kept, as exchangeRefreshToken needs them to find the session of
  // a replaced token.
  state.sessions.set(refreshToken, session);
  return { ...response, refresh_token: refreshToken };
}
