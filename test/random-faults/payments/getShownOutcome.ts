import { paymentFlows } from './paymentFlows';
import { isTextShown } from './userActions';
import { type PaymentIntent } from './createPaymentScenario';

export const unconfirmedMessage = /We could not confirm this transaction/;
const unknownOutcomeMessage = /We could not confirm this transaction|check your transaction status/;

/** Returns the payment outcome that the screen shows, or undefined if there is none yet. */
export function getShownOutcome(intent: PaymentIntent): 'done' | 'unknown' | undefined {
  if (paymentFlows[intent.flow].isDone(intent)) return 'done';
  return isTextShown(unknownOutcomeMessage) ? 'unknown' : undefined;
}
