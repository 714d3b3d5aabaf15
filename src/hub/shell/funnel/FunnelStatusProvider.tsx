/*
 * Loads the status of the user's applications, shares it through a context and keeps it up to
 * date. Signing in starts a fetch, and each fetch may schedule the next one with a timer.
 * Onboarding changes and manual refreshes cancel the pending timer and fetch at once. Signing out
 * or unmounting stops the polling.
 */
import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { type Cancel, runAfter } from '~/platform/clock';
import { addJitter } from '~/platform/addJitter';
import { useAjax } from '../core/api/useAjax';
import { useAppEnv } from '../core/bootstrap/HalvixProvider';
import { onboardingChangeEvent } from '../core/onboardingChangeEvent';
import { emptyFunnelStatus, type FunnelStatus } from './FunnelStatus';
import { shouldPollFunnelStatus } from './shouldPollFunnelStatus';

const POLL_INTERVAL_MS = 30_000;

export function useFunnelStatus() {
  const { get } = useAjax();
  return { getFunnelStatus: () => get<FunnelStatus | null>('v1/funnelStatus') };
}

export function useFunnelStatusProvider() {
  const { isAuthenticated } = useAuth();
  const { isDemo } = useAppEnv();
  const { getFunnelStatus } = useFunnelStatus();
  const [funnelStatus, setFunnelStatus] = useState<FunnelStatus | null>(null);
  // Cancels the pending poll. There is at most one, because a new timer is set only after the
  // previous one is cancelled.
  const cancelNext = useRef<Cancel>(undefined);
  // Tells a fetch that finishes after sign-out or unmount not to schedule another one. Cancelling
  // the timer alone would miss requests that are still running.
  const isActive = useRef(false);

  async function getFunnelStatusData() {
    if (isDemo) {
      setFunnelStatus(emptyFunnelStatus);
      return;
    }
    // A failure becomes a marker value, which keeps it apart from the null and undefined that a
    // completed request can return.
    const status = await getFunnelStatus().catch(() => 'failed' as const);
    setFunnelStatus(status === 'failed' ? emptyFunnelStatus : (status ?? null));
    // The status is undefined if a 401 response signed the user out.
    if (status === undefined || !shouldPollFunnelStatus(status === 'failed' ? null : status) || !isActive.current)
      return;
    // Two fetches can overlap, for example a poll and a manual refresh. Without this cancel, both
    // would leave a timer behind and polling would double.
    cancelNext.current?.();
    cancelNext.current = runAfter(
      status === 'failed' ? addJitter(POLL_INTERVAL_MS) : POLL_INTERVAL_MS,
      () => void latestFetch.current(),
    );
  }
  // Timers and the subscription outlive the render that created them. They call through this ref
  // so that they run the function of the latest render. The effect that updates it must stay above
  // the one that starts fetching, since effects run in order.
  const latestFetch = useRef(getFunnelStatusData);
  useEffect(() => {
    latestFetch.current = getFunnelStatusData;
  });

  const refreshFunnelStatus = async () => {
    cancelNext.current?.();
    await latestFetch.current();
  };

  // Runs again only when the sign-in state changes.
  useEffect(() => {
    if (!isAuthenticated) return undefined;
    const refetch = () => {
      cancelNext.current?.();
      void latestFetch.current();
    };
    isActive.current = true;
    refetch();
    const stopListening = onboardingChangeEvent.subscribe(refetch);
    return () => {
      isActive.current = false;
      stopListening();
      cancelNext.current?.();
    };
  }, [isAuthenticated]);

  return { state: { funnelStatus }, callbacks: { refreshFunnelStatus } };
}

type FunnelStatusContextValue = readonly [funnelStatus: FunnelStatus | null, refreshFunnelStatus: () => Promise<void>];

const FunnelStatusContext = createContext<FunnelStatusContextValue | null>(null);

/**
 * Returns the status of the user's applications, or null while loading, and a function to refetch it. The function
 * never rejects.
 */
export function useFunnelStatusContext() {
  const value = useContext(FunnelStatusContext);
  if (!value) throw new Error('useFunnelStatusContext must be used within a FunnelStatusProvider');
  return value;
}

export function FunnelStatusProvider({ children }: { children?: ReactNode }) {
  const { state, callbacks } = useFunnelStatusProvider();
  return (
    <FunnelStatusContext value={[state.funnelStatus, callbacks.refreshFunnelStatus]}>{children}</FunnelStatusContext>
  );
}
