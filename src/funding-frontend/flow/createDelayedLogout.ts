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
    // When a payment's step has closed but its receipt hasn't opened yet, neither is registered. The last outcome
    // therefore has to be checked as well.
    if (!hasOpenPayment() && (!outcome || outcome === 'refused')) end();
  };
  onReceiptClose(endUnlessOpen);
  return {
    logout: (to: Options) => {
      pendingLogout = () => logout(to);
      endUnlessOpen();
    },
    onSendingChange: (isSending: boolean) => {
      // Keeps a pending logout when a payment starts, because the payment itself may have requested it. If the session
      // has ended, that can happen before the start of the payment is reported here.
      if (!isSending) endUnlessOpen();
    },
    /** Runs a delayed logout immediately, because the flow is being closed. */
    end,
  };
}
