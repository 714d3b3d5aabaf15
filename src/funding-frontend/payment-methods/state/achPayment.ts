/*
 * Defines the state of an ACH deposit and the changes that move it from step to step. The keys of
 * the reducer table are the action types, and each function returns only the fields that it
 * changes, so the amount is kept when the step changes.
 */
import { createActionTypes } from './slices';

export const AchStep = {
  INIT: 'ACH_INIT',
  UPLOAD_DOCUMENTS: 'ACH_UPLOAD_DOCUMENTS',
  DEPOSIT_AMOUNT: 'ACH_DEPOSIT_AMOUNT',
  CONFIRM: 'ACH_CONFIRM',
  COMPLETE: 'ACH_COMPLETE',
} as const;
export type AchStep = (typeof AchStep)[keyof typeof AchStep];

export type AchPaymentState = {
  currentStep: AchStep;
  amount?: number;
  /** Remaining instant credit before and after this deposit. */
  remainingCreditBeforeDeposit: number | null;
  remainingCreditAfterDeposit: number | null;
  createdAt: string | null;
};

export const initialAchPayment: AchPaymentState = {
  currentStep: AchStep.INIT,
  remainingCreditBeforeDeposit: null,
  remainingCreditAfterDeposit: null,
  createdAt: null,
};

type AchDepositResult = Pick<AchPaymentState, 'remainingCreditAfterDeposit' | 'createdAt'>;

export const achReducers = {
  ACH_SHOW_DEPOSIT_AMOUNT: () => ({ currentStep: AchStep.DEPOSIT_AMOUNT }),
  ACH_SHOW_UPLOAD_DOCUMENTS: () => ({ currentStep: AchStep.UPLOAD_DOCUMENTS }),
  ACH_SET_AMOUNT: (amount: number | undefined) => ({ amount }),
  ACH_SET_REMAINING_CREDIT_BEFORE_DEPOSIT: (remainingCreditBeforeDeposit: number | null) => ({
    remainingCreditBeforeDeposit,
  }),
  ACH_SHOW_CONFIRM_DEPOSIT: () => ({ currentStep: AchStep.CONFIRM }),
  // Stores the result together with the step, so the last page is never rendered with the credit
  // and creation time still missing from the state.
  ACH_SHOW_COMPLETE_DEPOSIT: ({ remainingCreditAfterDeposit, createdAt }: AchDepositResult) => ({
    currentStep: AchStep.COMPLETE,
    remainingCreditAfterDeposit,
    createdAt,
  }),
};

export const AchActionTypes = createActionTypes(achReducers);
