import { type Cancel, getElapsedTime, runAfter } from '~/platform/clock';
import { type HostBridge } from '~/platform/hostBridge';
import { registerSecret } from '~/platform/secrets';
import { AuthEvent, type NativeHostEvent } from '../host-messages';
import { getBridge } from '../store';
import { type IdTokenClaims } from './AuthContext';

/** Kinds of tokens that callers can request. The values are the names of their fields in the host's response. */
const AwaiterType = { AccessToken: 'accessToken', IdToken: 'idTokenClaims' } as const;
type AwaiterType = (typeof AwaiterType)[keyof typeof AwaiterType];

type TokenResponse = { accessToken?: string; idTokenClaims?: IdTokenClaims };

/** Called with the host's response, or with undefined if it is missing or empty. */
type Awaiter = (response: TokenResponse | undefined) => void;

/**
 * Callers that are waiting for a token, and the last access token. A new session starts whenever the user may have
 * changed, so that no token is returned to another user.
 */
type Session = { awaiters: Set<Awaiter>; lastAccessToken?: string };

const createTokenSession = (): Session => ({ awaiters: new Set() });

/** Timeout for waiting callers and for requests to the host, in milliseconds. */
const TIMEOUT_MS = 5000;

/**
 * Time without a mounted screen after which the next screen starts a new session, in milliseconds. Another user may have
 * signed in by then. A shorter gap is treated as a reload by the host.
 */
const MAX_RELOAD_MS = 1000;

/** Shared by all root screens, so that simultaneous token requests are combined into a single one. */
let session = createTokenSession();
/** Responses don't identify their request, so only one request is sent at a time. */
let pendingRequest: { session: Session; cancelTimeout: Cancel } | undefined;
let subscribedBridge: HostBridge | undefined;
let mountedScreens = 0;
let lastScreenClosedAt = 0;

/**
 * Registers a root screen until the returned function is called. Starts a new session if no other screen is mounted,
 * unless the host is only reloading its screens.
 */
export function registerMountedScreen() {
  if (mountedScreens === 0 && getElapsedTime() - lastScreenClosedAt >= MAX_RELOAD_MS) session = createTokenSession();
  mountedScreens += 1;
  return () => {
    mountedScreens -= 1;
    lastScreenClosedAt = getElapsedTime();
  };
}

/** Subscribes to the host's responses. Never unsubscribes, because later screens use the same subscription. */
export function subscribeToHostTokens() {
  const bridge = getBridge();
  if (subscribedBridge === bridge) return;
  subscribedBridge = bridge;
  bridge.listen(handleHostEvent);
}

function handleHostEvent({ type, payload }: NativeHostEvent) {
  if (type !== AuthEvent.Response) return;
  const response = (payload ?? undefined) as TokenResponse | undefined;
  registerSecret(response?.accessToken);
  // Uses the session that sent the request, because the current one may already belong to another user.
  const recipient = pendingRequest?.session ?? session;
  if (response) recipient.lastAccessToken = response.accessToken;
  settleAwaiters(recipient, response);
  endTokenRequest();
}

function settleAwaiters({ awaiters }: Session, response: TokenResponse | undefined) {
  for (const settle of awaiters) settle(response);
}

function sendTokenRequest() {
  if (pendingRequest) return;
  subscribeToHostTokens();
  pendingRequest = { session, cancelTimeout: runAfter(TIMEOUT_MS, endTokenRequest) };
  getBridge().dispatch({ type: AuthEvent.Request });
}

/** Ends the pending request, and sends another if callers of the current session are still waiting. */
function endTokenRequest() {
  pendingRequest?.cancelTimeout();
  pendingRequest = undefined;
  if (session.awaiters.size > 0) sendTokenRequest();
}

/** Waits for the host's response. Falls back to the session's last access token if the response is late or empty. */
function waitForToken<Type extends AwaiterType>(type: Type): Promise<TokenResponse[Type]> {
  const callerSession = session;
  return new Promise((resolve) => {
    const settle: Awaiter = (response = { accessToken: callerSession.lastAccessToken }) => {
      callerSession.awaiters.delete(settle);
      cancelTimeout();
      resolve(response[type]);
    };
    const cancelTimeout = runAfter(TIMEOUT_MS, () => settle(undefined));
    callerSession.awaiters.add(settle);
    sendTokenRequest();
  });
}

export const getAccessToken = () => waitForToken(AwaiterType.AccessToken);

export const getIdTokenClaims = () => waitForToken(AwaiterType.IdToken);

/** Starts a new session when the user signs out. Callers that are still waiting get undefined. */
export function forgetAccessToken() {
  const endedSession = session;
  session = createTokenSession();
  endedSession.lastAccessToken = undefined;
  settleAwaiters(endedSession, undefined);
}
