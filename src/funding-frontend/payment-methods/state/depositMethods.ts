import { type TransferMethod } from '../../core/accounts/TransferMethod';
import { achReducers, AchStep, initialAchPayment } from './achPayment';
import { creditCardReducers, CreditCardStep, initialCreditCardPayment } from './creditCardPayment';
import {
  gameReducers,
  GameStep,
  initialGamePayment,
  initialNuveiPayment,
  initialPaypalPayment,
  nuveiReducers,
  NuveiStep,
  paypalReducers,
  PaypalStep,
} from './otherPayments';
import { createSliceReducer, type SliceAction, type SliceReducers } from './slices';
import { initialSpreedlyPayment, spreedlyReducers, SpreedlyStep } from './spreedlyPayment';

type SliceWithStep = { currentStep: string };

/** For each step, a function that returns the state changes for going back from it. */
type BackTransitions<Slice extends SliceWithStep> = {
  readonly [step in Slice['currentStep']]?: (slice: Slice) => Partial<Slice> | undefined;
};

type MultiStepPayment<Name extends string, Slice extends SliceWithStep, Table extends SliceReducers<Slice>> = {
  /** Key for the payment in the deposit state. */
  slice: Name;
  initial: Slice;
  changes: Table;
  /**
   * Changes for going back. From a step without an entry here or in `backAfterOthers`, the user returns to the selection
   * of account and payment method.
   */
  back?: BackTransitions<Slice>;
  /** Like `back`, but only checked after the `back` entries of all payments. */
  backAfterOthers?: BackTransitions<Slice>;
  lastStep: Slice['currentStep'];
  /** Whether the user can also go back from the last step in the app. */
  canGoBackFromLastStep?: true;
  /** Whether the selection of account and method stays visible next to the last step. */
  keepsSelectionAtLastStep?: true;
  /** Whether the deposit limit is refetched at each step instead of only after the last one. */
  refreshesLimitsAtEachStep?: true;
  /** Whether the user pays on an external page. Any step after the first means that the user has returned from it. */
  isPaidOnExternalPage?: true;
};

const defineMultiStepPayment = <
  const Name extends string,
  Slice extends SliceWithStep,
  Table extends SliceReducers<Slice>,
>(
  payment: MultiStepPayment<Name, Slice, Table>,
) => ({ ...payment, reducer: createSliceReducer(payment.initial, payment.changes) });

export type Instructions = {
  /** The payment method has a single page with payment instructions, which is therefore also its last page. */
  hasOnlyInstructions: true;
  /** Whether nothing is left to select once the bank account has been confirmed. */
  isCompleteWithBankAccount?: true;
};

/** Payment methods for deposits. Methods that aren't listed here have a single page with a back button. */
export const depositMethods = {
  braintree: defineMultiStepPayment({
    slice: 'creditCardPayment',
    initial: initialCreditCardPayment,
    changes: creditCardReducers,
    back: {
      [CreditCardStep.CONFIRM]: () => ({ currentStep: CreditCardStep.CARD_DETAILS }),
      // Without an amount, the card was verified at the beginning, so there are no card details to return to.
      [CreditCardStep.VERIFY_CARD]: ({ amount }) => (amount ? { currentStep: CreditCardStep.CARD_DETAILS } : undefined),
    },
    backAfterOthers: { [CreditCardStep.CARD_DETAILS]: () => ({ currentStep: CreditCardStep.DEPOSIT_AMOUNT }) },
    lastStep: CreditCardStep.COMPLETE,
    refreshesLimitsAtEachStep: true,
  }),
  payflow_ach: defineMultiStepPayment({
    slice: 'achPayment',
    initial: initialAchPayment,
    changes: achReducers,
    back: { [AchStep.CONFIRM]: () => ({ currentStep: AchStep.DEPOSIT_AMOUNT }) },
    lastStep: AchStep.COMPLETE,
    refreshesLimitsAtEachStep: true,
  }),
  spreedly: defineMultiStepPayment({
    slice: 'spreedlyPayment',
    initial: initialSpreedlyPayment,
    changes: spreedlyReducers,
    // Clears the card details, because the user has to enter the card again.
    back: { [SpreedlyStep.CONFIRM]: () => ({ currentStep: SpreedlyStep.INIT, cardDetails: null }) },
    lastStep: SpreedlyStep.COMPLETE,
    refreshesLimitsAtEachStep: true,
  }),
  paypal: defineMultiStepPayment({
    slice: 'paypalPayment',
    initial: initialPaypalPayment,
    changes: paypalReducers,
    lastStep: PaypalStep.COMPLETE,
    isPaidOnExternalPage: true,
  }),
  credit_adjustment: defineMultiStepPayment({
    slice: 'gamePayment',
    initial: initialGamePayment,
    changes: gameReducers,
    lastStep: GameStep.COMPLETE,
    keepsSelectionAtLastStep: true,
  }),
  nuvei: defineMultiStepPayment({
    slice: 'nuveiPayment',
    initial: initialNuveiPayment,
    changes: nuveiReducers,
    backAfterOthers: { [NuveiStep.CONFIRM]: () => ({ currentStep: NuveiStep.INIT }) },
    lastStep: NuveiStep.COMPLETE,
    // Intentional. The navigation bar shows "Cancel" even on the last step.
    canGoBackFromLastStep: true,
  }),
  wire: { hasOnlyInstructions: true, isCompleteWithBankAccount: true },
  check: { hasOnlyInstructions: true },
} satisfies { [method in TransferMethod]?: { slice: string } | Instructions };

type Payment = Extract<(typeof depositMethods)[keyof typeof depositMethods], { slice: string }>;
export type PaymentSlices = { [Each in Payment as Each['slice']]: Each['initial'] };
export type PaymentAction = { [Each in Payment as Each['slice']]: SliceAction<Each['changes']> }[keyof PaymentSlices];
