import { useEffect, useEffectEvent, useState } from 'react';
import { useErrorDisplay, useLoadData } from '~/page-kit';
import { useAjax } from '../../core/api/useAjax';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { isSignedOutError } from '../fieldErrors';
import { type ZelmoAccount, type ZelmoAccountLists } from './zelmoAccount';
import { mergeAccountLists } from './zelmoAccountRules';

export const ACCOUNTS_ENDPOINT = '/api/zelmo/accounts';

/**
 * Loads the Polish division's accounts, without caching them. `failed` is true if the session has expired or the
 * response is empty. After any other failure, the error page opens. `refresh` reloads the accounts. Until they have
 * loaded, `isRefreshing` is true and the previous accounts stay available, to avoid layout shifts.
 */
export function useZelmoAccounts(isIncluded: (account: ZelmoAccount) => boolean) {
  const { get } = useAjax();
  const { withErrorHandling } = useErrorHandling();
  const { openErrorPage } = useErrorDisplay();
  const {
    data,
    failed,
    retry: refresh,
  } = useLoadData(
    () =>
      withErrorHandling(get<ZelmoAccountLists>(ACCOUNTS_ENDPOINT)).then(
        (lists) => (lists ? { accounts: mergeAccountLists(lists) } : undefined),
        (failure) => {
          if (isSignedOutError(failure)) throw failure;
          return { accounts: undefined };
        },
      ),
    [],
  );
  const hasRequestFailed = !!data && !data.accounts;
  const leaveFlow = useEffectEvent(() => openErrorPage());
  useEffect(() => {
    if (hasRequestFailed) leaveFlow();
  }, [hasRequestFailed]);
  const [latestData, setLatestData] = useState(data);
  if (data && data !== latestData) setLatestData(data);
  return { accounts: latestData?.accounts?.filter(isIncluded), isRefreshing: !data && !!latestData, failed, refresh };
}
