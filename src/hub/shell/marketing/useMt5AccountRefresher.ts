import { useEffect, useEffectEvent, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { type Cancel, runAfter } from '~/platform/clock';
import { getRefetchDelay } from '~/platform/retries';
import { type HubAccounts } from '../core/accounts/HubAccounts';
import { useAccounts } from '../core/accounts/useAccounts';
import { useAppEnv } from '../core/bootstrap/HalvixProvider';
import { type HubDivisionConfig } from '../core/division/HubDivisionConfig';
import { onboardingChangeEvent } from '../core/onboardingChangeEvent';
import { useUserContext } from '../core/user/UserProvider';
import { useStorage } from '../core/useStorage';

/** Storage key for a newly opened MT5 account. Removed once the account is listed. */
export const MT5_CREATED_ACCOUNT_ID_STORAGE_KEY = 'mt5_created_account_id';
export type CreatedMt5Account = { value: { mt5AccountId: string; userId: string } };

const POLL_INTERVAL_MS = 10_000;

export const hasMt5Account = ({ mt5 }: HubAccounts, id: string | undefined) =>
  !!mt5?.some(({ accountID }) => String(accountID) === String(id));

/**
 * Polls the accounts until the user's new MT5 account is listed. Calls `onClear` if there is no new account, and
 * `onAccounts` with each response and the stored account.
 */
export function useMt5AccountRefresher(
  enabled: boolean,
  onClear: () => void,
  divisionConfig: HubDivisionConfig | null | undefined,
  onAccounts: (accounts: HubAccounts, mt5AccountId?: string, userId?: string) => void,
) {
  const { isAuthenticated } = useAuth();
  const { isDemo } = useAppEnv();
  const { getAccountsWithoutDetails } = useAccounts();
  const [getCreated] = useStorage<CreatedMt5Account | null>(MT5_CREATED_ACCOUNT_ID_STORAGE_KEY, null);
  const userId = useUserContext()?.user.user_id;
  const [changeCount, setChangeCount] = useState(0);
  useEffect(() => onboardingChangeEvent.subscribe(() => setChangeCount((count) => count + 1)), []);

  const clear = useEffectEvent(onClear);
  // Uses the latest callback, because the user's data may arrive while the request for the accounts is in flight.
  const reportAccounts = useEffectEvent(onAccounts);
  const isMt5Off = !divisionConfig?.mt5?.isEnabled;

  /** Fetches the accounts. Returns the delay before the next request, or undefined to stop polling. */
  const refresh = useEffectEvent(async () => {
    if (isDemo) return undefined;
    const created = (await getCreated())?.value;
    const isFromCurrentUser = !!created && userId !== undefined && String(created.userId) === String(userId);
    if (!isFromCurrentUser) onClear();
    let delay = POLL_INTERVAL_MS;
    const accounts = await getAccountsWithoutDetails(true).catch((error: unknown) => {
      delay = getRefetchDelay(error, POLL_INTERVAL_MS);
      return undefined;
    });
    if (accounts) reportAccounts(accounts, created?.mt5AccountId, created?.userId);
    const shouldContinue = isFromCurrentUser && !(accounts && hasMt5Account(accounts, created.mt5AccountId));
    return shouldContinue ? delay : undefined;
  });

  useEffect(() => {
    if (isMt5Off) clear();
    if (!isAuthenticated || !enabled) return undefined;
    let isStopped = false;
    let cancel: Cancel | undefined;
    const poll = async () => {
      const delay = await refresh();
      if (delay !== undefined && !isStopped) cancel = runAfter(delay, () => void poll());
    };
    void poll();
    return () => {
      isStopped = true;
      cancel?.();
    };
  }, [isAuthenticated, enabled, divisionConfig, isMt5Off, userId, changeCount]);
}
