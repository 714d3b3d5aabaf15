import { after, type Cancel } from '~/platform/clock';
import { type HostBridge } from '~/platform/hostBridge';
import { markSecret } from '~/platform/secrets';
import { AuthEvent, type NativeHostEvent } from '../host-messages';
import { getBridge } from '../store';
import { type IdTokenClaims } from './AuthContext';

/** What a caller waits for, as the field of the host's answer that holds it. */
const AwaiterType = { AccessToken: 'accessToken', IdToken: 'idTokenClaims' } as const;
type AwaiterType = (typeof AwaiterType)[keyof typeof AwaiterType];

type Answer = { accessToken?: string; idTokenClaims?: IdTokenClaims };
type Awaiter = (answer: Answer | undefined) => void;

/** A caller waits no longer for the host, and a request counts as unanswered for no longer. */
const patience = 5000;

/** One for all root screens: a burst of calls from any of them makes one request. */
const awaiters = new Set<Awaiter>();
let lastAccessToken: string | undefined;
let followed: HostBridge | undefined;
/** Set while the host owes an answer. */
let endRequest: Cancel | undefined;
/** Whether that answer was asked for by a user who has signed out since. */
let isOutdated = false;

/** A host that mounts its screens anew has none for a moment; one that signs a user out may only remove them. */
const longestReload = 1000;
let mountedScreens = 0;
let endReload: Cancel | undefined;
/** No screen has come back in time. What the host tells now may still be the former user's token. */
let isDeserted = false;

/** Counts one more root screen until the returned function is called; the last token lasts no longer than they do. */
export function keepTokens() {
  endReload?.();
  isDeserted = false;
  mountedScreens += 1;
  return () => {
    mountedScreens -= 1;
    if (mountedScreens > 0) return;
    endReload = after(longestReload, () => {
      isDeserted = true;
      forgetAccessToken();
    });
  };
}

/** The subscription stays for good; it serves every later screen. */
export function followHostTokens() {
  const bridge = getBridge();
  if (followed === bridge) return;
  followed = bridge;
  bridge.listen(receive);
}

function receive({ type, payload }: NativeHostEvent) {
  if (type !== AuthEvent.Response) return;
  endRequest?.();
  endRequest = undefined;
  if (isOutdated) {
    isOutdated = false;
    if (awaiters.size > 0) request();
    return;
  }
  const answer = (payload ?? undefined) as Answer | undefined;
  if (answer) lastAccessToken = isDeserted ? undefined : answer.accessToken;
  markSecret(answer?.accessToken);
  settleAll(answer);
}

function settleAll(answer: Answer | undefined) {
  for (const settle of awaiters) settle(answer);
}

function request() {
  if (endRequest) return;
  followHostTokens();
  endRequest = after(patience, () => {
    endRequest = undefined;
    isOutdated = false;
  });
  getBridge().dispatch({ type: AuthEvent.Request });
}

/** Waits for the host's next answer. When none comes in time, or an empty one, only the last access token is left. */
function ask<Type extends AwaiterType>(type: Type): Promise<Answer[Type]> {
  return new Promise((resolve) => {
    const settle: Awaiter = (answer = { accessToken: lastAccessToken }) => {
      awaiters.delete(settle);
      cancel();
      resolve(answer[type]);
    };
    const cancel = after(patience, () => settle(undefined));
    awaiters.add(settle);
    request();
  });
}

export const getAccessToken = () => ask(AwaiterType.AccessToken);

export const getIdTokenClaims = () => ask(AwaiterType.IdToken);

/** No caller gets the token of a user who signed out. */
export function forgetAccessToken() {
  lastAccessToken = undefined;
  isOutdated = endRequest !== undefined;
  settleAll(undefined);
}
