/*
 * Loads the signed-in user from the gateway and shares the result through one query cache entry.
 * Both hooks use the same options and differ only in what happens on mount: one refetches stale
 * data, the other uses what is cached and fetches only if there is nothing yet and no earlier
 * attempt has failed.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useAuth } from '~/app-shell/auth';
import { crashReporting } from '~/platform/crashReporting';
import { type AccessTokenGetter, HttpError } from '~/platform/http';
import { useEnvironment } from '../environment/useEnvironment';
import { parseList } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { canRetrySoon, getRefetchDelay } from '~/platform/retries';
import { type UserAccount, type UserExtended } from './UserAccount';

/**
 * Shape of the response before `fetchUser` renames `oneId` to `id` and reduces `divisions` to its
 * first entry.
 */
type UserResponse = {
  data?: Omit<UserExtended, 'id' | 'division'> & { oneId: string; divisions?: UserExtended['division'][] };
};

const RETRY_DELAY_MS = 3000;
/** Higher than for other errors, because a phone may take a while to reconnect. */
const MAX_NETWORK_RETRIES = 7;
const MAX_OTHER_RETRIES = 3;

async function fetchUser(
  gatewayUri: string,
  getAccessToken: AccessTokenGetter,
  signal: AbortSignal,
): Promise<UserExtended> {
  const response = await fetchData<UserResponse | undefined>(
    gatewayUri + gatewayUrls.accounts.user,
    getAccessToken,
    signal,
  );
  if (!response?.data) {
    crashReporting.captureMessage('No data for /v4/user', 'warning');
    // Throwing makes the query fail and retry, so an empty response never replaces a cached user.
    throw new Error('No data');
  }
  const { oneId, email, name, divisions, accounts } = response.data;
  return {
    id: oneId,
    email,
    name,
    division: divisions?.[0],
    accounts: parseList<UserAccount>(accounts, []),
  };
}

const userExtendedQueryKey = ['user', 'extended'];

function useUserQueryOptions() {
  const { getAccessToken } = useAuth();
  const { gateway } = useEnvironment();
  return queryOptions({
    queryKey: userExtendedQueryKey,
    queryFn: ({ signal }) => fetchUser(gateway.uri, getAccessToken, signal),
    // `failures` counts errors of every kind, but the limit depends on the latest one. After four
    // network errors, a server error therefore ends the retries.
    retry: (failures, error) =>
      canRetrySoon(
        failures,
        error,
        error instanceof HttpError && error.code === 'ERR_NETWORK' ? MAX_NETWORK_RETRIES : MAX_OTHER_RETRIES,
      ),
    retryDelay: (_failures, error) => getRefetchDelay(error, RETRY_DELAY_MS),
  });
}

/** Returns the signed-in user with all trading accounts. Refetches on mount. */
export const useUserExtendedQuery = () => useQuery(useUserQueryOptions());

/** Returns the cached user without refetching on mount. For components that mount often, such as rows and buttons. */
export const useCachedUser = (): UserExtended | undefined =>
  useQuery({ ...useUserQueryOptions(), refetchOnMount: false, retryOnMount: false }).data;
