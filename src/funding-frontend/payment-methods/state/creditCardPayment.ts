/*
 * Defines the state of a credit card deposit and the changes that its actions make. Loading the
 * card profiles decides whether the deposit begins with the verification of a card or with the
 * amount. Each function returns only the fields that change, so an amount is still known at later
 * steps, where it decides what going back from the verification does.
 */
import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { createActionTypes } from './slices';

export const CreditCardStep = {
  INIT: 'CC_INIT',
  VERIFY_CARD: 'CC_VERIFY_CARD',
  DEPOSIT_AMOUNT: 'CC_DEPOSIT_AMOUNT',
  CARD_DETAILS: 'CC_CARD_DETAILS',
  CONFIRM: 'CC_CONFIRM',
  COMPLETE: 'CC_COMPLETE',
} as const;
export type CreditCardStep = (typeof CreditCardStep)[keyof typeof CreditCardStep];

/** Card details from the processor's form. */
export type CardDetails = { cardType: string; lastFour: string; expirationMonth: string; expirationYear: string };

export type CreditCardPaymentState = {
  currentStep: CreditCardStep;
  /** Null if the division doesn't use card profiles. */
  cardProfiles: CardProfile[] | null;
  amount?: number;
  cardDetails: CardDetails | null;
  /** Single-use card token. */
  nonce: string | null;
  /** Token that opens the processor's form. */
  token: string | null;
  /** Remaining card allowance for this month. Undefined if there is no limit. */
  remainingContribution?: number | null;
  deviceData: string | null;
};

/**
 * The empty values differ on purpose. `cardProfiles` begins as an empty list because null means
 * that the division has no profiles, and `remainingContribution` begins as null because undefined
 * means that there is no limit.
 */
export const initialCreditCardPayment: CreditCardPaymentState = {
  currentStep: CreditCardStep.INIT,
  cardProfiles: [],
  cardDetails: null,
  nonce: null,
  token: null,
  remainingContribution: null,
  deviceData: null,
};

type LoadedProfiles = { cardProfiles: CardProfile[]; hasConfirmedCard: boolean; isCardProfilesEnabled: boolean };
type SelectedCard = Pick<CreditCardPaymentState, 'cardDetails' | 'nonce' | 'deviceData'>;

export const creditCardReducers = {
  CC_SET_BRAINTREE_TOKEN: (token: string) => ({ token }),
  CC_SET_REMAINING_CONTRIBUTION: (remainingContribution: number | undefined) => ({ remainingContribution }),
  // With profiles enabled and no confirmed card, the next step is `CC_VERIFY_CARD`. With a
  // confirmed card it is `CC_DEPOSIT_AMOUNT`. Without profiles it is also `CC_DEPOSIT_AMOUNT`,
  // whatever `hasConfirmedCard` says, and the list becomes null.
  CC_SET_CARD_PROFILES: ({ cardProfiles, hasConfirmedCard, isCardProfilesEnabled }: LoadedProfiles) => ({
    cardProfiles: isCardProfilesEnabled ? cardProfiles : null,
    currentStep:
      isCardProfilesEnabled && !hasConfirmedCard ? CreditCardStep.VERIFY_CARD : CreditCardStep.DEPOSIT_AMOUNT,
  }),
  CC_SHOW_VERIFY_CARD: () => ({ currentStep: CreditCardStep.VERIFY_CARD }),
  CC_SET_AMOUNT: (amount: number | undefined) => ({ amount }),
  CC_SHOW_CARD_DETAILS: () => ({ currentStep: CreditCardStep.CARD_DETAILS }),
  // Replaces all three values at once, so a nonce is never combined with the details of a card
  // that was entered earlier.
  CC_SHOW_CONFIRM_DEPOSIT: ({ cardDetails, nonce, deviceData }: SelectedCard) => ({
    currentStep: CreditCardStep.CONFIRM,
    cardDetails,
    nonce,
    deviceData,
  }),
  CC_SHOW_COMPLETE_DEPOSIT: () => ({ currentStep: CreditCardStep.COMPLETE }),
};

export const CreditCardActionTypes = createActionTypes(creditCardReducers);
