import { type HostCardScanResult } from '~/app-shell/host-messages';
import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { type SavedCard } from '../card-payment/SavedCard';
import { createActionTypes } from './slices';

export const SpreedlyStep = {
  INIT: 'SPREEDLY_INIT',
  VERIFY: 'SPREEDLY_VERIFY',
  CONFIRM: 'SPREEDLY_CONFIRM',
  COMPLETE: 'SPREEDLY_COMPLETE',
} as const;
export type SpreedlyStep = (typeof SpreedlyStep)[keyof typeof SpreedlyStep];

/** Details entered so far for a new card. */
export type SpreedlyCardDetails = {
  cardHolderName?: string;
  validCardHolderName?: boolean;
  expirationDate?: string;
  validExpirationDate?: boolean;
  cardType?: string;
  firstSix?: string;
  lastFour?: string;
  token?: string;
  validNumber?: boolean;
  validCvv?: boolean;
};

export type SpreedlyPaymentState = {
  currentStep: SpreedlyStep;
  environmentKey: string | null;
  amount?: number;
  cardDetails: SpreedlyCardDetails | null;
  /** Saved card, or null for a new one. */
  spreedlySelectedCard: SavedCard | null;
  remainingContribution: number | null;
  cardProfiles: CardProfile[] | null;
  cardScanResult: HostCardScanResult | null;
  /** Version of the processor's form that this client supports. Divisions may require a newer one. */
  spreedlyHalvixVersion?: number;
};

export const initialSpreedlyPayment: SpreedlyPaymentState = {
  currentStep: SpreedlyStep.INIT,
  environmentKey: null,
  cardDetails: null,
  spreedlySelectedCard: null,
  remainingContribution: null,
  cardProfiles: null,
  cardScanResult: null,
  spreedlyHalvixVersion: 3,
};

type Slice = SpreedlyPaymentState;
const updateCardDetails = ({ cardDetails }: Slice, more: SpreedlyCardDetails) => ({
  cardDetails: { ...cardDetails, ...more },
});

export const spreedlyReducers = {
  SPREEDLY_SET_ENVIRONMENT_KEY: (environmentKey: string) => ({ environmentKey }),
  SPREEDLY_SET_AMOUNT: (amount: number | undefined) => ({ amount }),
  SPREEDLY_SET_CARD_HOLDER_NAME: (
    { cardHolderName, valid }: { cardHolderName: string; valid: boolean },
    slice: Slice,
  ) => updateCardDetails(slice, { cardHolderName, validCardHolderName: valid }),
  SPREEDLY_SET_CARD_EXPIRATION_DATE: ({ date, valid }: { date: string; valid: boolean }, slice: Slice) =>
    updateCardDetails(slice, { expirationDate: date, validExpirationDate: valid }),
  SPREEDLY_SET_CARD_DETAILS: (
    { cardType, firstSix, lastFour, token }: Pick<SpreedlyCardDetails, 'cardType' | 'firstSix' | 'lastFour' | 'token'>,
    slice: Slice,
  ) => updateCardDetails(slice, { cardType, firstSix, lastFour, token }),
  SPREEDLY_SET_VALIDATION_RESULT: (
    { cardType, validNumber, validCvv }: Pick<SpreedlyCardDetails, 'cardType' | 'validNumber' | 'validCvv'>,
    slice: Slice,
  ) => updateCardDetails(slice, { cardType, validNumber, validCvv }),
  SPREEDLY_SET_SPREEDLY_CARD: (card: SavedCard | null) => ({
    spreedlySelectedCard: card && { ...card },
    cardDetails: null,
  }),
  SPREEDLY_SHOW_INIT: () => ({ currentStep: SpreedlyStep.INIT }),
  SPREEDLY_SET_REMAINING_CONTRIBUTION: (remainingContribution: number | null) => ({ remainingContribution }),
  SPREEDLY_SHOW_CONFIRM_DEPOSIT: () => ({ currentStep: SpreedlyStep.CONFIRM, cardDetails: null }),
  SPREEDLY_SHOW_CONFIRM_DEPOSIT_WITH_NEW_CARD: () => ({ currentStep: SpreedlyStep.CONFIRM }),
  SPREEDLY_SHOW_COMPLETE_DEPOSIT: () => ({ currentStep: SpreedlyStep.COMPLETE }),
  /**
   * The app sends its current step to the page, even if the page itself has just reported this step. An unchanged step
   * is therefore ignored. A completed deposit stays at its last step. When the user returns to the first step, the card
   * details are cleared, because the card has to be entered again.
   */
  SPREEDLY_MOBILE_BACK: (currentStep: SpreedlyStep, slice: Slice) =>
    slice.currentStep === SpreedlyStep.COMPLETE || slice.currentStep === currentStep
      ? {}
      : { currentStep, ...(currentStep === SpreedlyStep.INIT && { cardDetails: null }) },
  SPREEDLY_SET_CARD_PROFILES: ({ cardProfiles }: { cardProfiles: CardProfile[] }) => ({ cardProfiles }),
  SPREEDLY_CLEAR_CARD_PROFILES: () => ({ cardProfiles: null }),
  /** Clears the host's last scan result, so that it isn't treated as a new one. */
  SPREEDLY_SHOW_VERIFY_CARD: () => ({ currentStep: SpreedlyStep.VERIFY, cardScanResult: null }),
  CARD_SCAN_COMPLETED: (cardScanResult: HostCardScanResult) => ({ cardScanResult }),
  SPREEDLY_CLEAR_CARD_SCAN: () => ({ cardScanResult: null }),
};

const { CARD_SCAN_COMPLETED, ...types } = createActionTypes(spreedlyReducers);
export const SpreedlyActionTypes = { ...types, SPREEDLY_CARD_SCAN_COMPLETED: CARD_SCAN_COMPLETED };
