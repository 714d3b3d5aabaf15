import { type FlowPayments } from './useFlowPayments';

/** Delays a logout until the user has seen the outcome of a payment, because the logout closes the flow. */
export function createDelayedLogout<Options>(
  { hasOpenPayment, getLastOutcome, onReceiptClose }: FlowPayments,
  logout: (to: Options) => unknown,
) {
  let pendingLogout: (() => unknown) | undefined;
  const end = () => {
    const runLogout = pendingLogout;
    pendingLogout = undefined;
    runLogout?.();
  };
  const endUnlessOpen = () => {
    const outcome = getLastOutcome();
    // Between a payment and its receipt, neither is registered, so the last outcome has to be checked as well.
    if (!hasOpenPayment() && (!outcome || outcome === 'refused')) end();
  };
  onReceiptClose(endUnlessOpen);
  return {
    logout: (to: Options) => {
      pendingLogout = () => logout(to);
      endUnlessOpen();
    },
    onSendingChange: (isSending: boolean) => {
      // After a refusal with status 401, the start of the payment may only be reported once the logout has been
      // requested. This late report must not cancel the logout.
      if (!isSending) endUnlessOpen();
    },
    /** Runs a delayed logout immediately, because the flow is being closed. */
    end,
  };
}
