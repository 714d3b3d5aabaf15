import { useState } from 'react';
import { elapsed } from '~/platform/clock';
import { type PaymentFate } from '../core/pages/lastPayment';
import { type FlowPayment } from './FlowContext';

/** The payments of the steps inside a frame, which asks them before it leads anywhere else. */
export function useFramedPayments() {
  const [framed] = useState(createFramedPayments);
  return framed;
}

export type FramedPayments = ReturnType<typeof createFramedPayments>;

/** Whoever presses sooner than this after an outcome has come hasn't read it. */
export const READING_MS = 600;

/** Whoever leaves while the money is on its way can't know whether it arrives. */
const fateOf = ({ isSending, fate }: FlowPayment) => (isSending() ? 'unknown' : fate?.());

export function createFramedPayments() {
  const payments = new Set<FlowPayment>();
  let receipts = 0;
  /** Of the last payment whose step is gone. */
  let last: PaymentFate | undefined;
  let unreadUntil = 0;
  let onReceiptLeft = () => {};
  const fates = () => [...payments].map(fateOf);
  const isSending = () => [...payments].some((payment) => payment.isSending());
  /** What else fails must not take away a payment: whoever doesn't see what became of it makes it again. */
  const areOpen = () => isSending() || receipts > 0 || fates().some((fate) => fate === 'done' || fate === 'unknown');
  const addPayment = (payment: FlowPayment) => {
    payments.add(payment);
    last = undefined;
    return () => {
      last = fateOf(payment) ?? last;
      payments.delete(payment);
    };
  };
  const addReceipt = () => {
    receipts += 1;
    return () => {
      receipts -= 1;
      // Whoever has seen it needs no other word of the payment.
      last = undefined;
      onReceiptLeft();
    };
  };
  const lastPayment = () => fates().findLast((fate) => fate) ?? last;
  return {
    /** For the steps. */
    flow: { addPayment, addReceipt, isPaymentOpen: areOpen, lastPayment },
    isSending,
    isUnknown: () => [...payments].some((payment) => payment.fate?.() === 'unknown'),
    areOpen,
    onSendingChange: (isSending: boolean) => {
      if (!isSending) unreadUntil = elapsed() + READING_MS;
    },
    /** The outcome of the last one turns out to be unknown at this moment. */
    isUnread: () => lastPayment() === 'unknown' && elapsed() < unreadUntil,
    /** For what waits until the customer has seen a receipt. */
    followReceipts: (hear: () => void) => {
      onReceiptLeft = hear;
    },
    lastPayment,
  };
}
