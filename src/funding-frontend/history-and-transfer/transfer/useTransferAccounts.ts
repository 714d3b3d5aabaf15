import { useEffect, useEffectEvent, useState } from 'react';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { useTradingAccounts } from '../../core/accounts/useTradingAccounts';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useLogger } from '../../core/logging/useLogger';
import { useCurrentUser } from '../../core/user/UserProvider';
import { useLoad } from '../../flow/useLoad';
import { getAccountDisabledMessage } from '../../payment-methods/accounts/accountChecks';
import { useCryptoRollout } from '../../payment-methods/accounts/useCryptoRollout';

/** Reads the accounts and begins with one that can give money: the named one, if it can. */
export function useTransferAccounts(
  initialAccountId: string | null | undefined,
  onSourceAccountSelect: (account?: FundingTradingAccount) => void,
) {
  const { getTradingAccounts } = useTradingAccounts();
  const { withErrorHandling } = useErrorHandling();
  const { track, trackPerformance } = useAnalytics();
  const { logError } = useLogger();
  const flags = useCryptoRollout();

  const { data, failed, retry } = useLoad(async () => {
    try {
      return await withErrorHandling(getTradingAccounts());
    } catch (error) {
      void track(events.TRANSFER_FETCHING_ACCOUNTS_ERROR);
      logError(events.TRANSFER_FETCHING_ACCOUNTS_ERROR, error);
      throw error;
    }
  }, []);

  const begin = useEffectEvent((accounts: FundingTradingAccount[]) => {
    const able = accounts.filter((account) => !getAccountDisabledMessage(account, 'transferSource', flags));
    onSourceAccountSelect(able.find(({ display_account_id: number }) => number === initialAccountId) ?? able[0]);
  });
  useEffect(() => {
    if (data) begin(data);
  }, [data]);

  const [newest, setNewest] = useState<FundingTradingAccount[]>();
  const isLoaded = !!useCurrentUser() && !!data;
  const reportLoaded = useEffectEvent(() => void trackPerformance(events.TRANSFER_PAGE_LOADED));
  useEffect(() => {
    if (isLoaded) reportLoaded();
  }, [isLoaded]);

  return {
    accounts: isLoaded ? (newest ?? data) : undefined,
    failed,
    retry,
    /** Reads them again, and leaves the choice as it is. */
    refresh: () => void getTradingAccounts().then(setNewest, () => undefined),
  };
}
