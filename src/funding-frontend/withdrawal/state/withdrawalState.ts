/*
 * Combines the initial selections and the steps of the chosen method into one withdrawal state.
 * Each action passes through the details reducer and a small state machine, which leads from the
 * optional ownership check over details and card verification to confirmation and completion. What
 * the user enters travels along in the step's choice, and the amounts are added on confirmation.
 * Components read the result through the two getters at the end, which throw if they are called
 * too early.
 */
import { type Dispatch } from 'react';
import { type CardProfile } from '../../bank-accounts/card-profiles/cardProfile';
import { getLatestAccount } from '../../core/accounts/FundingTradingAccount';
import { type WithdrawalDraft, type WithdrawalRequest, type WithdrawalSelection } from '../methods/WithdrawalDraft';
import { withdrawalMethods } from '../methods/withdrawalMethods';
import {
  initialWithdrawalDetails,
  isExistingBankAccount,
  type WithdrawalDetails,
  type WithdrawalDetailsAction,
  withdrawalDetailsReducer,
  WithdrawalFlowStep,
} from './withdrawalDetails';

type WithdrawalAmounts = { amount: number; fee: number };

/** Current step of the selected withdrawal method. */
export type WithdrawalMethodStep =
  /** Checks whether the bank account is known to belong to the user. */
  | { name: 'ownership' }
  | { name: 'upload' }
  | { name: 'details'; choice: WithdrawalSelection }
  | { name: 'verify'; choice: WithdrawalSelection }
  | { name: 'confirm'; choice: WithdrawalSelection; amounts: WithdrawalAmounts; isOutcomeUnknown?: boolean }
  | { name: 'complete'; choice: WithdrawalSelection; amounts: WithdrawalAmounts; referenceId: string };

/**
 * methodStep is null until GO_TO_PAYMENT creates the first step, and again after a return to the
 * initial selection.
 */
export type WithdrawalState = { withdrawalDetails: WithdrawalDetails; methodStep: WithdrawalMethodStep | null };

export const initialState: WithdrawalState = { withdrawalDetails: initialWithdrawalDetails, methodStep: null };

type WithdrawalMethodAction =
  | { type: 'OWNERSHIP_CHECKED'; payload: boolean }
  | { type: 'DOCUMENT_UPLOADED' }
  | { type: 'SET_CHOICE'; payload: WithdrawalSelection }
  | { type: 'SHOW_VERIFY_CARD' }
  | { type: 'SHOW_CARD_DETAILS'; payload?: { cardProfiles: readonly CardProfile[] } }
  | { type: 'CONFIRM_AMOUNT'; payload: WithdrawalAmounts & Pick<WithdrawalSelection, 'paypal'> }
  | { type: 'BACK_TO_DETAILS' }
  | { type: 'OUTCOME_UNKNOWN' }
  | { type: 'SHOW_SUMMARY'; payload: string };

export type WithdrawalAction =
  | { type: 'RESET_PAYMENT' | 'GO_TO_INIT_PARAMS' }
  | WithdrawalDetailsAction
  | WithdrawalMethodAction;
export type WithdrawalDispatch = Dispatch<WithdrawalAction>;

export type WithdrawalStepProps = { state: WithdrawalState; dispatch: WithdrawalDispatch };

export function reducer(state: WithdrawalState, action: WithdrawalAction): WithdrawalState {
  // The step names decide which actions have an effect, so both parts are read before either
  // changes.
  const { withdrawalDetails: details, methodStep: step } = state;
  switch (action.type) {
    case 'RESET_PAYMENT':
      // Also drops the loaded trading accounts and payment methods, which then have to be set
      // again.
      return initialState;
    case 'GO_TO_INIT_PARAMS':
      // Starts over, because the balances are uncertain after an unknown outcome.
      if (step?.name === 'confirm' && step.isOutcomeUnknown) return initialState;
      // Keeps the selected account, method and bank account, but discards everything entered in
      // the method's steps.
      return { withdrawalDetails: { ...details, withdrawalFlowStep: WithdrawalFlowStep.INIT }, methodStep: null };
    default: {
      // Both functions see each remaining action, since GO_TO_PAYMENT changes the flow step and
      // the method step in one dispatch.
      const nextDetails = withdrawalDetailsReducer(details, action);
      const nextStep = getNextWithdrawalMethodStep(
        step,
        action as WithdrawalMethodAction | { type: 'GO_TO_PAYMENT' },
        details,
      );
      // Returning the same object lets React skip the update when an action changed nothing, such
      // as DOCUMENT_UPLOADED during the details step.
      if (nextDetails === details && nextStep === step) return state;
      return { withdrawalDetails: nextDetails, methodStep: nextStep };
    }
  }
}

/** Returns the next step for an action. Ignores actions that don't belong to the current step. */
function getNextWithdrawalMethodStep(
  step: WithdrawalMethodStep | null,
  action: WithdrawalMethodAction | { type: 'GO_TO_PAYMENT' },
  { selectedPaymentMethod }: WithdrawalDetails,
): WithdrawalMethodStep | null {
  const method = selectedPaymentMethod && withdrawalMethods[selectedPaymentMethod.method];
  // Handled before the current step is looked at, so it works from any step, including null, and
  // starts with an empty choice.
  if (action.type === 'GO_TO_PAYMENT')
    return method?.checksOwnership ? { name: 'ownership' } : { name: 'details', choice: {} };

  switch (step?.name) {
    case 'ownership':
      if (action.type !== 'OWNERSHIP_CHECKED') return step;
      // A confirmed owner goes straight to the details. Otherwise a document has to be uploaded
      // first.
      return action.payload ? { name: 'details', choice: {} } : { name: 'upload' };
    case 'upload':
      return action.type === 'DOCUMENT_UPLOADED' ? { name: 'details', choice: {} } : step;
    case 'details':
      // Keeps the choice, so the selections are still there when the user returns from the
      // verification.
      if (action.type === 'SHOW_VERIFY_CARD') return { ...step, name: 'verify' };
      if (action.type === 'CONFIRM_AMOUNT') {
        const { amount, fee, paypal } = action.payload;
        // The account from the payload replaces the stored one, because only it contains a newly
        // typed PayPal address. For example, { amount: 100, fee: 2 } gives amounts with both
        // values, while the choice receives just the fee of 2.
        return { name: 'confirm', choice: { ...step.choice, fee, paypal }, amounts: { amount, fee } };
      }
      // Merges at the top level only: a payload with paypalAccounts leaves paypal untouched, but a
      // new paypal object replaces the old one completely.
      return action.type === 'SET_CHOICE' ? { ...step, choice: { ...step.choice, ...action.payload } } : step;
    case 'verify':
      // A payload with card profiles adds them and turns the banner on. Without a payload, as when
      // the user goes back, the choice stays the same apart from hasScanBanner, which becomes
      // false.
      if (action.type === 'SHOW_CARD_DETAILS')
        return {
          name: 'details',
          choice: { ...step.choice, ...action.payload, hasScanBanner: action.payload !== undefined },
        };
      // Choices are accepted here too, so data that finishes loading during the verification isn't
      // lost.
      return action.type === 'SET_CHOICE' ? { ...step, choice: { ...step.choice, ...action.payload } } : step;
    case 'confirm':
      // The amounts are dropped in both cases. Methods without keepsChoice also lose their
      // selections and loaded data.
      if (action.type === 'BACK_TO_DETAILS') return { name: 'details', choice: method?.keepsChoice ? step.choice : {} };
      // Stays on the confirmation, but makes a later GO_TO_INIT_PARAMS start over completely.
      if (action.type === 'OUTCOME_UNKNOWN') return { ...step, isOutcomeUnknown: true };
      if (action.type === 'SHOW_SUMMARY') {
        const { choice, amounts } = step;
        return { name: 'complete', choice, amounts, referenceId: action.payload };
      }
      return step;
    default:
      // Reached with no step or after completion. A completed withdrawal is left only through
      // GO_TO_PAYMENT, GO_TO_INIT_PARAMS or RESET_PAYMENT.
      return step;
  }
}

/** Returns the current withdrawal data. Throws if no account or method has been selected yet. */
export function getWithdrawalDraft({ withdrawalDetails: details, methodStep: step }: WithdrawalState): WithdrawalDraft {
  const { selectedPaymentMethod: method, selectedBankAccount: chosen } = details;
  const account = getLatestAccount(details.selectedAccount, details.tradingAccounts);
  if (!account || !method) throw new Error('No account or withdrawal method has been selected yet');
  // The ownership and upload steps have no choice, so the draft then consists of the initial
  // selections.
  const choice = step && 'choice' in step ? step.choice : {};
  // The placeholder for a new bank account isn't passed on as bankAccount, so its id of 0 can't be
  // mistaken for a real account.
  return { ...choice, account, method, ...(isExistingBankAccount(chosen) && { bankAccount: chosen }) };
}

/** Returns the withdrawal that the user is about to confirm or has confirmed. */
export function getWithdrawalRequest(state: WithdrawalState): WithdrawalRequest {
  const { methodStep: step } = state;
  // Only the confirm and complete steps carry amounts, so this throws in the earlier ones.
  if (!step || !('amounts' in step)) throw new Error('No withdrawal amount has been entered yet');
  return { ...getWithdrawalDraft(state), ...step.amounts };
}
