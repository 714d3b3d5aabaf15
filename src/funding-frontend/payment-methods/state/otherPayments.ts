/*
 * Holds the state of three multi-step payments: for each one, its step names, its starting slice,
 * its action types and a table of functions keyed by action type. The tables have the shape that
 * createSliceReducer takes: a function returns only the changed fields, which are merged over the
 * old slice, and an unknown type leaves the slice as it is. A type string must therefore match its
 * table key exactly, or the action is ignored without an error.
 */
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type SavedCard } from '../card-payment/SavedCard';

// PayPal

export const PaypalStep = {
  DEPOSIT_AMOUNT: 'PAYPAL_AMOUNT',
  PROCESSING: 'PAYPAL_PROCESSING',
  COMPLETE: 'PAYPAL_COMPLETE',
} as const;
/**
 * Union of the values above, so a step added to the object also extends the type.
 */
export type PaypalStep = (typeof PaypalStep)[keyof typeof PaypalStep];

export type PaypalPaymentState = {
  currentStep: PaypalStep;
  amount?: number;
  amountCurrency?: string;
  fee?: number;
  feeCurrency?: string;
  /** ID of the transfer in the back end. */
  transferId?: string | null;
  /** ID of the trading account that receives the money. */
  accountId?: number;
  account?: FundingTradingAccount;
};

export const initialPaypalPayment: PaypalPaymentState = { currentStep: PaypalStep.DEPOSIT_AMOUNT };

export const PaypalActionTypes = {
  SET_ACCOUNT: 'PAYPAL_SET_ACCOUNT',
  SET_TRANSACTION_DETAILS: 'PAYPAL_SET_TRANSACTION_DETAILS',
  SET_TRANSFER_ID: 'PAYPAL_SET_TRANSFER_ID',
  GO_TO_PROCESSING: 'PAYPAL_GO_TO_PROCESSING',
  PAYPAL_SHOW_COMPLETE_DEPOSIT: 'PAYPAL_SHOW_COMPLETE_DEPOSIT',
} as const;

export const paypalReducers = {
  PAYPAL_SET_ACCOUNT: (account: FundingTradingAccount) => ({ account }),
  // Merges whatever fields the payload has: `{ amount: 20, amountCurrency: 'EUR' }` leaves an
  // earlier fee in place, while a key that is present with the value undefined overwrites it.
  PAYPAL_SET_TRANSACTION_DETAILS: (details: Partial<PaypalPaymentState>) => details,
  PAYPAL_SET_TRANSFER_ID: (transferId: string) => ({ transferId }),
  PAYPAL_GO_TO_PROCESSING: () => ({ currentStep: PaypalStep.PROCESSING }),
  PAYPAL_SHOW_COMPLETE_DEPOSIT: () => ({ currentStep: PaypalStep.COMPLETE }),
};

// Virtual funds

export const GameStep = { INIT: 'GAME_INIT', CONFIRM: 'GAME_CONFIRM', COMPLETE: 'GAME_COMPLETE' } as const;
export type GameStep = (typeof GameStep)[keyof typeof GameStep];

export type GamePaymentState = { currentStep: GameStep; amount?: number };

export const initialGamePayment: GamePaymentState = { currentStep: GameStep.INIT };

export const GameActionTypes = {
  SET_TRANSACTION_DETAILS: 'GAME_SET_TRANSACTION_DETAILS',
  GAME_CONFIRM_DEPOSIT: 'GAME_CONFIRM_DEPOSIT',
  /** Other clients depend on this typo. */
  GAME_COMPLETE_DEPOSIT: 'GAME_OMPLETE_DEPOSIT',
  BACK_TO_INIT: 'BACK_TO_INIT',
} as const;

/**
 * Step changes keep the amount: `{ currentStep: 'GAME_CONFIRM', amount: 500 }` becomes `{
 * currentStep: 'GAME_INIT', amount: 500 }` on BACK_TO_INIT. That type has no prefix, and each
 * action reaches the reducers of all multi-step payments, so no other table may use the same key.
 */
export const gameReducers = {
  GAME_SET_TRANSACTION_DETAILS: (amount: number | undefined) => ({ amount }),
  GAME_CONFIRM_DEPOSIT: () => ({ currentStep: GameStep.CONFIRM }),
  GAME_OMPLETE_DEPOSIT: () => ({ currentStep: GameStep.COMPLETE }),
  BACK_TO_INIT: () => ({ currentStep: GameStep.INIT }),
};

// Cards through Nuvei

export const NuveiStep = { INIT: 'NUVEI_INIT', CONFIRM: 'NUVEI_CONFIRM', COMPLETE: 'NUVEI_COMPLETE' } as const;
export type NuveiStep = (typeof NuveiStep)[keyof typeof NuveiStep];

export type NuveiPaymentState = {
  currentStep: NuveiStep;
  amount?: number;
  /** Saved card, or null for a new one. */
  selectedCard: SavedCard | null;
};

export const initialNuveiPayment: NuveiPaymentState = { currentStep: NuveiStep.INIT, selectedCard: null };

export const NuveiActionTypes = {
  SET_AMOUNT: 'NUVEI_SET_AMOUNT',
  SET_CARD: 'NUVEI_SET_CARD',
  SHOW_CONFIRM_DEPOSIT: 'NUVEI_SHOW_CONFIRM_DEPOSIT',
  SHOW_COMPLETE_DEPOSIT: 'NUVEI_SHOW_COMPLETE_DEPOSIT',
  NUVEI_MOBILE_BACK: 'NUVEI_MOBILE_BACK',
} as const;

/**
 * NUVEI_MOBILE_BACK takes its target step from the payload: at NUVEI_CONFIRM, the payload
 * NUVEI_INIT leads back to the first step with amount and card kept.
 */
export const nuveiReducers = {
  NUVEI_SET_AMOUNT: (amount: number | undefined) => ({ amount }),
  NUVEI_SET_CARD: (selectedCard: SavedCard | null) => ({ selectedCard }),
  NUVEI_SHOW_CONFIRM_DEPOSIT: () => ({ currentStep: NuveiStep.CONFIRM }),
  NUVEI_SHOW_COMPLETE_DEPOSIT: () => ({ currentStep: NuveiStep.COMPLETE }),
  /** A completed deposit stays at its last step. */
  NUVEI_MOBILE_BACK: (currentStep: NuveiStep, slice: NuveiPaymentState) =>
    slice.currentStep === NuveiStep.COMPLETE ? {} : { currentStep },
};
