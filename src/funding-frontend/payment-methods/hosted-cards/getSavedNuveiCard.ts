import { type NuveiPaymentState } from '../state/otherPayments';

/** Returns the details of a saved card. Returns undefined for a new card, whose details only the processor has. */
export function getSavedNuveiCard({ selectedCard: saved }: NuveiPaymentState) {
  return saved
    ? { brand: saved.card_type, lastFour: saved.card_number.slice(-4), savedCardId: saved.account_id }
    : undefined;
}
