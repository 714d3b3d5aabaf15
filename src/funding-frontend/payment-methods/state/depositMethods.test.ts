/*
 * Checks the step order, the back button and the step flags of the deposit methods against one
 * table. For each row, a state is built directly at that step, without the actions that normally
 * lead there, and the functions of the deposit state are applied to it. The result is converted to
 * the same form as the row, so a failure shows the differing steps side by side. Two further tests
 * cover states that the table can't express: several payments in progress, and a flow step other
 * than the payment.
 */
import { type TransferMethod } from '../../core/accounts/TransferMethod';
import {
  type DepositState,
  getDepositLimitRefresh,
  hasReturnedFromPaymentPage,
  initialState,
  isCompleteStateDeposit,
  isLastStep,
  reducer,
} from './depositState';

/**
 * The flags are joined with spaces in the order last, complete, outside, limits. A row that lists
 * them in another order fails.
 */
type Step = [name: string, previousStep: string, flags: string];

/**
 * Expected steps for each method, the step that the back button opens, and these flags:
 *   last      the app's navigation bar has no back button
 *   complete  the portal shows only this step
 *   outside   the user has been on an external page
 *   limits    the deposit limit is refetched when the step begins
 */
const methods: { [method in TransferMethod]?: { slice?: keyof DepositState; steps: Step[] } } = {
  braintree: {
    slice: 'creditCardPayment',
    steps: [
      ['CC_INIT', 'selection', ''],
      ['CC_VERIFY_CARD', 'selection', 'limits'],
      ['CC_DEPOSIT_AMOUNT', 'selection', 'limits'],
      ['CC_CARD_DETAILS', 'CC_DEPOSIT_AMOUNT', 'limits'],
      ['CC_CONFIRM', 'CC_CARD_DETAILS', 'limits'],
      ['CC_COMPLETE', 'selection', 'last complete limits'],
    ],
  },
  payflow_ach: {
    slice: 'achPayment',
    steps: [
      ['ACH_INIT', 'selection', ''],
      ['ACH_UPLOAD_DOCUMENTS', 'selection', 'limits'],
      ['ACH_DEPOSIT_AMOUNT', 'selection', 'limits'],
      ['ACH_CONFIRM', 'ACH_DEPOSIT_AMOUNT', 'limits'],
      ['ACH_COMPLETE', 'selection', 'last complete limits'],
    ],
  },
  spreedly: {
    slice: 'spreedlyPayment',
    steps: [
      ['SPREEDLY_INIT', 'selection', ''],
      ['SPREEDLY_VERIFY', 'selection', 'limits'],
      ['SPREEDLY_CONFIRM', 'SPREEDLY_INIT', 'limits'],
      ['SPREEDLY_COMPLETE', 'selection', 'last complete limits'],
    ],
  },
  paypal: {
    slice: 'paypalPayment',
    steps: [
      ['PAYPAL_AMOUNT', 'selection', ''],
      ['PAYPAL_PROCESSING', 'selection', 'outside'],
      ['PAYPAL_COMPLETE', 'selection', 'last complete outside limits'],
    ],
  },
  credit_adjustment: {
    slice: 'gamePayment',
    steps: [
      ['GAME_INIT', 'selection', ''],
      ['GAME_CONFIRM', 'selection', ''],
      ['GAME_COMPLETE', 'selection', 'last limits'],
    ],
  },
  nuvei: {
    slice: 'nuveiPayment',
    steps: [
      ['NUVEI_INIT', 'selection', ''],
      ['NUVEI_CONFIRM', 'NUVEI_INIT', ''],
      ['NUVEI_COMPLETE', 'selection', 'complete limits'],
    ],
  },
  wire: {
    steps: [
      ['instructions', 'selection', 'last'],
      ['bank account confirmed', 'selection', 'last complete limits'],
    ],
  },
  check: { steps: [['instructions', 'selection', 'last']] },
  dbs_paynow: { steps: [['instructions', 'selection', '']] },
  dbs_fast: { steps: [['instructions', 'selection', '']] },
  dbs_bill_payment: { steps: [['instructions', 'selection', '']] },
};

/** Creates the deposit state for a method's step. */
const createStateAtStep = (method: string, slice: keyof DepositState | undefined, step: string): DepositState => ({
  ...initialState,
  depositDetails: {
    ...initialState.depositDetails,
    selectedPaymentMethod: { method } as never,
    depositFlowStep: 'PAYMENT',
    confirmBankAccountSelected: step === 'bank account confirmed',
  },
  ...(slice && { [slice]: { ...initialState[slice], currentStep: step } }),
});

/**
 * A refetch needs both a state that asks for it and a key that differs from the one before.
 * Comparing only `shouldRefetch` would also count steps at which the limit has already been
 * fetched.
 */
const isLimitRefreshed = (before: DepositState, current: DepositState) =>
  getDepositLimitRefresh(current).shouldRefetch &&
  getDepositLimitRefresh(current).refetchKey !== getDepositLimitRefresh(before).refetchKey;

test.each(Object.entries(methods))(
  'goes through the expected steps of a deposit with the payment method %s',
  (method, { slice, steps }) => {
    // Each step is compared with the row above it, and the first one with the initial state, so
    // the order of the rows matters. For PayPal, the key changes between `PAYPAL_PROCESSING` and
    // `PAYPAL_COMPLETE`, so only the last row has `limits`.
    let before = initialState;
    const actual = steps.map(([step]): Step => {
      const state = createStateAtStep(method, slice, step);
      const back = reducer(state, { type: 'GO_BACK' });
      const flags = {
        last: isLastStep(state),
        complete: isCompleteStateDeposit(state),
        outside: hasReturnedFromPaymentPage(state),
        limits: isLimitRefreshed(before, state),
      };
      // Has to come after the flags, because `isLimitRefreshed` still needs the state of the
      // previous row.
      before = state;
      // Undefined for methods without a slice, such as `wire`. Their rows therefore only pass if
      // going back leads to the selection.
      const stepBefore = slice && (back[slice] as { currentStep?: string }).currentStep;
      return [
        step,
        back.depositDetails.depositFlowStep === 'INIT' ? 'selection' : String(stepBefore),
        Object.entries(flags)
          .flatMap(([flag, isTrue]) => (isTrue ? [flag] : []))
          .join(' '),
      ];
    });
    expect(actual).toEqual(steps);
  },
);

// All four payments are at a step with a way back. `ACH_CONFIRM` and `SPREEDLY_CONFIRM` have
// theirs in `back`, which is checked for all payments first. `CC_CARD_DETAILS` and `NUVEI_CONFIRM`
// have theirs in `backAfterOthers`, so they follow, although the card comes first in
// `depositMethods`.
test('going back returns only one payment to its previous step if the deposit state contains several', () => {
  const { creditCardPayment, achPayment, spreedlyPayment, nuveiPayment } = initialState;
  const state: DepositState = {
    ...initialState,
    creditCardPayment: { ...creditCardPayment, currentStep: 'CC_CARD_DETAILS' },
    achPayment: { ...achPayment, currentStep: 'ACH_CONFIRM' },
    spreedlyPayment: { ...spreedlyPayment, currentStep: 'SPREEDLY_CONFIRM' },
    nuveiPayment: { ...nuveiPayment, currentStep: 'NUVEI_CONFIRM' },
  };
  // No payment method is selected in this state, so the steps in the slices don't cause a refetch
  // on their own.
  expect(isLimitRefreshed(initialState, state)).toBe(false);
  const changedSlices = [];
  for (let current = state; changedSlices.length < 4;) {
    const next = reducer(current, { type: 'GO_BACK' });
    // Compares by reference, so the reducer has to keep the object of each slice that it doesn't
    // change. A needless copy would be listed as a change.
    changedSlices.push(
      Object.keys(next).filter((slice) => next[slice as keyof DepositState] !== current[slice as never]),
    );
    current = next;
  }
  expect(changedSlices.flat()).toEqual(['achPayment', 'spreedlyPayment', 'creditCardPayment', 'nuveiPayment']);
});

// The same state counts as the last step while the flow is at `PAYMENT`, as the `wire` row in the
// table shows. Only the flow step differs here.
test('does not treat the selection of a bank account as the last step of a deposit', () => {
  const state = createStateAtStep('wire', undefined, 'instructions');
  const steps = ['INIT', 'CREATE_BANK_ACCOUNT'] as const;
  const states = steps.map((depositFlowStep) => ({
    ...state,
    depositDetails: { ...state.depositDetails, depositFlowStep },
  }));
  expect(states.map(isLastStep)).toEqual([false, false]);
});
