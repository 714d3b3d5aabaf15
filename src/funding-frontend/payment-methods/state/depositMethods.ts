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

/** What "back" changes, by the step that it leads from. */
type BackTransitions<Slice extends SliceWithStep> = {
  readonly [step in Slice['currentStep']]?: (slice: Slice) => Partial<Slice> | undefined;
};

type MultiStepPayment<Name extends string, Slice extends SliceWithStep, Table extends SliceReducers<Slice>> = {
  /** Its place in the state of the deposit. */
  slice: Name;
  initial: Slice;
  changes: Table;
  /** From any other step "back" leads to the choice of account and method. */
  back?: BackTransitions<Slice>;
  /** As `back`, if no other payment has a step to go back. */
  backAfterOthers?: BackTransitions<Slice>;
  lastStep: Slice['currentStep'];
  /** The bar of the app leads back from the last step, too. */
  canGoBackFromLastStep?: true;
  /** The last step keeps its place beside the choice of account and method. */
  keepsSelectionAtLastStep?: true;
  /** What the customer may deposit is read at each step, and not only after the last one. */
  refreshesLimitsAtEachStep?: true;
  /** The customer pays at a page outside. From the second step on he is back from it. */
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
  /** Its only page tells how to pay elsewhere, so it is the last one. */
  hasOnlyInstructions: true;
  /** With the bank account confirmed nothing is left to choose. */
  isCompleteWithBankAccount?: true;
};

/** The ways to deposit. One without a record has a single page, from which the bar leads back. */
export const depositMethods = {
  braintree: defineMultiStepPayment({
    slice: 'creditCardPayment',
    initial: initialCreditCardPayment,
    changes: creditCardReducers,
    back: {
      [CreditCardStep.CONFIRM]: () => ({ currentStep: CreditCardStep.CARD_DETAILS }),
      // Without an amount the card was verified at the beginning.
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
    // The card is entered anew.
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
    // Agreed so: the bar says "Cancel" to the end.
    canGoBackFromLastStep: true,
  }),
  wire: { hasOnlyInstructions: true, isCompleteWithBankAccount: true },
  check: { hasOnlyInstructions: true },
} satisfies { [method in TransferMethod]?: { slice: string } | Instructions };

type Payment = Extract<(typeof depositMethods)[keyof typeof depositMethods], { slice: string }>;
export type PaymentSlices = { [Each in Payment as Each['slice']]: Each['initial'] };
export type PaymentAction = { [Each in Payment as Each['slice']]: SliceAction<Each['changes']> }[keyof PaymentSlices];
