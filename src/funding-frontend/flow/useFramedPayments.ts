import { useState } from 'react';
import { type FlowPayment } from './FlowContext';

/** The payments of the steps inside a frame, which asks them before it leads anywhere else. */
export function useFramedPayments() {
  const [framed] = useState(createFramedPayments);
  return framed;
}

function createFramedPayments() {
  const payments = new Set<FlowPayment>();
  let isLastUnsettled = false;
  const isSending = () => [...payments].some((payment) => payment.isSending());
  const isUnknown = () => [...payments].some((payment) => payment.isUnknown?.());
  return {
    addPayment: (payment: FlowPayment) => {
      payments.add(payment);
      isLastUnsettled = false;
      return () => {
        isLastUnsettled = payment.isUnknown?.() ?? false;
        payments.delete(payment);
      };
    },
    isSending,
    isUnknown,
    /** What else fails must not take away a payment: whoever doesn't see what became of it makes it again. */
    areOpen: () => isSending() || isUnknown(),
    /** Whether the step of a payment is gone of which nobody knows what became. */
    isLastUnsettled: () => isLastUnsettled,
  };
}
