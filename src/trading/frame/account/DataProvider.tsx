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

/** Shows its children once one of the user's accounts is selected, or says why there is none. */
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
 * Why the user couldn't be read. It stands until that has worked, also while the record is asked for again: that
 * happens by itself, since nobody can do anything about a lost connection or a server in trouble.
 */
function useUserLoadError() {
  const { data: user, error, refetch } = useUserExtendedQuery();
  const [lastError, setLastError] = useState(error);
  if (error && error !== lastError) setLastError(error);
  if (lastError && !error && user) setLastError(null);

  useRefetchUntilLoaded(user ? null : error, refetch);
  return lastError;
}

/** A server that takes the call and says nothing is there. */
const isOfflineError = (error: Error) =>
  error instanceof HttpError && error.code === 'ERR_NETWORK' && !(error instanceof RequestTimeoutError);

/**
 * The host may have selected an account that the user doesn't have, or not yet when the record was read. Then the
 * record is read again, and if that doesn't help, the host is asked once for the user's first account.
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
