/*
 * Fills the withdrawal state with accounts and payment methods and keeps the selected account in
 * step with the URL. Each list is loaded or taken from the state, then an effect dispatches it;
 * the accounts effect also picks an account and, in Halvix mode, confirms it. The caller gets the
 * failure flags, a retry and the function for changing the account.
 */
import { useEffect, useEffectEvent } from 'react';
import { useLoadData, useNavigate, useParams } from '~/page-kit';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { useTradingAccounts } from '../../core/accounts/useTradingAccounts';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { WITHDRAW_PATH } from '../../core/settings/constants';
import { useCurrentUser } from '../../core/user/UserProvider';
import { useCryptoRolloutFlags } from '../../payment-methods/accounts/useCryptoRolloutFlags';
import { usePaymentMethods } from '../../payment-methods/methods/usePaymentMethods';
import { getSelectedTradingAccount } from '../rules/parameterRules';
import { type WithdrawalStepProps } from '../state/withdrawalState';
import { useWithdrawalConfig } from '../WithdrawalConfig';

type Options = WithdrawalStepProps & { initialAccountId?: string | null };

/** Loads the accounts and methods, unless the user is returning to this step, and selects a usable account. */
export function useWithdrawalParameters({ state, dispatch, initialAccountId }: Options) {
  const { tradingAccounts, allPaymentMethods, selectedAccount } = state.withdrawalDetails;
  const { isHalvixMode } = useWithdrawalConfig();
  const { getTradingAccounts } = useTradingAccounts();
  const { getWithdrawalPaymentMethods } = usePaymentMethods();
  const { withErrorHandling } = useErrorHandling();
  const { trackPerformance } = useAnalytics();
  const flags = useCryptoRolloutFlags();
  const navigate = useNavigate();
  const { accountId } = useParams<'accountId'>();
  const isUserKnown = !!useCurrentUser();

  // A stored list is returned as the same array, which `storeAccounts` relies on to recognise a
  // return to this step. An empty stored list is loaded again, whereas stored methods are reused
  // even if empty.
  const accounts = useLoadData(
    async () => (tradingAccounts?.length ? tradingAccounts : withErrorHandling(getTradingAccounts())),
    [],
  );
  const methods = useLoadData(async () => allPaymentMethods ?? withErrorHandling(getWithdrawalPaymentMethods()), []);

  const selectAccount = (account: FundingTradingAccount | null) => {
    // Selecting the current account again does nothing, so neither the state nor the URL changes.
    // This also covers null while no account is selected.
    if (account?.account_id === selectedAccount?.account_id) return;
    dispatch({ type: 'SET_SELECTED_ACCOUNT', payload: account });
    const number = account?.display_account_id;
    // Replaces the history entry, so that the browser's back button leaves the withdrawal instead of returning to the
    // previous account.
    navigate(number ? `${WITHDRAW_PATH}/${encodeURIComponent(number)}` : WITHDRAW_PATH, { replace: true });
  };
  const storeAccounts = useEffectEvent((loaded: FundingTradingAccount[]) => {
    // Keeps the user's choice when the list is already stored and an account is selected. Without
    // a selection it goes on, so a second run can still find one.
    if (loaded === tradingAccounts && selectedAccount) return;
    dispatch({ type: 'SET_TRADING_ACCOUNTS', payload: loaded });
    selectAccount(getSelectedTradingAccount(loaded, flags, accountId, initialAccountId));
    // Has to follow the selection, since it confirms whatever account is selected at that point.
    if (isHalvixMode) dispatch({ type: 'CONFIRM_SELECTED_ACCOUNT' });
  });
  // Undefined means that the flags haven't loaded. As a dependency of the effect below, this runs
  // the selection again once they arrive, in case no account could be selected without them.
  const areFlagsLoaded = flags.isCryptoWithdrawalEnabled !== undefined;
  useEffect(() => {
    if (accounts.data) storeAccounts(accounts.data);
  }, [accounts.data, areFlagsLoaded]);
  const storeMethods = useEffectEvent((loaded: NonNullable<typeof methods.data>) =>
    dispatch({ type: 'SET_PAYMENT_METHODS', payload: loaded }),
  );
  useEffect(() => {
    if (methods.data) storeMethods(methods.data);
  }, [methods.data]);

  // Payment methods don't count here: the page is reported as loaded once the user is known and at
  // least one account is stored. The effect depends on this boolean, so later changes to the list
  // don't report it again.
  const isLoaded = isUserKnown && !!tradingAccounts?.length;
  const reportLoaded = useEffectEvent(() => void trackPerformance(events.WITHDRAW_PAGE_LOADED));
  useEffect(() => {
    if (isLoaded) reportLoaded();
  }, [isLoaded]);

  return {
    selectAccount,
    haveAccountsFailed: accounts.failed,
    haveMethodsFailed: methods.failed,
    // Repeats only the loads that failed, so a failure of the methods doesn't reload the accounts.
    retry: () => {
      if (accounts.failed) accounts.retry();
      if (methods.failed) methods.retry();
    },
  };
}
