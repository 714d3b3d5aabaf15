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

  const problem = error?.message;
  useEffect(() => {
    if (problem) sendAccountError(problem);
  }, [problem, sendAccountError]);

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
  const [last, setLast] = useState(error);
  if (error && error !== last) setLast(error);
  if (last && !error && user) setLast(null);

  useRefetchUntilLoaded(user ? null : error, refetch);
  return last;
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
  const selection = getAccountKey(selectedAccount);
  const tried = useRef<{ selection?: string; step?: 'read again' | 'asked' }>({});

  useEffect(() => {
    const [first] = user?.accounts ?? [];
    if (!user || !first || isFetching) return;
    if (user.accounts.some((account) => getAccountKey(account) === selection)) {
      tried.current = {};
      return;
    }
    if (tried.current.selection !== selection) {
      tried.current = { selection, step: 'read again' };
      void refetch();
    } else if (tried.current.step === 'read again') {
      tried.current.step = 'asked';
      selectAccount({
        id: first.id,
        fund: first.fund,
        server: first.server,
        type: mapServerAndTagsToType(first.server, first.tags),
        division: first.division,
      });
    }
  }, [user, isFetching, refetch, selection, selectAccount]);
}
