import { useState } from 'react';
import { useAsyncWithRetry } from '~/page-kit';
import { type HubAccounts } from '../core/accounts/HubAccounts';
import { useAccounts } from '../core/accounts/useAccounts';
import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { useLogger } from '../core/logging/useLogger';
import { useUserContext } from '../core/user/UserProvider';
import { useStorage } from '../core/useStorage';
import { type AccountNumber, type MarketingAccounts } from './getVisibleMarketingParts';
import { hasMt5Account, MT5_CREATED_ACCOUNT_ID_STORAGE_KEY, useMt5AccountRefresher } from './useMt5AccountRefresher';

export const mapToAccountNumbers = (accounts?: readonly { accountID: string }[]): AccountNumber[] | undefined =>
  accounts?.map(({ accountID }) => ({ number: accountID }));

/** "ready" means that the account exists, but isn't in the displayed accounts list yet. */
type NewMt5AccountStatus = 'none' | 'inProgress' | 'ready';

/**
 * Returns the user's accounts and the status of a newly opened MT5 account. The accounts determine which offers are
 * shown.
 */
export function useMarketingAccounts(isPolling: boolean) {
  const { getAccountsWithoutDetails } = useAccounts();
  const { logError } = useLogger();
  const [, , removeCreatedAccount] = useStorage(MT5_CREATED_ACCOUNT_ID_STORAGE_KEY, null);
  const currentUserId = useUserContext()?.user.user_id;
  const [accountLists, setAccountLists] = useState<HubAccounts | null>(null);
  const [refreshCount, setRefreshCount] = useState(0);
  const [newAccountStatus, setNewAccountStatus] = useState<NewMt5AccountStatus>();

  useAsyncWithRetry(
    () => getAccountsWithoutDetails(refreshCount > 0),
    (response) => {
      if (response) setAccountLists(response);
    },
    (error) => logError('Error while loading MT5 information', error),
    [refreshCount],
  );

  // Keeps the status "ready" until the user responds to the notification.
  const clear = () => setNewAccountStatus((current) => (current === 'ready' ? current : 'none'));

  useMt5AccountRefresher(isPolling, clear, useDivisionConfigContext(), async (accounts, mt5AccountId, userId) => {
    if (!mt5AccountId || String(userId) !== String(currentUserId)) {
      // Also updates the accounts if there is no stored ID, because the response to the account request may have been
      // lost.
      setAccountLists(accounts);
      clear();
      return;
    }
    if (!hasMt5Account(accounts, mt5AccountId)) {
      // Keeps the status "ready", because responses may arrive out of order.
      setNewAccountStatus((current) => (current === 'ready' ? current : 'inProgress'));
      return;
    }
    await removeCreatedAccount().catch(() => undefined);
    setAccountLists(accounts);
    setNewAccountStatus('ready');
  });

  const accounts: MarketingAccounts | null = accountLists && {
    accounts: mapToAccountNumbers(accountLists.marl),
    cryptoAccounts: mapToAccountNumbers(accountLists.crypto),
    mt5Accounts: mapToAccountNumbers(accountLists.mt5),
    refresh() {
      setAccountLists(null);
      setRefreshCount((count) => count + 1);
    },
  };
  return { accounts, newAccountStatus, dismissNewAccountStatus: () => setNewAccountStatus('none') };
}
