/*
 * Finds the trading account that a PayPal deposit was credited to and replaces the return URL with
 * the deposit page. The deposit state is searched first. If it has no match, an effect requests
 * the accounts and dispatches the credited one to the PayPal state, where the next render finds
 * it. Failed requests are repeated after a delay until the component is removed.
 */
import { useEffect, useEffectEvent } from 'react';
import { useNavigate } from '~/page-kit';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { useTradingAccounts } from '../../core/accounts/useTradingAccounts';
import { useSettings } from '../../core/settings/SettingsProvider';
import { type Cancel, runAfter } from '~/platform/clock';
import { getRefetchDelay } from '~/platform/retries';
import { type DepositStepProps } from '../steps/DepositStepProps';

/**
 * Returns the account that received the money. No account is selected after returning from PayPal in the browser, so
 * the accounts are requested until they can be loaded.
 */
export function useCreditedAccount({ state, dispatch }: DepositStepProps): FundingTradingAccount | undefined {
  const { getTradingAccounts } = useTradingAccounts();
  const { selectedAccount, tradingAccounts } = state.depositDetails;
  const { accountId, account: loadedAccount } = state.paypalPayment;
  // A missing account gives `Number(undefined)`, which is NaN and equals nothing, so null entries
  // never match, even while `accountId` is unset.
  const isCredited = (account: FundingTradingAccount | null) => Number(account?.account_id) === accountId;
  const account = loadedAccount ?? [selectedAccount, ...(tradingAccounts ?? [])].find(isCredited) ?? undefined;

  const isMissing = !account;
  const loadAccount = useEffectEvent(async () => {
    const accounts = await getTradingAccounts(true);
    // An empty list counts as a failure, so that `tryToLoad` requests the accounts again.
    if (!accounts?.length) throw new Error('The response contains no accounts');
    const credited = accounts.find(isCredited);
    if (credited) dispatch({ type: 'PAYPAL_SET_ACCOUNT', payload: credited });
  });
  useEffect(() => {
    if (!isMissing) return undefined;
    let stopWaiting: Cancel = () => undefined;
    // Stopping the timer isn't enough. A request that fails after the cleanup would otherwise
    // start a new timer that nothing cancels.
    let isShown = true;
    const tryToLoad = () =>
      void loadAccount().catch((error: unknown) => {
        if (isShown) stopWaiting = runAfter(getRefetchDelay(error), tryToLoad);
      });
    tryToLoad();
    return () => {
      isShown = false;
      stopWaiting();
    };
  }, [isMissing]);

  useRemovePaypalReturnUrl(account?.display_account_id);
  return account;
}

/** Removes PayPal's return URL, because opening it again would settle the payment again. */
function useRemovePaypalReturnUrl(accountId?: string) {
  const { depositPath } = useSettings().paths;
  const navigate = useNavigate();
  const removeReturnUrl = useEffectEvent(() =>
    navigate(accountId ? `${depositPath}/${encodeURIComponent(accountId)}` : depositPath, { replace: true }),
  );
  // Runs on mount without waiting for the account, then again once its ID is known.
  useEffect(() => removeReturnUrl(), [accountId]);
}
