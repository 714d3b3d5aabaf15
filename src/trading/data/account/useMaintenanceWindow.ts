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
  /** The maintenance in progress: the affected account types and when it ends. */
  currentMaintenance?: { maintenanceTypes?: TradingAccountType[]; to?: number };
  /** Planned maintenance windows. */
  maintenanceData: MaintenanceWindowEntry[];
};

const POLL_INTERVAL_MS = 60_000;
/** If the first response takes longer, the app assumes that there is no maintenance, which is nearly always true. */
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
  // If the response contains neither field, parsing fails. This way a maintenance in progress isn't treated as over.
  const planned = maintenanceData ?? (currentMaintenance && []);
  return { currentMaintenance, maintenanceData: parseList<MaintenanceWindowEntry>(planned, ['from', 'to']) };
}

/**
 * Returns the delay before the next poll: one minute, or less if the current maintenance ends sooner. All clients wait
 * for the same end, so each adds a random delay of up to 30 seconds.
 */
function getNextPollDelay(state: { data?: MaintenanceState }) {
  const interval = addJitter(POLL_INTERVAL_MS, state);
  const end = (state.data?.currentMaintenance?.to ?? 0) + interval - POLL_INTERVAL_MS;
  const remaining = end - getServerTime();
  return remaining > 0 ? Math.min(remaining, interval) : interval;
}

/** Returns the broker's maintenance windows. Undefined until there is a response, an error or a timeout. */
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
