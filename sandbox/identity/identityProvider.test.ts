/*
 * Tests the sign-in flow over HTTP against a sandbox that is started anew for each test, so no
 * codes or sessions carry over. The helpers follow the order of the flow: build the authorize URL,
 * submit the sign-in page for a code, exchange the code for tokens, then refresh them. Each test
 * changes single fields of an otherwise valid request, or repeats a step that must not work twice.
 */
import { createHash, createPublicKey, verify } from 'node:crypto';
import { submitSignInPage, startSandbox, type Sandbox } from '../index';
import { wednesdayNoon } from '../world/wednesdayNoon';

const redirectUri = 'torvek://signed-in';
/**
 * PKCE requires at least 43 characters. The first test searches the recorded calls for the
 * beginning of this text, so both have to be changed together.
 */
const codeVerifier = 'a-verifier-that-is-long-enough-for-everyone-1234';
const request = {
  client_id: 'torvek-app',
  redirect_uri: redirectUri,
  response_type: 'code',
  scope: 'openid profile email offline_access',
  code_challenge: createHash('sha256').update(codeVerifier).digest('base64url'),
  code_challenge_method: 'S256',
  state: 's1',
  nonce: 'n1',
};

interface TokenResponse {
  status: number;
  error?: string;
  id_token?: string;
  refresh_token?: string;
}

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
});
afterEach(() => sandbox.close());

/**
 * The changes come last and override the valid fields. An empty value is still sent, as an empty
 * parameter.
 */
const buildAuthorizeUrl = (changes: Record<string, string> = {}) =>
  `${sandbox.url}/api/identity/authorize?${new URLSearchParams({ ...request, ...changes })}`;

/**
 * If there is no code in the URL, the empty string leads to an invalid_grant response, which shows
 * up in the test's expectations.
 */
const signInForCode = async () => new URL(await submitSignInPage(buildAuthorizeUrl())).searchParams.get('code') ?? '';

/**
 * Doesn't throw for error statuses, since fetch resolves for them too and the tests compare the
 * error code in the body.
 */
async function requestToken(fields: Record<string, string>): Promise<TokenResponse> {
  const body = new URLSearchParams({ client_id: 'torvek-app', ...fields });
  const response = await fetch(`${sandbox.url}/api/identity/token`, { method: 'POST', body });
  return { status: response.status, ...(await response.json()) };
}

const exchangeCode = (code: string, changes: Record<string, string> = {}) =>
  requestToken({
    grant_type: 'authorization_code',
    code,
    redirect_uri: redirectUri,
    code_verifier: codeVerifier,
    ...changes,
  });
const refresh = (token = '') => requestToken({ grant_type: 'refresh_token', refresh_token: token });

test('issues a signed ID token after the customer has signed in', async () => {
  const returnUrl = new URL(await submitSignInPage(buildAuthorizeUrl()));
  expect(returnUrl.searchParams.get('state')).toBe('s1');
  const tokens = await exchangeCode(returnUrl.searchParams.get('code')!);
  expect(tokens).toMatchObject({ status: 200, token_type: 'Bearer', expires_in: 3600 });

  const [header, claims, signature] = tokens.id_token!.split('.') as [string, string, string];
  expect(JSON.parse(Buffer.from(claims, 'base64url').toString())).toMatchObject({ name: 'Alex Morgan', nonce: 'n1' });
  const { keys } = await (await fetch(`${sandbox.url}/api/identity/keys`)).json();
  const key = createPublicKey({ key: keys[0], format: 'jwk' });
  // The signature covers the encoded parts exactly as sent. Encoding the parsed claims again could
  // change the bytes.
  const content = Buffer.from(`${header}.${claims}`);
  // ES256 signatures in a JWT are the two raw numbers in a row, not the DER structure that Node
  // expects by default.
  expect(verify('sha256', content, { key, dsaEncoding: 'ieee-p1363' }, Buffer.from(signature, 'base64url'))).toBe(true);
  // The verifier was sent in the exchange above, but must not appear in the recorded calls.
  expect(JSON.stringify(sandbox.control.calls())).not.toMatch(/sbx_|a-verifier/);
});

test.each([
  ['to an unknown URL', { redirect_uri: 'https://elsewhere.example/signed-in' }],
  ['to a URL that only starts like an allowed one', { redirect_uri: 'http://localhost.elsewhere.example/signed-in' }],
  ['for an unknown app', { client_id: 'another' }],
])('does not redirect a sign-in request %s', async (_name, changes) => {
  // Without "manual", fetch would follow a redirect and the test could not see its location.
  const response = await fetch(buildAuthorizeUrl(changes), { redirect: 'manual' });
  expect([response.status, response.headers.get('location')]).toEqual([400, null]);
});

test.each([
  ['without PKCE', { code_challenge: '' }],
  ['with a plain challenge', { code_challenge_method: 'plain' }],
])('returns an error to the app for a sign-in request %s', async (_name, changes) => {
  // Unlike above, the app and its URL are valid here, so the error may be sent to that URL.
  const response = await fetch(buildAuthorizeUrl(changes), { redirect: 'manual' });
  expect(response.headers.get('location')).toContain('error=invalid_request');
});

test('returns an error to the app if the user cancels the sign-in', async () => {
  expect(await submitSignInPage(buildAuthorizeUrl(), 'no')).toBe(`${redirectUri}?error=access_denied&state=s1`);
});

test('accepts each authorization code only once', async () => {
  expect((await exchangeCode(await signInForCode(), { code_verifier: 'another' })).error).toBe('invalid_grant');
  const expiredCode = await signInForCode();
  // Moves the clock by exactly the lifetime of a code, which already counts as expired.
  await sandbox.control.clock({ forward: 60_000 });
  expect((await exchangeCode(expiredCode)).error).toBe('invalid_grant');

  const code = await signInForCode();
  const tokens = await exchangeCode(code);
  expect((await exchangeCode(code)).error).toBe('invalid_grant');
  // Using the code a second time has also ended the session of the first exchange, so its refresh
  // token no longer works.
  expect((await refresh(tokens.refresh_token)).error).toBe('invalid_grant');
});

test('accepts the previous refresh token until the new one has been used', async () => {
  const first = await exchangeCode(await signInForCode());
  expect((await refresh(first.refresh_token)).status).toBe(200);
  // Repeats the refresh with the same token, as an app would after losing the response. The unused
  // token from the line above is dropped.
  const second = await refresh(first.refresh_token);
  const third = await refresh(second.refresh_token);
  expect(third.status).toBe(200);
  // Using the second token has made the first one invalid. Its reuse ends the session, which is
  // why even the latest token fails on the next line.
  expect((await refresh(first.refresh_token)).error).toBe('invalid_grant');
  expect((await refresh(third.refresh_token)).error).toBe('invalid_grant');
});

test('revokes the refresh token when the user signs out', async () => {
  const { refresh_token: token = '' } = await exchangeCode(await signInForCode());
  await fetch(`${sandbox.url}/api/identity/revoke`, { method: 'POST', body: new URLSearchParams({ token }) });
  expect((await refresh(token)).error).toBe('invalid_grant');

  const other = await exchangeCode(await signInForCode());
  // Here the sandbox refuses the tokens without a sign-out by the app.
  sandbox.control.refuseTokens();
  expect((await refresh(other.refresh_token)).error).toBe('invalid_grant');
});
