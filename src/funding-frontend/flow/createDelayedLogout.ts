import { type FlowPayments } from './useFlowPayments';

/** A logout takes the flow away, so it waits until the customer has seen what became of a payment. */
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
    // Between a payment and its receipt neither is there.
    if (!hasOpenPayment() && (!outcome || outcome === 'refused')) end();
  };
  onReceiptClose(endUnlessOpen);
  return {
    logout: (to: Options) => {
      pendingLogout = () => logout(to);
      endUnlessOpen();
    },
    onSendingChange: (isSending: boolean) => {
      // That it begins may be told only after it was refused for want of a login, so this takes back no logout.
      if (!isSending) endUnlessOpen();
    },
    /** For whoever closes the flow. */
    end,
  };
}
