import { useState } from 'react';
import { getElapsedTime } from '~/platform/clock';
import { type PaymentOutcome } from '../core/pages/lastPaymentOutcome';
import { type FlowPayment } from './PaymentFlowContext';

/** Tracks the payments in the steps of a flow. The flow checks them before the user can leave a step. */
export function useFlowPayments() {
  const [payments] = useState(createFlowPayments);
  return payments;
}

export type FlowPayments = ReturnType<typeof createFlowPayments>;

/**
 * Time in milliseconds for which the user can't leave the flow after an unknown outcome, so that they notice the
 * warning.
 */
export const MIN_READING_TIME_MS = 600;

/** A payment in flight counts as unknown, because a user who leaves now won't see its outcome. */
const getPaymentOutcome = ({ isSending, getOutcome }: FlowPayment) => (isSending() ? 'unknown' : getOutcome?.());

export function createFlowPayments() {
  const payments = new Set<FlowPayment>();
  let receipts = 0;
  /** Outcome of the last payment whose step has been closed. */
  let lastOutcome: PaymentOutcome | undefined;
  let unreadUntil = 0;
  let onReceiptClosed = () => {};
  const getOutcomes = () => [...payments].map(getPaymentOutcome);
  const isSending = () => [...payments].some((payment) => payment.isSending());
  /**
   * Whether a payment has to stay visible. If an error replaced it, the user wouldn't see its outcome and might pay
   * again.
   */
  const hasOpenPayment = () =>
    isSending() || receipts > 0 || getOutcomes().some((outcome) => outcome === 'done' || outcome === 'unknown');
  const addPayment = (payment: FlowPayment) => {
    payments.add(payment);
    lastOutcome = undefined;
    return () => {
      lastOutcome = getPaymentOutcome(payment) ?? lastOutcome;
      payments.delete(payment);
    };
  };
  const addReceipt = () => {
    receipts += 1;
    return () => {
      receipts -= 1;
      // The user has seen the receipt, so the outcome doesn't have to be shown again.
      lastOutcome = undefined;
      onReceiptClosed();
    };
  };
  const getLastOutcome = () => getOutcomes().findLast((outcome) => outcome) ?? lastOutcome;
  return {
    /** Functions that steps access through `PaymentFlowContext`. */
    flow: { addPayment, addReceipt, isPaymentOpen: hasOpenPayment, getLastPaymentOutcome: getLastOutcome },
    isSending,
    isUnknown: () => [...payments].some((payment) => payment.getOutcome?.() === 'unknown'),
    hasOpenPayment,
    onSendingChange: (isSending: boolean) => {
      if (!isSending) unreadUntil = getElapsedTime() + MIN_READING_TIME_MS;
    },
    /** Whether the warning about an unknown outcome has appeared so recently that the user can't have read it yet. */
    isUnread: () => getLastOutcome() === 'unknown' && getElapsedTime() < unreadUntil,
    /** Sets the listener for closed receipts. */
    onReceiptClose: (listener: () => void) => {
      onReceiptClosed = listener;
    },
    getLastOutcome,
  };
}
