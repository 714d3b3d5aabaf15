import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type HostCardScanResult } from '~/app-shell/host-messages';
import { useLocale } from '~/design-system';
import { GridBasis, Spinner, SpinnerSize, useTheme } from '~/design-system/funding';
import { LoadFailed, useOperatingSystem } from '~/page-kit';
import { getElapsedTime, runAfter } from '~/platform/clock';
import { deviceInfo } from '~/platform/deviceInfo';
import { WebView } from '~/platform/webView';
import { CacheActionType, CacheKey, useCache } from '../../core/api/CacheProvider';
import { HalvixActions, useHostEvents } from '../../core/bootstrap/HalvixProvider';
import { commonMessages } from '../../core/locales/commonMessages';
import { type PaymentOutcome } from '../../core/pages/lastPaymentOutcome';
import { useSettings } from '../../core/settings/SettingsProvider';
import { useSafeContentHeight } from '../../core/ui/SafeAreaProvider';
import { useCurrentUser } from '../../core/user/UserProvider';
import { usePaymentFlow } from '../../flow/PaymentFlowContext';
import { OutcomeUnknownWarning } from '../../flow/OutcomeUnknownWarning';
import { useNotifyWhile } from '../../flow/usePayment';
import { useDepositConfig } from '../DepositConfig';
import { type DepositAction, type DepositState } from '../state/depositState';
import { NuveiStep } from '../state/otherPayments';
import { SpreedlyStep } from '../state/spreedlyPayment';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { NativeAppActionType, PAYMENT_UNDER_WAY, type WebPageUpdate, WebViewActionType } from '../web-view/messages';
import { useWebViewMessaging } from '../web-view/useWebViewMessaging';

/**
 * `getCurrentStepAction` returns the action that sends the app's current step to the processor's page, or undefined if
 * the deposit is complete. `scansCards` is true if that page may request card scans.
 */
const processorConfigs = {
  spreedly: {
    getCurrentStepAction: ({ spreedlyPayment: { currentStep: payload } }: DepositState): DepositAction | undefined =>
      payload === SpreedlyStep.COMPLETE ? undefined : { type: 'SPREEDLY_MOBILE_BACK', payload },
    scansCards: true,
  },
  nuvei: {
    getCurrentStepAction: ({ nuveiPayment: { currentStep: payload } }: DepositState): DepositAction | undefined =>
      payload === NuveiStep.COMPLETE ? undefined : { type: 'NUVEI_MOBILE_BACK', payload },
    scansCards: false,
  },
};

const PAGE_TIMEOUT_MS = 30_000;
const BAR_HEIGHT = 48;

type Props = Pick<DepositStepProps, 'state' | 'dispatch'> & { processor: keyof typeof processorConfigs };

/** Card deposit in the app. The payment runs on a portal page in a web view, which has its own copy of the state. */
export function WebViewCardDeposit({ processor, state, dispatch }: Props) {
  const { getCurrentStepAction, scansCards } = processorConfigs[processor];
  const { halvixDepositMobileUrl: address } = useSettings();
  const { onDepositClose, onCardScan } = useDepositConfig();
  const user = useCurrentUser();
  const { type: theme } = useTheme();
  const { locale, lang } = useLocale();
  // This height excludes the on-screen keyboard, because the web page scrolls to the focused field only within its own
  // window.
  const { pageHeight = Infinity } = usePaymentFlow();
  const height = Math.min(useSafeContentHeight(BAR_HEIGHT), pageHeight);
  const system = useOperatingSystem();
  const currentStepAction = getCurrentStepAction(state);
  const payment = useWebPagePayment(!currentStepAction);
  const [, changeCache] = useCache();
  const page = useWebPageLoading();

  const followPayment = (isSending: boolean, outcome?: PaymentOutcome) => {
    payment.trackPayment(isSending, outcome);
    // The cached balances may be stale after any outcome.
    if (!isSending) changeCache({ type: CacheActionType.REMOVE, payload: { keys: [CacheKey.ACCOUNTS] } });
  };
  const { webViewRef, handleMessage, ...bridge } = useWebViewMessaging(address, ({ type, payload }, reply) => {
    switch (type) {
      case WebViewActionType.INIT:
        page.begin();
        reply({ type: NativeAppActionType.INIT, payload: { state, user, theme, locale } });
        break;
      case WebViewActionType.CLOSE:
      case WebViewActionType.LOGOUT:
        onDepositClose();
        break;
      case WebViewActionType.RESET:
        dispatch({ type: 'RESET' });
        break;
      case WebViewActionType.UPDATE: {
        const update = payload as WebPageUpdate;
        if (update.type === PAYMENT_UNDER_WAY) followPayment(update.payload, update.fate);
        else dispatch(update);
        break;
      }
      case WebViewActionType.CARD_SCAN:
        if (scansCards) onCardScan(String(payload));
        break;
      default:
    }
  });
  const update = (payload: DepositAction) => {
    if (webViewRef.current) bridge.dispatch({ type: NativeAppActionType.UPDATE, payload });
  };

  const sendCurrentStep = useEffectEvent(() => {
    if (currentStepAction) update(currentStepAction);
  });
  useEffect(() => sendCurrentStep(), [currentStepAction?.payload]);

  useHostEvents(({ type, payload }) => {
    if (!scansCards) return;
    if (type === HalvixActions.CARD_SCAN_FINISHED)
      update({ type: 'CARD_SCAN_COMPLETED', payload: payload as HostCardScanResult });
    else if (type === HalvixActions.APP_FOREGROUND) update({ type: 'SPREEDLY_CLEAR_CARD_PROFILES' });
  });

  if (page.hasFailed) return <LoadFailed onRetry={page.retry} />;
  return (
    <>
      {page.isLoading && (
        <View style={[styles.spinner, { marginTop: height / 2 }]}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      {payment.isTimedOut && (
        <View style={styles.notice}>
          <OutcomeUnknownWarning />
        </View>
      )}
      <View style={page.isLoading || payment.isTimedOut ? styles.hidden : { height }}>
        <WebView
          ref={webViewRef}
          title={lang(commonMessages.deposit)}
          source={{ uri: `${address}?platform=${system}&appType=${deviceInfo.bundleIdentifier}` }}
          onMessage={handleMessage}
          onLoad={page.show}
          onError={page.fail}
        />
      </View>
    </>
  );
}

/**
 * Reports the payment on the web page to the surrounding flow, so that the user can't leave during the payment. If the
 * page doesn't report an outcome within `PAGE_TIMEOUT_MS`, the outcome counts as unknown, and the user can leave. Errors
 * from other requests don't replace the receipt or the warning about an unknown outcome.
 */
function useWebPagePayment(isComplete: boolean) {
  const [state, setState] = useState<'paying' | 'timedOut'>();
  useEffect(() => (state === 'paying' ? runAfter(PAGE_TIMEOUT_MS, () => setState('timedOut')) : undefined), [state]);
  const { addPayment, addReceipt, onSendingChange } = usePaymentFlow();
  useNotifyWhile(state === 'paying', onSendingChange);
  const lockedUntil = useRef(0);
  const reportedOutcome = useRef<PaymentOutcome>(undefined);
  useEffect(
    () =>
      addPayment({
        isSending: () => getElapsedTime() < lockedUntil.current,
        getOutcome: () => (isComplete ? 'done' : reportedOutcome.current),
      }),
    [addPayment, isComplete],
  );
  // Must come after the effect above, so that its cleanup runs last. Closing the receipt has to clear the payment's
  // outcome, because the user has seen it.
  useEffect(() => (isComplete ? addReceipt() : undefined), [addReceipt, isComplete]);
  return {
    isTimedOut: state === 'timedOut',
    trackPayment: (isSending: boolean, outcome?: PaymentOutcome) => {
      lockedUntil.current = isSending ? getElapsedTime() + PAGE_TIMEOUT_MS : 0;
      reportedOutcome.current = isSending ? 'unknown' : outcome;
      setState(isSending ? 'paying' : undefined);
    },
  };
}

/**
 * Tracks whether the page has loaded. If it doesn't send a message before the timeout, loading counts as failed, even
 * if the web view has loaded another page instead.
 */
function useWebPageLoading() {
  const [isLoading, setIsLoading] = useState(true);
  const [hasBegun, setHasBegun] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const isWaiting = !hasBegun && !hasFailed;
  useEffect(() => (isWaiting ? runAfter(PAGE_TIMEOUT_MS, () => setHasFailed(true)) : undefined), [isWaiting]);
  return {
    isLoading,
    hasFailed,
    show: () => setIsLoading(false),
    begin: () => setHasBegun(true),
    fail: () => setHasFailed(!hasBegun),
    retry: () => {
      setIsLoading(true);
      setHasFailed(false);
    },
  };
}

const styles = StyleSheet.create({
  spinner: { alignItems: 'center' },
  hidden: { display: 'none' },
  notice: { padding: 2 * GridBasis },
});
