/*
 * Lets the user enter an amount, creates a PayPal payment for it and sends the user to PayPal. The
 * transfer ID is stored in the deposit state before PayPal opens, because it is what later
 * identifies the payment to be settled. On a phone this step also listens for the app's return to
 * the foreground and then moves on to processing. If PayPal can't be opened automatically, a link
 * takes the place of the spinner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Link, Spinner, SpinnerSize, Text, TextSize, TextVariant } from '~/design-system/funding';
import { useHostType } from '~/page-kit';
import { browser } from '~/platform/browser';
import { openUrl } from '~/platform/opener';
import { useIsMounted } from '~/platform/useIsMounted';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { HalvixActions, useHostEvents } from '../../core/bootstrap/HalvixProvider';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { InstantMessage } from '../../core/notifications/InstantMessage';
import { InstantMessageType } from '../../core/notifications/instantMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { message } from '../../translations';
import { BackButton } from '../../ui-kit/BackButton';
import { DepositAmountOptions } from '../amount/amountOptions';
import { DepositAmount } from '../amount/DepositAmount';
import { useDepositConfig } from '../DepositConfig';
import { DepositLimits } from '../limits/DepositLimits';
import { getAllowanceInCurrency } from '../limits/useDeposit';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { PaypalButton } from './PaypalButton';
import { isValidTransferId, usePaypal } from './usePaypal';

/** Amount field with a button that opens PayPal. */
export function PaypalAmount({ state, dispatch, depositLimit }: DepositStepProps) {
  const { lang } = useLocale();
  const { showDepositLimit, isHalvixMode } = useDepositConfig();
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  const account = getDestinationAccount(state);
  const { selectedPaymentMethod } = state.depositDetails;
  const [amount, setAmount] = useState<number>();
  const paypal = useOpenPaypal({ state, dispatch });

  // PayPal opens outside the app on a phone, so coming back to the foreground is the sign that the
  // user may have finished there. The transfer ID in the state is the one that `go` stored.
  useHostEvents(({ type }) => {
    // Without a transfer ID, the user is returning from another app, not from PayPal.
    if (type === HalvixActions.APP_FOREGROUND && isValidTransferId(state.paypalPayment.transferId))
      dispatch({ type: 'PAYPAL_GO_TO_PROCESSING' });
  });
  // The PayPal button stays disabled while the link to a blocked page is shown, so that a second
  // payment isn't created for the same deposit. The back button works again at that point, as
  // nothing is in progress any more.
  return (
    <View style={styles.step}>
      <DepositAmount
        amount={amount}
        onChange={setAmount}
        currencyCode={account.currency}
        options={DepositAmountOptions.paypal.predefinedAmountOptions}
        maxAmount={selectedPaymentMethod?.maxDepositAmount}
        depositLimitAmount={getAllowanceInCurrency(account.currency, depositLimit)}
        slotMiddle={
          showDepositLimit && <DepositLimits depositLimit={depositLimit} paymentMethod={selectedPaymentMethod} />
        }
        slotBottom={
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {lang(message('paypal.depositInfo'))}
          </Text>
        }
      />
      <InstantMessage type={InstantMessageType.DEPOSIT} account={account} paymentMethod={selectedPaymentMethod} />
      {paypal.isBusy && !paypal.blockedUrl && <Spinner size={SpinnerSize.Large} />}
      {paypal.blockedUrl && (
        <Link title={lang(message('paypal.open'))} url={paypal.blockedUrl} textSize={TextSize.size16} />
      )}
      <PaypalButton disabled={paypal.isBusy || !amount || amount <= 0} onPress={() => void paypal.go(amount ?? 0)} />
      {!(isHalvixMode && isOneStep) && (
        <BackButton disabled={paypal.isBusy && !paypal.blockedUrl} onPress={() => dispatch({ type: 'GO_BACK' })} />
      )}
    </View>
  );
}

/** Creates the payment and opens PayPal. The portal opens it in the same tab, and the app in the phone's browser. */
function useOpenPaypal({ state, dispatch }: Pick<DepositStepProps, 'state' | 'dispatch'>) {
  const { track } = useAnalytics();
  const { withErrorHandling } = useErrorHandling();
  const { createPaypalTransfer } = usePaypal();
  const isPhone = useHostType() === 'phone';
  const { account_id: id, currency } = getDestinationAccount(state);
  // A ref, because `go` continues after a request and has to see the current value, not the one
  // from the render in which it was called.
  const isMounted = useIsMounted();
  const [isBusy, setIsBusy] = useState(false);
  /** PayPal URL that couldn't be opened automatically. */
  const [blockedUrl, setBlockedUrl] = useState<string>();

  // Busy from the first press until the page is left. The flag is cleared only if no payment could
  // be created, so a successful call can't be repeated from this page.
  const go = async (amount: number) => {
    setIsBusy(true);
    // A failure becomes undefined here, so that it ends in the branch below instead of as an
    // unhandled rejection.
    const transfer = await withErrorHandling(createPaypalTransfer(String(id), amount, currency)).catch(() => undefined);
    // Don't open PayPal if the user has left the page while the payment was being created.
    if (!isMounted.current) return;
    // Nothing has been stored or opened yet, so the user can simply try again.
    if (!transfer) {
      setIsBusy(false);
      return;
    }
    // Has to happen before PayPal opens: the foreground event is ignored as long as the state
    // holds no valid transfer ID.
    dispatch({ type: 'PAYPAL_SET_TRANSFER_ID', payload: transfer.transferId });
    const open = async () => {
      // Both ways of opening report whether they succeeded. If not, the URL is kept and offered as
      // a link for the user to press.
      const hasOpened = isPhone ? await openUrl(transfer.url) : browser.openPage(transfer.url);
      if (!hasOpened) setBlockedUrl(transfer.url);
    };
    // Opening PayPal is left to the callback given to `track` and not started alongside it,
    // because in the portal this page is lost once PayPal takes over the tab.
    void track(events.PAYPAL_REDIRECT_TO, () => void open());
  };
  return { isBusy, blockedUrl, go };
}

const styles = StyleSheet.create({ step: { gap: 2 * GridBasis, padding: 2 * GridBasis } });
