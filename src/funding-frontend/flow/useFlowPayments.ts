import { useState } from 'react';
import { getElapsedTime } from '~/platform/clock';
import { type PaymentOutcome } from '../core/pages/lastPaymentOutcome';
import { type FlowPayment } from './PaymentFlowContext';

/** The payments of the steps inside a frame, which asks them before it leads anywhere else. */
export function useFlowPayments() {
  const [payments] = useState(createFlowPayments);
  return payments;
}

export type FlowPayments = ReturnType<typeof createFlowPayments>;

/** Whoever presses sooner than this after an outcome has come hasn't read it. */
export const MIN_READING_TIME_MS = 600;

/** Whoever leaves while the money is on its way can't know whether it arrives. */
const getPaymentOutcome = ({ isSending, getOutcome }: FlowPayment) => (isSending() ? 'unknown' : getOutcome?.());

export function createFlowPayments() {
  const payments = new Set<FlowPayment>();
  let receipts = 0;
  /** Of the last payment whose step is gone. */
  let lastOutcome: PaymentOutcome | undefined;
  let unreadUntil = 0;
  let onReceiptClosed = () => {};
  const getOutcomes = () => [...payments].map(getPaymentOutcome);
  const isSending = () => [...payments].some((payment) => payment.isSending());
  /** What else fails must not take away a payment: whoever doesn't see what became of it makes it again. */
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
      // Whoever has seen it needs no other word of the payment.
      lastOutcome = undefined;
      onReceiptClosed();
    };
  };
  const getLastOutcome = () => getOutcomes().findLast((outcome) => outcome) ?? lastOutcome;
  return {
    /** For the steps. */
    flow: { addPayment, addReceipt, isPaymentOpen: hasOpenPayment, getLastPaymentOutcome: getLastOutcome },
    isSending,
    isUnknown: () => [...payments].some((payment) => payment.getOutcome?.() === 'unknown'),
    hasOpenPayment,
    onSendingChange: (isSending: boolean) => {
      if (!isSending) unreadUntil = getElapsedTime() + MIN_READING_TIME_MS;
    },
    /** The outcome of the last one turns out to be unknown at this moment. */
    isUnread: () => getLastOutcome() === 'unknown' && getElapsedTime() < unreadUntil,
    /** For what waits until the customer has seen a receipt. */
    onReceiptClose: (listener: () => void) => {
      onReceiptClosed = listener;
    },
    getLastOutcome,
  };
}
