import { type TransferMethod } from '../../core/accounts/TransferMethod';
import { achChanges, AchStep, initialAchPayment } from './achPayment';
import { creditCardChanges, CreditCardStep, initialCreditCardPayment } from './creditCardPayment';
import {
  gameChanges,
  GameStep,
  initialGamePayment,
  initialNuveiPayment,
  initialPaypalPayment,
  nuveiChanges,
  NuveiStep,
  paypalChanges,
  PaypalStep,
} from './otherPayments';
import { type ActionOf, type Changes, createSliceReducer } from './slices';
import { initialSpreedlyPayment, spreedlyChanges, SpreedlyStep } from './spreedlyPayment';

type Steps = { currentStep: string };

/** What "back" changes, by the step that it leads from. */
type WaysBack<Slice extends Steps> = {
  readonly [step in Slice['currentStep']]?: (slice: Slice) => Partial<Slice> | undefined;
};

type PaymentInSteps<Name extends string, Slice extends Steps, Table extends Changes<Slice>> = {
  /** Its place in the state of the deposit. */
  slice: Name;
  initial: Slice;
  changes: Table;
  /** From any other step "back" leads to the choice of account and method. */
  back?: WaysBack<Slice>;
  /** As `back`, if no other payment has a step to go back. */
  backAfterOthers?: WaysBack<Slice>;
  lastStep: Slice['currentStep'];
  /** The bar of the app leads back from the last step, too. */
  hasWayBackAtEnd?: true;
  /** The last step keeps its place beside the choice of account and method. */
  endsInPlace?: true;
  /** What the customer may deposit is read at each step, and not only after the last one. */
  readsLimitsAtEachStep?: true;
  /** The customer pays at a page outside. From the second step on he is back from it. */
  isPaidOutside?: true;
};

const inSteps = <const Name extends string, Slice extends Steps, Table extends Changes<Slice>>(
  payment: PaymentInSteps<Name, Slice, Table>,
) => ({ ...payment, reducer: createSliceReducer(payment.initial, payment.changes) });

export type Instructions = {
  /** Its only page tells how to pay elsewhere, so it is the last one. */
  isPaidElsewhere: true;
  /** With the bank account confirmed nothing is left to choose. */
  endsWithBankAccount?: true;
};

/** The ways to deposit. One without a record has a single page, from which the bar leads back. */
export const depositMethods = {
  braintree: inSteps({
    slice: 'creditCardPayment',
    initial: initialCreditCardPayment,
    changes: creditCardChanges,
    back: {
      [CreditCardStep.CONFIRM]: () => ({ currentStep: CreditCardStep.CARD_DETAILS }),
      // Without an amount the card was verified at the beginning.
      [CreditCardStep.VERIFY_CARD]: ({ amount }) => (amount ? { currentStep: CreditCardStep.CARD_DETAILS } : undefined),
    },
    backAfterOthers: { [CreditCardStep.CARD_DETAILS]: () => ({ currentStep: CreditCardStep.DEPOSIT_AMOUNT }) },
    lastStep: CreditCardStep.COMPLETE,
    readsLimitsAtEachStep: true,
  }),
  payflow_ach: inSteps({
    slice: 'achPayment',
    initial: initialAchPayment,
    changes: achChanges,
    back: { [AchStep.CONFIRM]: () => ({ currentStep: AchStep.DEPOSIT_AMOUNT }) },
    lastStep: AchStep.COMPLETE,
    readsLimitsAtEachStep: true,
  }),
  spreedly: inSteps({
    slice: 'spreedlyPayment',
    initial: initialSpreedlyPayment,
    changes: spreedlyChanges,
    // The card is entered anew.
    back: { [SpreedlyStep.CONFIRM]: () => ({ currentStep: SpreedlyStep.INIT, cardDetails: null }) },
    lastStep: SpreedlyStep.COMPLETE,
    readsLimitsAtEachStep: true,
  }),
  paypal: inSteps({
    slice: 'paypalPayment',
    initial: initialPaypalPayment,
    changes: paypalChanges,
    lastStep: PaypalStep.COMPLETE,
    isPaidOutside: true,
  }),
  credit_adjustment: inSteps({
    slice: 'gamePayment',
    initial: initialGamePayment,
    changes: gameChanges,
    lastStep: GameStep.COMPLETE,
    endsInPlace: true,
  }),
  nuvei: inSteps({
    slice: 'nuveiPayment',
    initial: initialNuveiPayment,
    changes: nuveiChanges,
    backAfterOthers: { [NuveiStep.CONFIRM]: () => ({ currentStep: NuveiStep.INIT }) },
    lastStep: NuveiStep.COMPLETE,
    // Agreed so: the bar says "Cancel" to the end.
    hasWayBackAtEnd: true,
  }),
  wire: { isPaidElsewhere: true, endsWithBankAccount: true },
  check: { isPaidElsewhere: true },
} satisfies { [method in TransferMethod]?: { slice: string } | Instructions };

type Payment = Extract<(typeof depositMethods)[keyof typeof depositMethods], { slice: string }>;
export type Payments = { [Each in Payment as Each['slice']]: Each['initial'] };
export type PaymentAction = { [Each in Payment as Each['slice']]: ActionOf<Each['changes']> }[keyof Payments];
