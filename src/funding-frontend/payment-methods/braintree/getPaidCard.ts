import { type PaidCard } from '../card-payment/CardDepositSummary';
import { type DepositState } from '../state/depositState';

/** Returns the card details from the processor's form. */
export const getPaidCard = ({ creditCardPayment: { cardDetails } }: DepositState): PaidCard => ({
  brand: cardDetails?.cardType,
  lastFour: cardDetails?.lastFour,
});
