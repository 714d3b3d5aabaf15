import { type NuveiPaymentState } from '../state/otherPayments';

/** What is told of the chosen card. Of a new one only the processor knows. */
export function getSavedNuveiCard({ selectedCard: saved }: NuveiPaymentState) {
  return saved
    ? { brand: saved.card_type, lastFour: saved.card_number.slice(-4), savedCardId: saved.account_id }
    : undefined;
}
