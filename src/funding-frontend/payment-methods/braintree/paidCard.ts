import { type PaidCard } from '../card-payment/CardSummary';
import { type DepositState } from '../state/depositState';

/** The card as the processor's form has described it. */
export const paidCard = ({ creditCardPayment: { cardDetails } }: DepositState): PaidCard => ({
  brand: cardDetails?.cardType,
  lastFour: cardDetails?.lastFour,
});
