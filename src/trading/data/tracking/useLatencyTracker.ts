import { useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { useAccount } from '../account/AccountProvider';
import { useKnownUser } from '../account/useUserExtendedQuery';
import { now } from '~/platform/clock';
import { useEnvironment } from '../environment/useEnvironment';
import {
  type LatencyData,
  latencyEvent,
  postTracking,
  type TimeSpan,
  trackingAddress,
  type TrackingKind,
} from './latency';

export type TimerData = TimeSpan & { duration: number };

function createTimer() {
  let startTime: number | undefined;
  const getCurrentTimerData = (): TimerData | undefined => {
    const endTime = now();
    return startTime === undefined ? undefined : { startTime, endTime, duration: endTime - startTime };
  };
  return {
    startTimer: () => {
      startTime = now();
    },
    getCurrentTimerData,
    finishTimer: () => {
      const data = getCurrentTimerData();
      startTime = undefined;
      return data;
    },
  };
}

/** A stop-watch for as long as its component lives. */
export const useTimeTracker = () => useState(createTimer)[0];

/** Measures a time and sends what `build` makes of it. */
export function useBaseLatencyTracker<Data>(kind: TrackingKind, build: (time: TimerData & { data?: Data }) => unknown) {
  const { startTimer, finishTimer } = useTimeTracker();
  const { getAccessToken } = useAuth();
  const { gateway } = useEnvironment();
  const { server, id } = useAccount();
  return {
    start: startTimer,
    finish: (data?: Data) => {
      const time = finishTimer();
      if (!time || !server || !id) return;
      postTracking(trackingAddress(gateway.uri, kind, { server, id }), getAccessToken, build({ ...time, data }));
    },
  };
}

/** Measures how long an order takes. */
export function useOrderLatencyTracker() {
  const user = useKnownUser();
  return useBaseLatencyTracker<LatencyData>('latency', ({ data, ...time }) => latencyEvent(time, user?.id, data));
}
