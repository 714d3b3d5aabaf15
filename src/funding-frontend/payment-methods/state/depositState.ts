import { type Dispatch } from 'react';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { type AchAction, achReducer, AchStep, initialAchPayment } from './achPayment';
import {
  type CreditCardAction,
  creditCardReducer,
  CreditCardStep,
  initialCreditCardPayment,
} from './creditCardPayment';
import {
  type DepositDetailsAction,
  depositDetailsReducer,
  DepositFlowStep,
  initialDepositDetails,
} from './depositDetails';
import {
  type GameAction,
  gameReducer,
  GameStep,
  initialGamePayment,
  initialNuveiPayment,
  initialPaypalPayment,
  type NuveiAction,
  nuveiReducer,
  NuveiStep,
  type PaypalAction,
  paypalReducer,
  PaypalStep,
} from './otherPayments';
import { type AnyAction } from './slices';
import { initialSpreedlyPayment, type SpreedlyAction, spreedlyReducer, SpreedlyStep } from './spreedlyPayment';

export const CommonActionTypes = {
  RESET: 'RESET',
  GO_BACK: 'GO_BACK',
  RESET_PAYMENT_METHOD_STATE: 'RESET_PAYMENT_METHOD_STATE',
} as const;

const initialPayments = {
  creditCardPayment: initialCreditCardPayment,
  achPayment: initialAchPayment,
  spreedlyPayment: initialSpreedlyPayment,
  paypalPayment: initialPaypalPayment,
  gamePayment: initialGamePayment,
  nuveiPayment: initialNuveiPayment,
};

/**
 * The whole deposit, as plain JSON. The page that the app shows in a web view keeps a copy of it and hears the same
 * actions, so names and values are shared with it, slips included.
 */
export const initialState = { depositDetails: initialDepositDetails, ...initialPayments };
export type DepositState = typeof initialState;

export type DepositAction =
  | { type: keyof typeof CommonActionTypes; payload?: undefined }
  | DepositDetailsAction
  | CreditCardAction
  | AchAction
  | SpreedlyAction
  | PaypalAction
  | GameAction
  | NuveiAction;
export type DepositDispatch = Dispatch<DepositAction>;

export function reducer(state: DepositState = initialState, action: DepositAction): DepositState {
  switch (action.type) {
    case 'RESET':
      return initialState;
    case 'GO_BACK':
      return goBack(state);
    case 'RESET_PAYMENT_METHOD_STATE':
      return { ...state, ...initialPayments };
    default:
      return combine(state, action);
  }
}

function combine(state: DepositState, action: AnyAction): DepositState {
  const next: DepositState = {
    depositDetails: depositDetailsReducer(state.depositDetails, action),
    creditCardPayment: creditCardReducer(state.creditCardPayment, action),
    achPayment: achReducer(state.achPayment, action),
    spreedlyPayment: spreedlyReducer(state.spreedlyPayment, action),
    paypalPayment: paypalReducer(state.paypalPayment, action),
    gamePayment: gameReducer(state.gamePayment, action),
    nuveiPayment: nuveiReducer(state.nuveiPayment, action),
  };
  const hasChanged = (Object.keys(next) as (keyof DepositState)[]).some((slice) => next[slice] !== state[slice]);
  return hasChanged ? next : state;
}

/** One step back inside the payment that has one, else back to the choice of account and method. */
function goBack(state: DepositState): DepositState {
  const { creditCardPayment: card, achPayment: ach, spreedlyPayment: spreedly, nuveiPayment: nuvei } = state;
  const cardTo = (currentStep: CreditCardStep) => ({ ...state, creditCardPayment: { ...card, currentStep } });
  if (card.currentStep === CreditCardStep.CONFIRM || (card.currentStep === CreditCardStep.VERIFY_CARD && card.amount))
    return cardTo(CreditCardStep.CARD_DETAILS);
  if (ach.currentStep === AchStep.CONFIRM)
    return { ...state, achPayment: { ...ach, currentStep: AchStep.DEPOSIT_AMOUNT } };
  if (spreedly.currentStep === SpreedlyStep.CONFIRM)
    return { ...state, spreedlyPayment: { ...spreedly, currentStep: SpreedlyStep.INIT, cardDetails: null } };
  if (card.currentStep === CreditCardStep.CARD_DETAILS) return cardTo(CreditCardStep.DEPOSIT_AMOUNT);
  if (nuvei.currentStep === NuveiStep.CONFIRM)
    return { ...state, nuveiPayment: { ...nuvei, currentStep: NuveiStep.INIT } };
  return {
    ...initialPayments,
    depositDetails: {
      ...state.depositDetails,
      depositFlowStep: DepositFlowStep.INIT,
      confirmBankAccountSelected: false,
    },
  };
}

/** Tells one page of the deposit from the next. */
export const pageOf = ({ depositDetails: details, ...payments }: DepositState) =>
  [
    details.depositFlowStep === DepositFlowStep.PAYMENT
      ? `${details.selectedPaymentMethod?.method} ${details.confirmBankAccountSelected}`
      : details.depositFlowStep,
    ...Object.values(payments).map(({ currentStep }) => currentStep),
  ].join();

/** Whether the last page shows. Virtual funds don't count: their page keeps its place. */
export const isCompleteStateDeposit = ({ depositDetails, ...payments }: DepositState) =>
  payments.nuveiPayment.currentStep === NuveiStep.COMPLETE ||
  payments.creditCardPayment.currentStep === CreditCardStep.COMPLETE ||
  payments.spreedlyPayment.currentStep === SpreedlyStep.COMPLETE ||
  payments.achPayment.currentStep === AchStep.COMPLETE ||
  payments.paypalPayment.currentStep === PaypalStep.COMPLETE ||
  (depositDetails.selectedPaymentMethod?.method === TransferMethod.Wire && depositDetails.confirmBankAccountSelected);

const paidElsewhere: readonly (string | undefined)[] = [TransferMethod.Wire, TransferMethod.Check];
const lastSteps: readonly string[] = [
  CreditCardStep.COMPLETE,
  AchStep.COMPLETE,
  SpreedlyStep.COMPLETE,
  PaypalStep.COMPLETE,
  GameStep.COMPLETE,
];

/** Whether the app's bar leads no further back. */
export const isLastStep = ({ depositDetails: details, ...payments }: DepositState) =>
  details.depositFlowStep === DepositFlowStep.PAYMENT &&
  (paidElsewhere.includes(details.selectedPaymentMethod?.method) ||
    Object.values(payments).some(({ currentStep }) => lastSteps.includes(currentStep)));

/** Whether the customer has been at a page outside to pay. Nothing is left to choose then. */
export const isBackFromOutside = ({ paypalPayment }: DepositState) =>
  paypalPayment.currentStep !== PaypalStep.DEPOSIT_AMOUNT;

const readsLimitsAt: readonly string[] = [
  CreditCardStep.INIT,
  CreditCardStep.COMPLETE,
  AchStep.INIT,
  AchStep.COMPLETE,
  SpreedlyStep.INIT,
];

/** What the user may deposit is read whenever the moment changes, if it is due. */
export function limitReading(state: DepositState) {
  const steps = [state.creditCardPayment, state.achPayment, state.spreedlyPayment].map((slice) => slice.currentStep);
  const isDone = isCompleteStateDeposit(state) || state.gamePayment.currentStep === GameStep.COMPLETE;
  return {
    moment: [...steps, isDone].join(),
    isDue: isDone || steps.some((step) => readsLimitsAt.includes(step)),
  };
}
