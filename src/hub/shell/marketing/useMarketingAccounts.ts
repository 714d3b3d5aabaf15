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
export function useMarketingAccounts(isFollowing: boolean) {
  const { getAccountsWithoutDetails } = useAccounts();
  const { logError } = useLogger();
  const [, , forgetCreated] = useStorage(MT5_CREATED_ACCOUNT_ID_STORAGE_KEY, null);
  const ownId = useUserContext()?.user.user_id;
  const [known, setKnown] = useState<HubAccounts | null>(null);
  const [refreshes, setRefreshes] = useState(0);
  /** Nothing until the first look at what the device remembers. */
  const [notice, setNotice] = useState<NewMt5AccountStatus>();

  useAsyncWithRetry(
    () => getAccountsWithoutDetails(refreshes > 0),
    (answer) => {
      if (answer) setKnown(answer);
    },
    (error) => logError('Error while loading MT5 information', error),
    [refreshes],
  );

  // Whoever has been told that the account is ready keeps the notice until they have done something about it.
  const clear = () => setNotice((shown) => (shown === 'ready' ? shown : 'none'));

  useMt5AccountRefresher(isFollowing, clear, useDivisionConfigContext(), async (accounts, mt5AccountId, userId) => {
    if (!mt5AccountId || String(userId) !== String(ownId)) {
      // An account whose opening was never confirmed is only found here.
      setKnown(accounts);
      clear();
      return;
    }
    if (!hasMt5Account(accounts, mt5AccountId)) {
      // An older reading may come in after the one that found the account.
      setNotice((shown) => (shown === 'ready' ? shown : 'inProgress'));
      return;
    }
    await forgetCreated().catch(() => undefined);
    setKnown(accounts);
    setNotice('ready');
  });

  const accounts: MarketingAccounts | null = known && {
    accounts: mapToAccountNumbers(known.marl),
    cryptoAccounts: mapToAccountNumbers(known.crypto),
    mt5Accounts: mapToAccountNumbers(known.mt5),
    refresh() {
      setKnown(null);
      setRefreshes((count) => count + 1);
    },
  };
  return { accounts, notice, dismissNotice: () => setNotice('none') };
}
