import { queryOptions, useQuery } from '@tanstack/react-query';
import { useAuth } from '~/app-shell/auth';
import { crashReporting } from '~/platform/crashReporting';
import { type AccessTokenGetter, HttpError } from '~/platform/http';
import { useEnvironment } from '../environment/useEnvironment';
import { listIn } from '../gateway/answers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { isSoonRepeated, nextReadMs } from '~/platform/retries';
import { type UserAccount, type UserExtended } from './UserAccount';

type Answer = {
  data?: Omit<UserExtended, 'id' | 'division'> & { oneId: string; divisions?: UserExtended['division'][] };
};

const RETRY_MS = 3000;
/** A phone without a connection gets longer to find one than a failing server to recover. */
const NETWORK_RETRIES = 7;
const OTHER_RETRIES = 3;

async function fetchUser(
  gatewayUri: string,
  getAccessToken: AccessTokenGetter,
  signal: AbortSignal,
): Promise<UserExtended> {
  const answer = await fetchData<Answer | undefined>(gatewayUri + gatewayUrls.accounts.user, getAccessToken, signal);
  if (!answer?.data) {
    crashReporting.captureMessage('No data for /v4/user', 'warning');
    throw new Error('No data');
  }
  const { oneId, email, name, divisions, accounts } = answer.data;
  return {
    id: oneId,
    email,
    name,
    division: divisions?.[0],
    accounts: listIn<UserAccount>(accounts, []),
  };
}

const userExtendedKey = ['user', 'extended'];

function useUserOptions() {
  const { getAccessToken } = useAuth();
  const { gateway } = useEnvironment();
  return queryOptions({
    queryKey: userExtendedKey,
    queryFn: ({ signal }) => fetchUser(gateway.uri, getAccessToken, signal),
    retry: (failures, error) =>
      isSoonRepeated(
        failures,
        error,
        error instanceof HttpError && error.code === 'ERR_NETWORK' ? NETWORK_RETRIES : OTHER_RETRIES,
      ),
    retryDelay: (_failures, error) => nextReadMs(error, RETRY_MS),
  });
}

/** The signed-in user with all trading accounts. Each new caller has them read again. */
export const useUserExtendedQuery = () => useQuery(useUserOptions());

/** The user as last read, for rows and buttons: they come and go too often to ask each time. */
export const useKnownUser = (): UserExtended | undefined =>
  useQuery({ ...useUserOptions(), refetchOnMount: false, retryOnMount: false }).data;
