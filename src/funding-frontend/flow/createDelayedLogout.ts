import { type FlowPayments } from './useFlowPayments';

/** A logout takes the flow away, so it waits until the customer has seen what became of a payment. */
export function createDelayedLogout<Options>(
  { areOpen, lastPayment, followReceipts }: FlowPayments,
  logout: (to: Options) => unknown,
) {
  let asked: (() => unknown) | undefined;
  const end = () => {
    const logoutNow = asked;
    asked = undefined;
    logoutNow?.();
  };
  const endUnlessOpen = () => {
    const fate = lastPayment();
    // Between a payment and its receipt neither is there.
    if (!areOpen() && (!fate || fate === 'refused')) end();
  };
  followReceipts(endUnlessOpen);
  return {
    logout: (to: Options) => {
      asked = () => logout(to);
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
