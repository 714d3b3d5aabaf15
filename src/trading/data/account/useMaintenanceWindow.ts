import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { type TradingAccountType } from '~/app-shell/trading-config';
import { getServerTime, runAfter } from '~/platform/clock';
import { type AccessTokenGetter } from '~/platform/http';
import { addJitter } from '~/platform/addJitter';
import { useEnvironment } from '../environment/useEnvironment';
import { parseList } from '../gateway/responseParsers';
import { fetchData } from '../gateway/requests';

/** Times are milliseconds since the epoch. */
export type MaintenanceWindowEntry = { from: number; to: number };
export type MaintenanceState = {
  /** What runs now: for which kinds of account, and until when. */
  currentMaintenance?: { maintenanceTypes?: TradingAccountType[]; to?: number };
  /** What is planned. */
  maintenanceData: MaintenanceWindowEntry[];
};

const POLL_INTERVAL_MS = 60_000;
/** Nobody waits longer for a first answer that will nearly always be "none". */
const FIRST_RESPONSE_TIMEOUT_MS = 3000;
const NO_MAINTENANCE: MaintenanceState = { maintenanceData: [] };

async function fetchMaintenance(
  gatewayUri: string,
  getAccessToken: AccessTokenGetter,
  signal: AbortSignal,
): Promise<MaintenanceState> {
  const response = await fetchData<Partial<MaintenanceState> | null>(
    `${gatewayUri}/v4/user/maintenance`,
    getAccessToken,
    signal,
  );
  const { currentMaintenance, maintenanceData } = response ?? {};
  // An answer that tells of neither must not end a maintenance.
  const planned = maintenanceData ?? (currentMaintenance && []);
  return { currentMaintenance, maintenanceData: parseList<MaintenanceWindowEntry>(planned, ['from', 'to']) };
}

/**
 * The next question: after a minute, or as soon as the present maintenance should have ended. All customers wait for that
 * end, so each asks by chance up to half a minute later.
 */
function getNextPollDelay(state: { data?: MaintenanceState }) {
  const interval = addJitter(POLL_INTERVAL_MS, state);
  const end = (state.data?.currentMaintenance?.to ?? 0) + interval - POLL_INTERVAL_MS;
  const remaining = end - getServerTime();
  return remaining > 0 ? Math.min(remaining, interval) : interval;
}

/** The broker's maintenance; nothing until it is known or has taken too long to find out. */
export function useMaintenanceWindow(): MaintenanceState | undefined {
  const { getAccessToken } = useAuth();
  const { gateway } = useEnvironment();
  const { data, failureCount, errorUpdateCount } = useQuery({
    queryKey: ['maintenance', gateway.uri],
    queryFn: ({ signal }) => fetchMaintenance(gateway.uri, getAccessToken, signal),
    refetchInterval: ({ state }) => getNextPollDelay(state),
    refetchOnMount: false,
    refetchOnWindowFocus: 'always',
  });

  const [hasTimedOut, setHasTimedOut] = useState(false);
  useEffect(() => runAfter(FIRST_RESPONSE_TIMEOUT_MS, () => setHasTimedOut(true)), []);
  return data ?? (hasTimedOut || errorUpdateCount > 0 || failureCount > 0 ? NO_MAINTENANCE : undefined);
}
