/*
 * Confirms the PayPal payment as soon as it is shown, with a spinner as its only display. The
 * transfer ID stored before the user left for PayPal identifies the payment. Success stores the
 * transaction details and moves on to the receipt; any other outcome resets the deposit and
 * returns to its start, with an error banner where no more specific message exists. If the step is
 * removed while the request is running, its outcome no longer changes the page.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { BannerType, GridBasis, Spinner, SpinnerSize, Text, TextSize, TextVariant } from '~/design-system/funding';
import { BannerActionType, sharedMessages, useBannerDispatch, useHostType, useNavigate } from '~/page-kit';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { ErrorBannerContent } from '../../core/errors/ErrorBannerContent';
import { commonMessages } from '../../core/locales/commonMessages';
import { DEPOSIT_PATH } from '../../core/settings/constants';
import { useSettings } from '../../core/settings/SettingsProvider';
import { usePayment } from '../../flow/usePayment';
import { message } from '../../translations';
import { InlineLink } from '../../core/ui/InlineLink';
import { PaypalLogo } from '../methods/PaypalLogo';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { isValidTransferId, usePaypal } from './usePaypal';

/** Shown while the payment is being settled after the user has returned from PayPal. */
export function PaypalProcessing(props: DepositStepProps) {
  const { lang } = useLocale();
  usePaypalProcessing(props);
  return (
    <View style={styles.page}>
      <PaypalLogo width={120} height={32} />
      <Spinner size={SpinnerSize.Large} />
      <Text size={TextSize.size16} variant={TextVariant.Secondary}>
        {lang(message('paypal.processing'))}
      </Text>
    </View>
  );
}

/**
 * Settles the payment and shows the receipt, even if other requests fail. If the payment fails, the deposit restarts.
 */
function usePaypalProcessing({ state, dispatch }: DepositStepProps) {
  const { confirmPaypalTransfer } = usePaypal();
  const restartDeposit = usePaypalFailureHandler(dispatch);
  // A refusal without a code has no specific message, so `restartDeposit` shows its banner instead.
  const payment = usePayment(confirmPaypalTransfer, ({ data }) => !data?.code);

  const settle = useEffectEvent(async (isShown: () => boolean) => {
    const { transferId } = state.paypalPayment;
    // Without a valid ID there is nothing to confirm, so the deposit restarts with a banner and no
    // request is sent.
    if (!isValidTransferId(transferId)) return restartDeposit(true);
    const outcome = await payment.pay(transferId);
    // The user may have left during the request. Continuing would switch the step or navigate away
    // from wherever the user is now.
    if (!isShown()) return undefined;
    // An unknown outcome gets the general banner, as does a refusal without a code. A refusal with
    // a code restarts without it, since a second message would only repeat the failure.
    if (outcome.kind !== 'done') return restartDeposit(outcome.kind === 'unknown' || !outcome.error.data?.code);
    // The details are stored before the step changes, so that the receipt has its amounts when it
    // appears.
    dispatch({ type: 'PAYPAL_SET_TRANSACTION_DETAILS', payload: outcome.response });
    dispatch({ type: 'PAYPAL_SHOW_COMPLETE_DEPOSIT' });
    return undefined;
  });
  // Runs once when the step appears. As an effect event, `settle` reads the current state without
  // being a dependency, so a later state change doesn't confirm the payment again.
  useEffect(() => {
    let isShown = true;
    void settle(() => isShown);
    return () => {
      isShown = false;
    };
  }, []);
}

const BANNER_ID = 'PAYPAL_PROCESSING_BANNER_ID';

/** Returns a function that restarts the deposit. If `withBanner` is true, it also shows an error. */
function usePaypalFailureHandler(dispatch: DepositStepProps['dispatch']) {
  const { track } = useAnalytics();
  const dispatchBanner = useBannerDispatch();
  const navigate = useNavigate();
  return (withBanner: boolean) => {
    void track(events.PAYPAL_ERROR);
    if (withBanner)
      dispatchBanner({
        type: BannerActionType.ADD_BANNER,
        payload: { id: BANNER_ID, type: BannerType.Error, contentDeprecated: <PaypalProcessingError /> },
      });
    // `clearBanner: false` asks the deposit page to keep the banner that was just added. Replacing
    // the history entry keeps the back button from returning to the failed payment.
    navigate(DEPOSIT_PATH, { state: { clearBanner: false }, replace: true });
    // Navigation doesn't touch the deposit state, which would still point to the processing step.
    dispatch({ type: 'RESET' });
  };
}

/**
 * The link to the funding history is for hosts other than the phone, where the banner shows the
 * message alone.
 */
function PaypalProcessingError() {
  const { lang } = useLocale();
  const isPhone = useHostType() === 'phone';
  const { fundingHistoryPath } = useSettings().paths;
  const navigate = useNavigate();
  return (
    <ErrorBannerContent
      headerMessage={lang(sharedMessages.somethingWrong)}
      messages={[lang(commonMessages.generalFailedTransactionError)]}
      slotBottom={
        !isPhone && (
          <InlineLink onPress={() => navigate(fundingHistoryPath)}>
            {lang(commonMessages.checkFundingHistory).toUpperCase()}
          </InlineLink>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 5 * GridBasis, paddingVertical: 6 * GridBasis },
});
