import { useEffect, useEffectEvent } from 'react';
import { NEW_ACCOUNT_OPTION_ID, useLoadData, useLocation } from '~/page-kit';
import { type FundingTradingAccount } from '../core/accounts/FundingTradingAccount';
import { useTradingAccounts } from '../core/accounts/useTradingAccounts';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { useAppEnv } from '../core/bootstrap/HalvixProvider';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { useCurrentUser } from '../core/user/UserProvider';
import { getSelectedAccount } from '../payment-methods/accounts/accountChecks';
import { useCryptoRolloutFlags } from '../payment-methods/accounts/useCryptoRolloutFlags';
import { isAchAdvanceRequested } from '../payment-methods/ach/achAdvance';
import { type TransferMethodConfig } from '../payment-methods/methods/TransferMethodConfig';
import { usePaymentMethodConfig, usePaymentMethods } from '../payment-methods/methods/usePaymentMethods';
import { DepositFlowStep } from '../payment-methods/state/depositDetails';
import { type DepositContentProps } from './DepositContentProps';
import { useDepositLoadErrorHandler } from './useDepositLoadErrorHandler';

/**
 * Manages the selection of the trading account, payment method and bank account. Used by the one-step layout and by the
 * layout that shows one step at a time.
 */
export function useDepositParameters(
  {
    state,
    dispatch,
    depositLimit,
    initialAccountId,
    onCreateTradingAccount,
    onTradingAccountChange,
    resetDeposit = false,
    hasLimitFailed = false,
    onLimitRetry,
  }: DepositContentProps,
  /** Whether to refetch the balances each time the user returns to the selection of account and payment method. */
  { isAlwaysFresh = false } = {},
) {
  const { selectedAccount, tradingAccounts, allPaymentMethods, ...details } = state.depositDetails;
  const { getTradingAccounts } = useTradingAccounts();
  const { getDepositPaymentMethods } = usePaymentMethods();
  const { withErrorHandling } = useErrorHandling();
  const handleFailure = useDepositLoadErrorHandler();
  const { trackPerformance } = useAnalytics();
  const { isDemo } = useAppEnv();
  const user = useCurrentUser();
  const flags = useCryptoRolloutFlags();
  const routeAccountId = (useLocation().state as { account?: number | string } | null | undefined)?.account;

  const isFresh = resetDeposit || (isAlwaysFresh && details.depositFlowStep === DepositFlowStep.INIT);
  const accounts = useLoadData(
    async () =>
      !isFresh && tradingAccounts?.length
        ? tradingAccounts
        : withErrorHandling(getTradingAccounts(isFresh), (failure) => handleFailure(failure, !!tradingAccounts)),
    [isAlwaysFresh && details.depositFlowStep, resetDeposit],
  );
  const methods = useLoadData(
    async () => allPaymentMethods ?? withErrorHandling(getDepositPaymentMethods(), handleFailure),
    [],
  );

  const selectAccount = (account: FundingTradingAccount) => {
    if (account.account_id === selectedAccount?.account_id) return;
    dispatch({ type: 'SET_SELECTED_ACCOUNT', payload: account });
    onTradingAccountChange?.(account);
    dispatch({ type: 'SET_SHOW_PLAID_SPINNER', payload: false });
  };
  const selectInitialAccount = useEffectEvent((availableAccounts: FundingTradingAccount[]) => {
    // The user is returning from an external payment page. That payment already has its account, and selecting one here
    // would reset the payment.
    if (!selectedAccount && details.depositFlowStep === DepositFlowStep.PAYMENT) return;
    const first = getSelectedAccount(availableAccounts, selectedAccount, flags, routeAccountId ?? initialAccountId);
    if (first) selectAccount(first);
  });
  const storeAccounts = useEffectEvent((loaded: FundingTradingAccount[]) => {
    if (loaded !== tradingAccounts) dispatch({ type: 'SET_TRADING_ACCOUNTS', payload: loaded });
    selectInitialAccount(loaded);
  });
  useEffect(() => {
    if (accounts.data) storeAccounts(accounts.data);
  }, [accounts.data]);
  // Uses the accounts in the state, because they may have been refetched after a refused payment.
  const areFlagsLoaded = flags.isCryptoDepositEnabled !== undefined;
  const reselectAccount = useEffectEvent(() => tradingAccounts && selectInitialAccount(tradingAccounts));
  useEffect(() => {
    if (areFlagsLoaded) reselectAccount();
  }, [areFlagsLoaded]);
  // Restarting the deposit removes the payment methods from the state, so they have to be stored again.
  const needsMethods = !allPaymentMethods;
  const storeMethods = useEffectEvent((payload: NonNullable<typeof methods.data>) =>
    dispatch({ type: 'SET_ALL_PAYMENT_METHODS', payload }),
  );
  useEffect(() => {
    if (methods.data && needsMethods) storeMethods(methods.data);
  }, [methods.data, needsMethods]);

  const isLoaded = !!user && !!tradingAccounts && !!depositLimit;
  const reportLoaded = useEffectEvent(() => void trackPerformance(events.DEPOSIT_PAGE_LOADED));
  useEffect(() => {
    if (isLoaded) reportLoaded();
  }, [isLoaded]);

  const isInstantAchEnabled = usePaymentMethodConfig().isInstantAchEnabled(selectedAccount?.discriminator);
  return {
    isLoading: !user || !tradingAccounts || !depositLimit,
    hasFailed: hasLimitFailed || (accounts.failed && !tradingAccounts) || (methods.failed && !allPaymentMethods),
    retry: () => {
      if (accounts.failed) accounts.retry();
      if (methods.failed) methods.retry();
      if (hasLimitFailed) onLimitRetry?.();
    },
    /** Whether any of the deposit limit is left. Always true for demo deposits. */
    hasAllowance: isDemo || (depositLimit?.allowance ?? 0) > 0,
    isInstantAchEnabled,
    achAdvance: isAchAdvanceRequested(details.selectedBankAccount, details.achAdvanceOptedOut, isInstantAchEnabled),
    selectAccount: (account: FundingTradingAccount | { account_id: typeof NEW_ACCOUNT_OPTION_ID }) => {
      if (account.account_id === NEW_ACCOUNT_OPTION_ID) onCreateTradingAccount?.();
      else selectAccount(account as FundingTradingAccount);
    },
    selectMethod: (payload: TransferMethodConfig | null) => {
      dispatch({ type: 'SET_SELECTED_PAYMENT', payload });
      dispatch({ type: 'SET_SHOW_PLAID_SPINNER', payload: false });
    },
    /** Props for the bank account selection, shared by both layouts. */
    bankAccountProps: {
      state,
      dispatch,
      onBankAccountSelect: (payload: typeof details.selectedBankAccount) =>
        dispatch({ type: 'SET_SELECTED_BANK_ACCOUNT', payload }),
      onAchAdvanceCheck: () => dispatch({ type: 'SET_ACH_ADVANCE_OPTED_OUT', payload: !details.achAdvanceOptedOut }),
    },
  };
}
