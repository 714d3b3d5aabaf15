import { isClientError, RequestError, useSendOnce } from '~/page-kit';
import { useAnalytics } from '../shell/core/analytics/AnalyticsProvider';
import { events } from '../shell/core/analytics/events';
import { CacheActionType, useCache } from '../shell/core/api/CacheProvider';
import { accountCacheKeys } from '../shell/core/accounts/useAccounts';
import { useAppEnv } from '../shell/core/bootstrap/HalvixProvider';
import { onboardingChangeEvent } from '../shell/core/onboardingChangeEvent';
import { useUserContext } from '../shell/core/user/UserProvider';
import { useStorage } from '../shell/core/useStorage';
import { type CreatedMt5Account, MT5_CREATED_ACCOUNT_ID_STORAGE_KEY } from '../shell/marketing/useMt5AccountRefresher';
import { type CreateAccountRequest } from './createAccountRequest';
import { useAccount } from './useAccount';

export const isMaintenanceError = (error: unknown) =>
  error instanceof RequestError &&
  (error.data as { message?: unknown } | null | undefined)?.message === 'Maintenance window';

const isRequestRefused = (error: unknown) => isClientError(error) || isMaintenanceError(error);

/**
 * Opens an account, and prevents duplicate requests. Follow-up steps run even if the user closes the form before the
 * response arrives. The promise `response.whenTracked` in the outcome resolves within a second, even if the analytics
 * event can't be sent.
 */
export function useOpenAccount() {
  const { createAccount, createMT5 } = useAccount();
  const { track } = useAnalytics();
  const { isLive } = useAppEnv();
  const [, changeCache] = useCache();
  const userId = useUserContext()?.user.user_id;
  const [, storeCreated] = useStorage<CreatedMt5Account | null>(MT5_CREATED_ACCOUNT_ID_STORAGE_KEY, null);

  /** Stores the new account's ID, so that a banner can show its progress. Demo accounts have no such banner. */
  async function storeCreatedMt5Account(mt5AccountId: string) {
    if (!isLive || userId === undefined) return;
    await storeCreated({ value: { mt5AccountId, userId: String(userId) } }).catch(() => undefined);
    onboardingChangeEvent.emit();
  }

  async function create({ path, body }: CreateAccountRequest) {
    if (path === 'v1/account') {
      if (!(await createAccount(body))) throw new Error('The response contains no account ID');
      return events.ACCOUNT_CREATED;
    }
    const id = (await createMT5(body))?.mt5UserID;
    if (!id) throw new Error('The response contains no account ID');
    void storeCreatedMt5Account(String(id));
    return events.MT5_ACCOUNT_CREATED;
  }

  const clearCachedAccounts = () => {
    for (const key of accountCacheKeys) changeCache({ type: CacheActionType.REMOVE, payload: { key } });
  };

  async function open(request: CreateAccountRequest) {
    const event = await create(request)
      // Cleared after failures, too, because the account may exist even if the response was lost.
      .finally(clearCachedAccounts)
      .catch((error: unknown) => {
        void track(events.ACCOUNT_CREATED_ERROR);
        throw error;
      });
    return { whenTracked: new Promise<void>((resolve) => void track(event, resolve)) };
  }
  return useSendOnce(open, isRequestRefused);
}
