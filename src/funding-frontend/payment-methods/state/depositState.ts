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

/** Multi-step payments. The functions below check all of them, not only the selected payment method. */
const multiStepPayments = Object.values(depositMethods).flatMap((method) => ('slice' in method ? [method] : []));
const initialPayments = Object.fromEntries(
  multiStepPayments.map(({ slice, initial }) => [slice, initial]),
) as PaymentSlices;

/**
 * Deposit state as plain JSON. The page in the app's web view has a copy and receives the same actions, so names and
 * values, including typos, mustn't change.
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

/**
 * Goes back one step. The state contains several payments, and only the first one that can go back changes. If none of
 * them can, the user returns to the selection of account and payment method.
 */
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
 * Returns a key for the deposit's current page. In the one-step layout, the key doesn't depend on `depositFlowStep`,
 * because the selection stays next to the payment, and the form for a new bank account opens on top of it.
 */
export const getDepositPageKey = ({ depositDetails: details, ...slices }: DepositState, isOneStep = false) =>
  [
    isOneStep || details.depositFlowStep === DepositFlowStep.PAYMENT
      ? `${details.selectedPaymentMethod?.method} ${details.confirmBankAccountSelected}`
      : details.depositFlowStep,
    ...Object.values(slices).map(({ currentStep }) => currentStep),
  ].join();

/** Returns the payments that are at their last step. */
const getCompletedPayments = (state: DepositState) =>
  multiStepPayments.filter(({ slice, lastStep }) => state[slice].currentStep === lastStep);

/** Returns the selected payment method's entry in `depositMethods`, or undefined if there is none. */
function getSelectedMethodDefinition({ depositDetails }: DepositState) {
  const methods: { readonly [method in TransferMethod]?: Partial<Instructions> & { slice?: string } } = depositMethods;
  const method = depositDetails.selectedPaymentMethod?.method;
  return method && methods[method];
}

/** Whether only the deposit's last page is shown, without the selection of account and payment method next to it. */
export const isCompleteStateDeposit = (state: DepositState) =>
  getCompletedPayments(state).some(({ keepsSelectionAtLastStep }) => !keepsSelectionAtLastStep) ||
  (!!getSelectedMethodDefinition(state)?.isCompleteWithBankAccount && state.depositDetails.confirmBankAccountSelected);

/** Whether the app's navigation bar shows "Close" and no back button. */
export const isLastStep = (state: DepositState) =>
  state.depositDetails.depositFlowStep === DepositFlowStep.PAYMENT &&
  (!!getSelectedMethodDefinition(state)?.hasOnlyInstructions ||
    getCompletedPayments(state).some(({ canGoBackFromLastStep }) => !canGoBackFromLastStep));

/** Whether the user has returned from an external payment page. Nothing is left to select in that case. */
export const hasReturnedFromPaymentPage = (state: DepositState) =>
  multiStepPayments.some(
    ({ isPaidOnExternalPage, slice, initial }) =>
      isPaidOnExternalPage && state[slice].currentStep !== initial.currentStep,
  );

/** If `shouldRefetch` is true, the deposit limit has to be refetched whenever `refetchKey` changes. */
export function getDepositLimitRefresh(state: DepositState) {
  const refreshedPayments = multiStepPayments.filter(({ refreshesLimitsAtEachStep }) => refreshesLimitsAtEachStep);
  const isDone = isCompleteStateDeposit(state) || getCompletedPayments(state).length > 0;
  return {
    refetchKey: [...refreshedPayments.map(({ slice }) => state[slice].currentStep), isDone].join(),
    shouldRefetch:
      isDone || refreshedPayments.some(({ slice, initial }) => state[slice].currentStep === initial.currentStep),
  };
}
