import { useState } from 'react';
import { useLocale } from '~/design-system';
import { message } from '../../translations';

/** What became of a payment. */
export type PaymentOutcome = 'done' | 'refused' | 'unknown';

/** Gives nothing where no payment was made, or the customer has seen what became of it. */
export type GetLastPaymentOutcome = () => PaymentOutcome | undefined;

export const paymentOutcomeMessages = {
  done: message('payment.outcomeDone'),
  refused: message('payment.outcomeRefused'),
  unknown: message('payment.outcomeUnknown'),
};

/** For a page that takes the place of a flow: whoever doesn't see what became of a payment makes it again. */
export function useLastPaymentMessage(getLastPaymentOutcome?: GetLastPaymentOutcome) {
  const { lang } = useLocale();
  const [outcome] = useState(() => getLastPaymentOutcome?.());
  return outcome && lang(paymentOutcomeMessages[outcome]);
}
