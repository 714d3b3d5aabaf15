import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Spinner } from '~/design-system';
import { useAppConfig } from '~/app-shell/trading-config';
import { HttpError, RequestTimeoutError } from '~/platform/http';
import { isPermanentError } from '~/platform/retries';
import { useRefetchUntilLoaded } from '~/platform/useRefetchUntilLoaded';
import { getAccountKey } from '../../data/account/getAccountKey';
import { mapServerAndTagsToType } from '../../data/account/mapServerAndTagsToType';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { addAccountType } from '../../data/account/addAccountType';
import { useAdjust } from '../../data/tracking/useAdjust';
import { NotSupportedAccount } from './NotSupportedAccount';
import { Offline } from './Offline';
import { ServerErrorScreen } from './ServerErrorScreen';
import { usePushNotificationsRegistration } from './usePushNotificationsRegistration';

/**
 * Renders its children once an account is selected, or if the user has no accounts. Shows an error screen if the user's
 * data can't be loaded.
 */
export function DataProvider({ children }: { children?: ReactNode }) {
  const { selectedAccount, sendAccountError } = useAppConfig();
  const { setTrackingData } = useAdjust();
  const { data: user } = useUserExtendedQuery();
  const error = useUserLoadError();

  useEnsureValidAccount();
  usePushNotificationsRegistration(user?.accounts.map(addAccountType));

  const division = user?.division;
  useEffect(() => {
    if (division) setTrackingData({ divisionId: String(division) });
  }, [division, setTrackingData]);

  const errorMessage = error?.message;
  useEffect(() => {
    if (errorMessage) sendAccountError(errorMessage);
  }, [errorMessage, sendAccountError]);

  if (!user && error) {
    if (isPermanentError(error)) return <NotSupportedAccount />;
    return isOfflineError(error) ? <Offline /> : <ServerErrorScreen />;
  }
  return selectedAccount.id || user?.accounts.length === 0 ? children : <Spinner />;
}

/**
 * Returns the last error from loading the user's data. The error is reset once loading succeeds. Temporary errors are
 * retried automatically, because the user can't fix a lost connection or a server error.
 */
function useUserLoadError() {
  const { data: user, error, refetch } = useUserExtendedQuery();
  const [lastError, setLastError] = useState(error);
  if (error && error !== lastError) setLastError(error);
  if (lastError && !error && user) setLastError(null);

  useRefetchUntilLoaded(user ? null : error, refetch);
  return lastError;
}

/** Excludes timeouts. They have the same error code, but don't prove that the device is offline. */
const isOfflineError = (error: Error) =>
  error instanceof HttpError && error.code === 'ERR_NETWORK' && !(error instanceof RequestTimeoutError);

/**
 * Handles a selected account that isn't in the user's data, for example because it is new. Refetches the data first. If
 * the account is still missing, asks the host once to select the user's first account.
 */
function useEnsureValidAccount() {
  const { selectedAccount, selectAccount } = useAppConfig();
  const { data: user, isFetching, refetch } = useUserExtendedQuery();
  const selectedKey = getAccountKey(selectedAccount);
  const lastAttempt = useRef<{ selectedKey?: string; step?: 'refetched' | 'selection requested' }>({});

  useEffect(() => {
    const [firstAccount] = user?.accounts ?? [];
    if (!user || !firstAccount || isFetching) return;
    if (user.accounts.some((account) => getAccountKey(account) === selectedKey)) {
      lastAttempt.current = {};
      return;
    }
    if (lastAttempt.current.selectedKey !== selectedKey) {
      lastAttempt.current = { selectedKey, step: 'refetched' };
      void refetch();
    } else if (lastAttempt.current.step === 'refetched') {
      lastAttempt.current.step = 'selection requested';
      selectAccount({
        id: firstAccount.id,
        fund: firstAccount.fund,
        server: firstAccount.server,
        type: mapServerAndTagsToType(firstAccount.server, firstAccount.tags),
        division: firstAccount.division,
      });
    }
  }, [user, isFetching, refetch, selectedKey, selectAccount]);
}
