import { useRef, useState } from 'react';
import { runAfter } from '~/platform/clock';
import { RequestError } from './restClient';

export type SendState = 'idle' | 'sending' | 'done' | 'refused' | 'unknown';
export type SendOutcome<Answer, Refusal> =
  | { kind: 'done'; answer: Answer }
  /** The back end has carried out nothing. */
  | { kind: 'refused'; error: Refusal }
  /** Whether the back end has carried it out can't be told from here. */
  | { kind: 'unknown'; error?: unknown };

const RESPONSE_TIMEOUT_MS = 30_000;

/** The back end has understood the request and won't carry it out. */
export const isClientError = (error: unknown) =>
  error instanceof RequestError && error.status >= 400 && error.status < 500;

/**
 * Sends what must not happen twice. The lock is set in the press itself. After a refusal it may be sent again, after any
 * other outcome only when `reset` has begun a new operation. A `send` in between sends nothing and never answers: whoever
 * sent first goes on.
 */
export function useSendOnce<Request, Answer, Refusal = RequestError>(
  send: (request: Request) => Promise<Answer>,
  isRefusal: (error: unknown) => boolean = isClientError,
  /** Reads what a refusal has outdated. Only then may it be sent again. */
  refetchAfterRefusal?: (refusal: Refusal) => Promise<unknown>,
) {
  const [progress, setProgress] = useState<{ state: SendState; sent?: Request }>({ state: 'idle' });
  // What is drawn comes too late for a second press.
  const latestState = useRef<SendState>('idle');
  const updateState = (state: SendState, sent?: Request) => {
    latestState.current = state;
    setProgress({ state, sent });
  };

  const sendOnce = (request: Request) =>
    new Promise<SendOutcome<Answer, Refusal>>((resolve) => {
      if (latestState.current !== 'idle' && latestState.current !== 'refused') return;
      updateState('sending', request);
      let isSettled = false;
      const settle = (outcome: SendOutcome<Answer, Refusal>) => {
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
      send(request).then((answer) => settle({ kind: 'done', answer }), fail);
    });

  return {
    ...progress,
    send: sendOnce,
    /** Begins a new operation; does nothing while one is on its way. */
    reset: () => {
      if (latestState.current !== 'sending') updateState('idle');
    },
    isSending: () => latestState.current === 'sending',
    /** What became of it; nothing before it is sent, nor while it is on its way. */
    getOutcome: () =>
      latestState.current === 'idle' || latestState.current === 'sending' ? undefined : latestState.current,
  };
}
