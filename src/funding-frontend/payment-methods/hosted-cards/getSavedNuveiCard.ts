import { type NuveiPaymentState } from '../state/otherPayments';

/** Returns a saved card's details, or undefined for a new card, because only the processor has its details. */
export function getSavedNuveiCard({ selectedCard: saved }: NuveiPaymentState) {
  return saved
    ? { brand: saved.card_type, lastFour: saved.card_number.slice(-4), savedCardId: saved.account_id }
    : undefined;
}
