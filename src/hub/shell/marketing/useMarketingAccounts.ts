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

/** Whether a new MT5 account is on its way, or there but not yet in the list around the strip. */
type NewMt5AccountStatus = 'none' | 'inProgress' | 'ready';

/** The accounts for which the strip makes its offers, and what becomes of an MT5 account that was just opened. */
export function useMarketingAccounts(isPolling: boolean) {
  const { getAccountsWithoutDetails } = useAccounts();
  const { logError } = useLogger();
  const [, , removeCreatedAccount] = useStorage(MT5_CREATED_ACCOUNT_ID_STORAGE_KEY, null);
  const currentUserId = useUserContext()?.user.user_id;
  const [accountLists, setAccountLists] = useState<HubAccounts | null>(null);
  const [refreshCount, setRefreshCount] = useState(0);
  /** Nothing until the first look at what the device remembers. */
  const [newAccountStatus, setNewAccountStatus] = useState<NewMt5AccountStatus>();

  useAsyncWithRetry(
    () => getAccountsWithoutDetails(refreshCount > 0),
    (response) => {
      if (response) setAccountLists(response);
    },
    (error) => logError('Error while loading MT5 information', error),
    [refreshCount],
  );

  // Whoever has been told that the account is ready keeps the notice until they have done something about it.
  const clear = () => setNewAccountStatus((current) => (current === 'ready' ? current : 'none'));

  useMt5AccountRefresher(isPolling, clear, useDivisionConfigContext(), async (accounts, mt5AccountId, userId) => {
    if (!mt5AccountId || String(userId) !== String(currentUserId)) {
      // An account whose opening was never confirmed is only found here.
      setAccountLists(accounts);
      clear();
      return;
    }
    if (!hasMt5Account(accounts, mt5AccountId)) {
      // An older reading may come in after the one that found the account.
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
