import { useEffect, useEffectEvent, useState } from 'react';
import { type Locale, type Theme } from '~/design-system/funding';
import { type FundingUser } from '../../core/user/FundingUser';
import { createDelayedLogout } from '../../flow/createDelayedLogout';
import { useFlowPayments } from '../../flow/useFlowPayments';
import { type DepositAction, type DepositState } from '../../payment-methods/state/depositState';
import { NuveiStep } from '../../payment-methods/state/otherPayments';
import { SpreedlyStep } from '../../payment-methods/state/spreedlyPayment';
import {
  NativeAppActionType,
  PAYMENT_UNDER_WAY,
  type WebPageUpdate,
  WebViewActionType,
} from '../../payment-methods/web-view/messages';
import { useNativeAppMessaging } from '../../payment-methods/web-view/useNativeAppMessaging';

/** Data that the app sends to the page once the page has loaded. */
export type DepositHandover = { state: DepositState; user: FundingUser; theme: Theme; locale: Locale };

const backActionTypes: readonly string[] = [
  'SPREEDLY_MOBILE_BACK',
  'NUVEI_MOBILE_BACK',
] satisfies DepositAction['type'][];

const firstSteps: readonly unknown[] = [SpreedlyStep.INIT, NuveiStep.INIT];

/**
 * Connects the deposit page in the web view to the app, so that the page can continue a deposit that was started there.
 */
export function useWebViewDeposit() {
  const [handover, setHandover] = useState<DepositHandover>();
  const [updates, setUpdates] = useState<readonly DepositAction[]>([]);
  /**
   * Whether the app has to reset the deposit. After an unknown outcome, going back would let the user send the same
   * payment again.
   */
  const [needsReset, setNeedsReset] = useState(false);
  const payments = useFlowPayments();

  const app = useNativeAppMessaging(({ type, payload }) => {
    if (type === NativeAppActionType.INIT) setHandover(payload as DepositHandover);
    if (type !== NativeAppActionType.UPDATE) return;
    const action = payload as DepositAction;
    const isStepBack = backActionTypes.includes(action.type);
    if (isStepBack && payments.isSending()) return;
    if (isStepBack && firstSteps.includes(action.payload) && payments.isUnknown()) setNeedsReset(true);
    else setUpdates((earlier) => [...earlier, action]);
  });
  const { dispatch, isWebView } = app;
  const begin = useEffectEvent(() => dispatch({ type: WebViewActionType.INIT }));
  useEffect(() => {
    if (isWebView) begin();
  }, [isWebView]);
  useEffect(() => {
    if (needsReset) dispatch({ type: WebViewActionType.RESET });
  }, [needsReset, dispatch]);

  const [flow] = useState(() => {
    const update = (payload: WebPageUpdate) => dispatch({ type: WebViewActionType.UPDATE, payload });
    const close = () => dispatch({ type: WebViewActionType.CLOSE });
    /**
     * The app closes the deposit when it receives the logout message, so the message is delayed until the user has seen
     * the outcome of a payment.
     */
    const session = createDelayedLogout(payments, () => dispatch({ type: WebViewActionType.LOGOUT }));
    return {
      update,
      close,
      logout: session.logout,
      paymentFlow: {
        // No-op, because the app shows the navigation bar.
        setNavigationBar: () => undefined,
        ...payments.flow,
        onSendingChange: (isSending: boolean) => {
          const outcome = isSending ? undefined : payments.getLastOutcome();
          update({ type: PAYMENT_UNDER_WAY, payload: isSending, fate: outcome === 'done' ? undefined : outcome });
          session.onSendingChange(isSending);
        },
        close,
      },
    };
  });
  return { ...app, ...flow, handover, updates, isPaymentOpen: payments.hasOpenPayment };
}
export type WebViewDeposit = ReturnType<typeof useWebViewDeposit>;
