import { useRef, useState } from 'react';
import { runAfter } from '~/platform/clock';
import { RequestError } from './restClient';

export type SendState = 'idle' | 'sending' | 'done' | 'refused' | 'unknown';
export type SendOutcome<ResponseBody, Refusal> =
  | { kind: 'done'; response: ResponseBody }
  /** The back end hasn't executed the request. */
  | { kind: 'refused'; error: Refusal }
  /** It is unknown whether the back end has executed the request. */
  | { kind: 'unknown'; error?: unknown };

const RESPONSE_TIMEOUT_MS = 30_000;

/** Whether the back end understood the request and refused it. */
export const isClientError = (error: unknown) =>
  error instanceof RequestError && error.status >= 400 && error.status < 500;

/**
 * Sends a request that must not be executed twice. After a refusal, it can be sent again. After any other outcome,
 * `reset` has to start a new operation first. Until then, further calls of `send` do nothing and never settle, so that
 * only the first caller continues.
 */
export function useSendOnce<Request, ResponseBody, Refusal = RequestError>(
  send: (request: Request) => Promise<ResponseBody>,
  isRefusal: (error: unknown) => boolean = isClientError,
  /** Reloads data that a refusal has made outdated, before the request can be sent again. */
  refetchAfterRefusal?: (refusal: Refusal) => Promise<unknown>,
) {
  const [progress, setProgress] = useState<{ state: SendState; sent?: Request }>({ state: 'idle' });
  // A ref, because a second press can happen before the next render.
  const latestState = useRef<SendState>('idle');
  const updateState = (state: SendState, sent?: Request) => {
    latestState.current = state;
    setProgress({ state, sent });
  };

  const sendOnce = (request: Request) =>
    new Promise<SendOutcome<ResponseBody, Refusal>>((resolve) => {
      if (latestState.current !== 'idle' && latestState.current !== 'refused') return;
      updateState('sending', request);
      let isSettled = false;
      const settle = (outcome: SendOutcome<ResponseBody, Refusal>) => {
        if (isSettled) return;
        isSettled = true;
        stopWaiting();
        updateState(outcome.kind, request);
        resolve(outcome);
      };
      const stopWaiting = runAfter(RESPONSE_TIMEOUT_MS, () => settle({ kind: 'unknown' }));
      const fail = async (error: unknown) => {
        if (!isRefusal(error)) return settle({ kind: 'unknown', error });
        stopWaiting();
        const refusal = error as Refusal;
        if (!isSettled) await refetchAfterRefusal?.(refusal);
        return settle({ kind: 'refused', error: refusal });
      };
      send(request).then((response) => settle({ kind: 'done', response }), fail);
    });

  return {
    ...progress,
    send: sendOnce,
    /** Starts a new operation. No-op while a request is in flight. */
    reset: () => {
      if (latestState.current !== 'sending') updateState('idle');
    },
    isSending: () => latestState.current === 'sending',
    /** Returns the outcome, or undefined before the request is sent and while it is in flight. */
    getOutcome: () =>
      latestState.current === 'idle' || latestState.current === 'sending' ? undefined : latestState.current,
  };
}
