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

/** Times in milliseconds since the epoch. */
export type MaintenanceWindowEntry = { from: number; to: number };
export type MaintenanceState = {
  /** Current maintenance, with the affected account types and its end time. */
  currentMaintenance?: { maintenanceTypes?: TradingAccountType[]; to?: number };
  /** Planned maintenance windows. */
  maintenanceData: MaintenanceWindowEntry[];
};

const POLL_INTERVAL_MS = 60_000;
/** If the first response takes longer, the app assumes that there is no maintenance. */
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
  // If both fields are missing, let parsing fail instead of assuming that maintenance is over.
  const planned = maintenanceData ?? (currentMaintenance && []);
  return { currentMaintenance, maintenanceData: parseList<MaintenanceWindowEntry>(planned, ['from', 'to']) };
}

/**
 * Returns the delay before the next poll: one minute, or less if the current maintenance ends sooner. Jitter of up to
 * 30 seconds prevents all clients from polling at the same time when maintenance ends.
 */
function getNextPollDelay(state: { data?: MaintenanceState }) {
  const interval = addJitter(POLL_INTERVAL_MS, state);
  const end = (state.data?.currentMaintenance?.to ?? 0) + interval - POLL_INTERVAL_MS;
  const remaining = end - getServerTime();
  return remaining > 0 ? Math.min(remaining, interval) : interval;
}

/** Returns the broker's maintenance windows, or undefined until the first response, error or timeout. */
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
