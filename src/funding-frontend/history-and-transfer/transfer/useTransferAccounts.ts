/*
 * Loads the user's accounts for the transfer form and chooses the source account through a
 * callback, so the selection itself stays in the caller's state. The accounts are withheld until
 * the user is known as well. After a rejected transfer, `refetchAccounts` gets a newer list, which
 * from then on replaces the first one.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useLoadData } from '~/page-kit';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { useTradingAccounts } from '../../core/accounts/useTradingAccounts';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useLogger } from '../../core/logging/useLogger';
import { useCurrentUser } from '../../core/user/UserProvider';
import { type AccountChecksType, getAccountDisabledMessage } from '../../payment-methods/accounts/accountChecks';
import { useCryptoRolloutFlags } from '../../payment-methods/accounts/useCryptoRolloutFlags';
import { type TransferState } from './transferState';

/**
 * Loads the accounts and selects a source account. Selects the account with the number `initialAccountId` if it can be
 * used. Otherwise, selects the first usable account.
 */
export function useTransferAccounts(
  initialAccountId: string | null | undefined,
  { sourceAccount, destinationAccount }: Pick<TransferState, 'sourceAccount' | 'destinationAccount'>,
  onSourceAccountSelect: (account?: FundingTradingAccount) => void,
  onDestinationAccountDrop: () => void,
) {
  const { getTradingAccounts, getRequiredAccounts } = useTradingAccounts();
  const { withErrorHandling } = useErrorHandling();
  const { track, trackPerformance } = useAnalytics();
  const { logError } = useLogger();
  const flags = useCryptoRolloutFlags();

  const { data, failed, retry } = useLoadData(async () => {
    try {
      return await withErrorHandling(getTradingAccounts());
    } catch (error) {
      void track(events.TRANSFER_FETCHING_ACCOUNTS_ERROR);
      logError(events.TRANSFER_FETCHING_ACCOUNTS_ERROR, error);
      // Rethrown after reporting, so that `useLoadData` also sees the failure.
      throw error;
    }
  }, []);

  const selectInitialSource = (accounts: FundingTradingAccount[]) => {
    // An account counts as usable if there is no message explaining why it is disabled.
    const usableAccounts = accounts.filter((account) => !getAccountDisabledMessage(account, 'transferSource', flags));
    // Passes undefined if no account is usable, which tells the caller to select none.
    onSourceAccountSelect(
      usableAccounts.find(({ display_account_id: number }) => number === initialAccountId) ?? usableAccounts[0],
    );
  };
  // The effect event reads the current flags and account number without making them dependencies.
  // Otherwise a change in the flags would run the selection again and overwrite the user's choice.
  const selectInitialSourceOnLoad = useEffectEvent(selectInitialSource);
  useEffect(() => {
    if (data) selectInitialSourceOnLoad(data);
  }, [data]);

  const [refetchedAccounts, setRefetchedAccounts] = useState<FundingTradingAccount[]>();
  const isLoaded = !!useCurrentUser() && !!data;
  const reportLoaded = useEffectEvent(() => void trackPerformance(events.TRANSFER_PAGE_LOADED));
  useEffect(() => {
    if (isLoaded) reportLoaded();
  }, [isLoaded]);

  return {
    accounts: isLoaded ? (refetchedAccounts ?? data) : undefined,
    failed,
    retry,
    /** Reloads the accounts after a transfer is rejected. Keeps the selected accounts if they can still be used. */
    refetchAccounts: async () => {
      const accounts = await getRequiredAccounts();
      const isUsable = (chosen: FundingTradingAccount | null, checksType: AccountChecksType) => {
        // Looks the account up in the new list, because the selected object still holds the values
        // from before the rejection. An account that has disappeared counts as unusable.
        const account = accounts.find(({ account_id: id }) => id === chosen?.account_id);
        return !!account && !getAccountDisabledMessage(account, checksType, flags);
      };
      // Returns a function instead of applying the result, so the caller decides when the list and
      // the selection change together.
      return () => {
        setRefetchedAccounts(accounts);
        // The source is checked first. Selecting a new one through `transferReducer` clears the
        // destination anyway, so the destination needs its own check only if the source stays.
        if (!isUsable(sourceAccount, 'transferSource')) selectInitialSource(accounts);
        else if (!isUsable(destinationAccount, 'transferDestination')) onDestinationAccountDrop();
      };
    },
  };
}
