/*
 * Shows the deposit form in the app's web view and turns its callbacks into messages for the app.
 * The handed-over state seeds the form, later actions from the app reach it through `updates`, and
 * its own changes go back through `update`. The router shows the form at `path` and sends any
 * other route there. Failures caught around the form are reported to the app as one kind of
 * message.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, ModalProvider } from '~/design-system/funding';
import { BaseErrorBoundary, Routes, useNavigate } from '~/page-kit';
import { FundingSource } from '../../core/api/FundingApiContext';
import { ErrorHandlingProvider } from '../../core/errors/ErrorHandlingProvider';
import { InstantMessagingProvider } from '../../core/notifications/InstantMessagingProvider';
import { AppLoader } from '../../core/pages/AppLoader';
import { useRedirects } from '../../core/ui/useRedirects';
import { PaymentFlowContext } from '../../flow/PaymentFlowContext';
import { DepositMode } from '../../payment-methods/DepositConfig';
import { initialState } from '../../payment-methods/state/depositState';
import { WebViewActionType } from '../../payment-methods/web-view/messages';
import { Deposit } from '../Deposit';
import { type DepositHandover, type WebViewDeposit } from './useWebViewDeposit';

type Props = { page: WebViewDeposit; handover: DepositHandover; path: string };

/** Deposit page in the app's web view. Sends messages to the app for actions that only the app can perform. */
export function DepositInWebView({ page, handover: { state }, path }: Props) {
  const { dispatch, close, update, paymentFlow, updates, isPaymentOpen } = page;
  const { redirectToAccounts } = useRedirects();
  // Shared by the error boundary and the error provider, so a crash while rendering and a reported
  // critical error reach the app as the same message.
  const fail = () => dispatch({ type: WebViewActionType.CRITICAL_ERROR });
  const openUrl = (payload: string) => dispatch({ type: WebViewActionType.OPEN_URL, payload });
  // The merge is shallow: a key in the handed-over state replaces the default as a whole, nested
  // fields included. `state.depositDetails` has to be present, while a missing `selectedAccount`
  // just leaves the form without an initial account.
  const deposit = (
    <View style={styles.page}>
      <AppLoader>
        <Deposit
          source={FundingSource.MOBILE_WEBVIEW}
          mode={DepositMode.HalvixWebApp}
          // State from an older app version may lack some payment methods.
          initialState={{ ...initialState, ...state }}
          initialAccountId={state.depositDetails.selectedAccount?.display_account_id}
          actionsToDispatch={updates}
          onDepositClose={close}
          reset={() => dispatch({ type: WebViewActionType.RESET })}
          onUpdate={update}
          onCardScan={(payload) => dispatch({ type: WebViewActionType.CARD_SCAN, payload })}
          openUrl={openUrl}
          onCreateTradingAccount={redirectToAccounts}
        />
      </AppLoader>
    </View>
  );
  // The boundary is outermost, so it also catches failures in the providers below it. After one,
  // the page stays blank.
  return (
    <BaseErrorBoundary onFailure={fail} fallback={() => null}>
      <PaymentFlowContext value={paymentFlow}>
        <ModalProvider>
          <ErrorHandlingProvider onCriticalError={fail} shouldIgnoreCriticalErrors={isPaymentOpen}>
            <InstantMessagingProvider openUrl={openUrl}>
              <Routes routes={[{ path, page: deposit }]} otherwise={<RedirectToPath path={path} />} />
            </InstantMessagingProvider>
          </ErrorHandlingProvider>
        </ModalProvider>
      </PaymentFlowContext>
    </BaseErrorBoundary>
  );
}

/** Redirects to the deposit page, because the app's web view doesn't show any other portal pages. */
function RedirectToPath({ path }: { path: string }) {
  const navigate = useNavigate();
  // Navigation is a side effect, so it waits until after rendering. `replace` keeps the unmatched
  // path out of the history; otherwise going back would lead to it and redirect again.
  useEffect(() => navigate(path, { replace: true }), [navigate, path]);
  return null;
}

const styles = StyleSheet.create({ page: { marginBottom: 2 * GridBasis } });
