import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { checkCardVerified, hasConfirmedCardProfile } from '../card-payment/cardRules';
import { type DepositAction } from '../state/depositState';
import { type SpreedlyPaymentState } from '../state/spreedlyPayment';

type SelectedCard = Pick<SpreedlyPaymentState, 'spreedlySelectedCard' | 'cardDetails'>;

/** Whether the user has verified the card. Always true if the division doesn't use card profiles. */
export function isCardVerified(
  { spreedlySelectedCard: saved, cardDetails }: SelectedCard,
  profiles?: CardProfile[] | null,
) {
  if (profiles === null) return true;
  return saved ? checkCardVerified(saved, profiles) : hasConfirmedCardProfile(cardDetails, profiles);
}

/** Returns the action that opens the confirmation step with the selected card. */
export const getConfirmDepositAction = ({ spreedlySelectedCard: saved }: SelectedCard): DepositAction => ({
  type: saved ? 'SPREEDLY_SHOW_CONFIRM_DEPOSIT' : 'SPREEDLY_SHOW_CONFIRM_DEPOSIT_WITH_NEW_CARD',
});

/** Returns the selected card's details, with the ID or token needed to charge it. */
export function getSpreedlyCard({ spreedlySelectedCard: saved, cardDetails }: SelectedCard) {
  return saved
    ? { brand: saved.card_type, lastFour: saved.card_number.slice(-4), savedCardId: saved.account_id }
    : { brand: cardDetails?.cardType, lastFour: cardDetails?.lastFour, token: cardDetails?.token };
}
