import { type CardProfile, CardProfileStatus } from '../../bank-accounts/card-profiles/cardProfile';
import { type WithdrawalCard } from '../methods/Draft';

/** The cards that can be paid in the currency: the newest first, and of cards that look the same only that. */
export function filterCards(cards: readonly WithdrawalCard[], currency: string): WithdrawalCard[] {
  const isTwin = (one: WithdrawalCard, other: WithdrawalCard) =>
    one.card_number === other.card_number && one.card_type === other.card_type && one.expiry_date === other.expiry_date;
  return cards
    .filter((card) => card.status === 'confirmed' && card.currency === currency)
    .sort((one, other) => Number(other.account_id) - Number(one.account_id))
    .filter((card, place, sorted) => sorted.findIndex((other) => isTwin(card, other)) === place);
}

/** Of this processor's accounts some aren't cards that can be paid. */
export const filterNuveiAccounts = (accounts: readonly WithdrawalCard[], currency: string) =>
  filterCards(
    accounts.filter(({ card_number: number, option_id: option }) => !!number && !!option),
    currency,
  );

/** Whether the user has shown the card to be theirs. */
export const checkCardVerified = (card: WithdrawalCard, cardProfiles?: readonly CardProfile[] | null) =>
  !!cardProfiles?.some(
    ({ status, last_four_digits: lastFour }) =>
      status === CardProfileStatus.CONFIRMED && lastFour === card.card_number.slice(-4),
  );
