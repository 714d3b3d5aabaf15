/*
 * Polls a challenge from the moment `challengeId` is set, and reports how it ended through
 * `onEnd`. `getMfaOutcome` turns responses and failed requests alike into an outcome. A pending
 * outcome schedules the next request, while any other ends the polling. Changing or clearing the
 * ID cancels the running poll without calling `onEnd`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { type Cancel, getElapsedTime, runAfter } from '~/platform/clock';
import { type FundingRequestError } from '../../../core/api/AjaxHandler';
import { MfaChallengeStatus, type MfaChallengeStatusResponse, useMfa } from './useMfa';

const POLL_INTERVAL_MS = 1000;
/**
 * Checked only when a pending response arrives, so a final status that comes in later still
 * counts. A pending response at 59,900 ms leads to one more request at about 60,900 ms, and the
 * challenge times out if that is pending too.
 */
const POLL_TIMEOUT_MS = 60_000;

export type MfaOutcome = {
  status: MfaChallengeStatus;
  result?: MfaChallengeStatusResponse['result'];
  error?: unknown;
  /** Whether the outcome is unknown, so the back end may have added the account. */
  isUnknown?: boolean;
};

type Options = {
  challengeId?: string;
  /** Called once per challenge, unless it is cancelled. */
  onEnd: (outcome: MfaOutcome) => void;
};

/** Polls the status of a two-factor authentication challenge until it ends or times out. Requests never overlap. */
export function useBAPCreationMFAStatus({ challengeId, onEnd }: Options) {
  const { getChallengeStatus } = useMfa();
  const [lastOutcome, setLastOutcome] = useState<MfaOutcome & { id: string }>();

  // Effect events see the latest props without being dependencies, so a render doesn't restart the
  // polling or its time limit.
  const fetchStatus = useEffectEvent(getChallengeStatus);
  const settle = useEffectEvent((id: string, outcome: MfaOutcome) => {
    setLastOutcome({ id, ...outcome });
    if (outcome.status !== MfaChallengeStatus.Pending) onEnd(outcome);
  });

  useEffect(() => {
    if (!challengeId) return undefined;
    const start = getElapsedTime();
    let cancel: Cancel | undefined;
    let isCancelled = false;
    const poll = async () => {
      const outcome = await getMfaOutcome(fetchStatus(challengeId));
      // Cleanup can't stop a request in flight, so its late response is dropped here.
      if (isCancelled) return;
      const isPending = outcome.status === MfaChallengeStatus.Pending;
      if (isPending && getElapsedTime() - start > POLL_TIMEOUT_MS)
        return settle(challengeId, { status: MfaChallengeStatus.TimedOut, isUnknown: true });
      if (isPending) cancel = runAfter(POLL_INTERVAL_MS, () => void poll());
      return settle(challengeId, outcome);
    };
    void poll();
    return () => {
      isCancelled = true;
      cancel?.();
    };
  }, [challengeId]);

  // An outcome belongs to one challenge, so a new ID doesn't briefly show the result of the
  // previous one.
  const { status, result, error } =
    lastOutcome && lastOutcome.id === challengeId ? lastOutcome : ({} as Partial<MfaOutcome>);
  return { status, result, error };
}

/**
 * Turns a rejected request into an outcome, so `poll` needs no error handling.
 */
async function getMfaOutcome(request: Promise<MfaChallengeStatusResponse | undefined>): Promise<MfaOutcome> {
  try {
    const response = await request;
    if (!response) return { status: MfaChallengeStatus.Declined, isUnknown: true };
    const { status, result } = response;
    if (status === MfaChallengeStatus.Passed || status === MfaChallengeStatus.Pending) return { status, result };
    return { status, error: result, isUnknown: status === MfaChallengeStatus.TimedOut };
  } catch (failure) {
    const { data } = failure as Partial<FundingRequestError>;
    return { status: MfaChallengeStatus.Declined, error: data, isUnknown: true };
  }
}
