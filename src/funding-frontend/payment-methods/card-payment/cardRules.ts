import { type CardProfile, CardProfileStatus } from '../../bank-accounts/card-profiles/cardProfile';
import { type FundingRequestError } from '../../core/api/AjaxHandler';
import { type SavedCard } from './SavedCard';

/** Returns the confirmed cards in this currency, newest first and without duplicates. */
export function filterCards(cards: readonly SavedCard[], currency: string): SavedCard[] {
  const isSameCard = (one: SavedCard, other: SavedCard) =>
    one.card_number === other.card_number && one.card_type === other.card_type && one.expiry_date === other.expiry_date;
  return cards
    .filter((card) => card.status === 'confirmed' && card.currency === currency)
    .sort((one, other) => Number(other.account_id) - Number(one.account_id))
    .filter((card, index, sorted) => sorted.findIndex((other) => isSameCard(card, other)) === index);
}

/** Like `filterCards`, but also removes accounts that aren't cards, because Nuvei returns them as well. */
export const filterNuveiAccounts = (accounts: readonly SavedCard[], currency: string) =>
  filterCards(
    accounts.filter(({ card_number: number, option_id: option }) => !!number && !!option),
    currency,
  );

/** Whether the user has verified a saved card. */
export const checkCardVerified = (card: SavedCard, cardProfiles?: readonly CardProfile[] | null) =>
  !!cardProfiles?.some(
    ({ status, last_four_digits: lastFour }) =>
      status === CardProfileStatus.CONFIRMED && lastFour === card.card_number.slice(-4),
  );

/** Whether the user has verified a new card. */
export const hasConfirmedCardProfile = (
  card: { firstSix?: string; lastFour?: string } | null,
  cardProfiles?: readonly CardProfile[] | null,
) =>
  !!card &&
  !!cardProfiles?.some(
    ({ status, first_six_digits: firstSix, last_four_digits: lastFour }) =>
      status === CardProfileStatus.CONFIRMED && firstSix === card.firstSix && lastFour === card.lastFour,
  );

/** Whether the back end requires the card to be verified first. */
export const isCardUnverifiedError = ({ data }: FundingRequestError) => String(data?.code) === '1301';
