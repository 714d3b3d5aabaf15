import { useState } from 'react';
import { now } from '~/platform/clock';
import { useCachedUser } from '../account/useUserExtendedQuery';
import { buildAccountUrl } from '../gateway/accountRequests';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { postData } from '../gateway/requests';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { buildLatencyEvent, type LatencyData, type TimeSpan } from './latency';

type TrackingKind = keyof typeof gatewayUrls.tracking;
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

/** Returns a timer that persists while the component is mounted. */
export const useTimeTracker = () => useState(createTimer)[0];

/** Measures a duration and reports it to the gateway. `build` creates the request body. */
export function useBaseLatencyTracker<Data>(kind: TrackingKind, build: (time: TimerData & { data?: Data }) => unknown) {
  const { startTimer, finishTimer } = useTimeTracker();
  const account = useGatewayAccount();
  return {
    start: startTimer,
    finish: (data?: Data) => {
      const time = finishTimer();
      if (!time || !account) return;
      const address = buildAccountUrl(account, gatewayUrls.tracking[kind]);
      // Ignore errors, because a lost measurement doesn't matter.
      postData(address, account.getAccessToken, build({ ...time, data })).catch(() => undefined);
    },
  };
}

/** Measures and reports how long an order takes. */
export function useOrderLatencyTracker() {
  const user = useCachedUser();
  return useBaseLatencyTracker<LatencyData>('latency', ({ data, ...time }) => buildLatencyEvent(time, user?.id, data));
}
