import { useState } from 'react';
import { useLocale } from '~/design-system';
import { message } from '../../translations';

/** Outcome of a payment. If `unknown`, the payment may or may not have been executed. */
export type PaymentOutcome = 'done' | 'refused' | 'unknown';

/** Returns undefined if there was no payment or the user has closed its receipt. */
export type GetLastPaymentOutcome = () => PaymentOutcome | undefined;

export const paymentOutcomeMessages = {
  done: message('payment.outcomeDone'),
  refused: message('payment.outcomeRefused'),
  unknown: message('payment.outcomeUnknown'),
};

/**
 * Returns the message about the last payment's outcome. Pages that replace the payment flow show it, because users who
 * don't see the outcome might pay again.
 */
export function useLastPaymentOutcomeMessage(getLastPaymentOutcome?: GetLastPaymentOutcome) {
  const { lang } = useLocale();
  const [outcome] = useState(() => getLastPaymentOutcome?.());
  return outcome && lang(paymentOutcomeMessages[outcome]);
}
