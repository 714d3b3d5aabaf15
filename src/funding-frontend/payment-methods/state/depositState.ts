import { type Dispatch } from 'react';
import { type TransferMethod } from '../../core/accounts/TransferMethod';
import {
  type DepositDetailsAction,
  depositDetailsReducer,
  DepositFlowStep,
  initialDepositDetails,
} from './depositDetails';
import { depositMethods, type Instructions, type PaymentAction, type PaymentSlices } from './depositMethods';
import { type AnyAction } from './slices';

export const CommonActionTypes = {
  RESET: 'RESET',
  GO_BACK: 'GO_BACK',
  RESET_PAYMENT_METHOD_STATE: 'RESET_PAYMENT_METHOD_STATE',
} as const;

/** The methods with steps. Their rules hold for each payment, whatever method is chosen. */
const multiStepPayments = Object.values(depositMethods).flatMap((method) => ('slice' in method ? [method] : []));
const initialPayments = Object.fromEntries(
  multiStepPayments.map(({ slice, initial }) => [slice, initial]),
) as PaymentSlices;

/**
 * The whole deposit, as plain JSON. The page that the app shows in a web view keeps a copy of it and hears the same
 * actions, so names and values are shared with it, slips included.
 */
export const initialState = { depositDetails: initialDepositDetails, ...initialPayments };
export type DepositState = typeof initialState;

export type DepositAction =
  | { type: keyof typeof CommonActionTypes; payload?: undefined }
  | DepositDetailsAction
  | PaymentAction;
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
      return reduceSlices(state, action);
  }
}

function reduceSlices(state: DepositState, action: AnyAction): DepositState {
  const next: DepositState = {
    depositDetails: depositDetailsReducer(state.depositDetails, action),
    ...(Object.fromEntries(
      multiStepPayments.map((payment) => [payment.slice, payment.reducer(state[payment.slice] as never, action)]),
    ) as PaymentSlices),
  };
  const hasChanged = (Object.keys(next) as (keyof DepositState)[]).some((slice) => next[slice] !== state[slice]);
  return hasChanged ? next : state;
}

type AnyBackTransitions = { readonly [step: string]: ((slice: never) => object | undefined) | undefined };

/** One step back inside the payment that has one, else back to the choice of account and method. */
function goBack(state: DepositState): DepositState {
  for (const order of ['back', 'backAfterOthers'] as const)
    for (const payment of multiStepPayments) {
      const slice = state[payment.slice];
      const transitions: AnyBackTransitions = payment[order] ?? {};
      const change = transitions[slice.currentStep]?.(slice as never);
      if (change) return { ...state, [payment.slice]: { ...slice, ...change } };
    }
  return {
    ...initialPayments,
    depositDetails: {
      ...state.depositDetails,
      depositFlowStep: DepositFlowStep.INIT,
      confirmBankAccountSelected: false,
    },
  };
}

/**
 * Tells one page of the deposit from the next. With all in one step the choices stay beside the payment, and a new bank
 * account is added over them.
 */
export const getDepositPageKey = ({ depositDetails: details, ...slices }: DepositState, isOneStep = false) =>
  [
    isOneStep || details.depositFlowStep === DepositFlowStep.PAYMENT
      ? `${details.selectedPaymentMethod?.method} ${details.confirmBankAccountSelected}`
      : details.depositFlowStep,
    ...Object.values(slices).map(({ currentStep }) => currentStep),
  ].join();

/** The payments at their last step. */
const getCompletedPayments = (state: DepositState) =>
  multiStepPayments.filter(({ slice, lastStep }) => state[slice].currentStep === lastStep);

/** What is known of the chosen method, if it is paid elsewhere. */
function getSelectedMethodInstructions({ depositDetails }: DepositState) {
  const methods: { readonly [method in TransferMethod]?: Partial<Instructions> & { slice?: string } } = depositMethods;
  const method = depositDetails.selectedPaymentMethod?.method;
  return method && methods[method];
}

/** Whether the last page shows, with nothing left to choose beside it. */
export const isCompleteStateDeposit = (state: DepositState) =>
  getCompletedPayments(state).some(({ keepsSelectionAtLastStep }) => !keepsSelectionAtLastStep) ||
  (!!getSelectedMethodInstructions(state)?.isCompleteWithBankAccount &&
    state.depositDetails.confirmBankAccountSelected);

/** Whether the app's bar leads no further back. */
export const isLastStep = (state: DepositState) =>
  state.depositDetails.depositFlowStep === DepositFlowStep.PAYMENT &&
  (!!getSelectedMethodInstructions(state)?.hasOnlyInstructions ||
    getCompletedPayments(state).some(({ canGoBackFromLastStep }) => !canGoBackFromLastStep));

/** Whether the customer has been at a page outside to pay. Nothing is left to choose then. */
export const hasReturnedFromPaymentPage = (state: DepositState) =>
  multiStepPayments.some(
    ({ isPaidOnExternalPage, slice, initial }) =>
      isPaidOnExternalPage && state[slice].currentStep !== initial.currentStep,
  );

/** What the user may deposit is read whenever the moment changes, if it is due. */
export function getDepositLimitRefresh(state: DepositState) {
  const followed = multiStepPayments.filter(({ refreshesLimitsAtEachStep }) => refreshesLimitsAtEachStep);
  const isDone = isCompleteStateDeposit(state) || getCompletedPayments(state).length > 0;
  return {
    moment: [...followed.map(({ slice }) => state[slice].currentStep), isDone].join(),
    isDue: isDone || followed.some(({ slice, initial }) => state[slice].currentStep === initial.currentStep),
  };
}
