import { type PaidCard } from '../card-payment/CardDepositSummary';
import { type DepositState } from '../state/depositState';

/** The card as the processor's form has described it. */
export const getPaidCard = ({ creditCardPayment: { cardDetails } }: DepositState): PaidCard => ({
  brand: cardDetails?.cardType,
  lastFour: cardDetails?.lastFour,
});
