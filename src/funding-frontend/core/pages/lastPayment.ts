import { useState } from 'react';
import { useLocale } from '~/design-system';
import { message } from '../../translations';

/** What became of a payment. */
export type PaymentFate = 'done' | 'refused' | 'unknown';

/** Gives nothing where no payment was made, or the customer has seen what became of it. */
export type TellLastPayment = () => PaymentFate | undefined;

export const fateMessages = {
  done: message('payment.outcomeDone'),
  refused: message('payment.outcomeRefused'),
  unknown: message('payment.outcomeUnknown'),
};

/** For a page that takes the place of a flow: whoever doesn't see what became of a payment makes it again. */
export function useLastPayment(tell?: TellLastPayment) {
  const { lang } = useLocale();
  const [fate] = useState(() => tell?.());
  return fate && lang(fateMessages[fate]);
}
