import { type PaymentOutcome } from '../core/pages/lastPaymentOutcome';
import { createDelayedLogout } from './createDelayedLogout';
import { createFlowPayments } from './useFlowPayments';

type Payments = ReturnType<typeof createFlowPayments>;

/** Adds a payment in the given state. Returns a function that removes it. */
const addPaymentInState = ({ flow }: Payments, state: PaymentOutcome | 'sending' | 'idle') =>
  flow.addPayment({
    isSending: () => state === 'sending',
    getOutcome: () => (state === 'sending' || state === 'idle' ? undefined : state),
  });

test.each<[string, (payments: Payments) => unknown, PaymentOutcome | undefined, boolean]>([
  ['a step that shows an unknown outcome', (payments) => addPaymentInState(payments, 'unknown'), 'unknown', true],
  ['a payment that is being sent', (payments) => addPaymentInState(payments, 'sending'), 'unknown', true],
  ['a step that was closed while sending', (payments) => addPaymentInState(payments, 'sending')(), 'unknown', false],
  [
    'a step that was closed before its receipt appeared',
    (payments) => addPaymentInState(payments, 'done')(),
    'done',
    false,
  ],
  ['a refused payment, which can be changed', (payments) => addPaymentInState(payments, 'refused'), 'refused', false],
  [
    'a receipt',
    (payments) => {
      addPaymentInState(payments, 'done')();
      payments.flow.addReceipt();
    },
    'done',
    true,
  ],
  [
    'a receipt that was closed',
    (payments) => {
      addPaymentInState(payments, 'done')();
      payments.flow.addReceipt()();
    },
    undefined,
    false,
  ],
  [
    'the step of the next payment',
    (payments) => {
      addPaymentInState(payments, 'refused')();
      addPaymentInState(payments, 'idle');
    },
    undefined,
    false,
  ],
])('for %s, returns "%s" as the outcome of the last payment', (_name, simulate, expectedOutcome, isOpen) => {
  const payments = createFlowPayments();
  simulate(payments);
  expect(payments.getLastOutcome()).toBe(expectedOutcome);
  expect(payments.hasOpenPayment()).toBe(isOpen);
});

test('logs the user out as soon as a payment in progress has been refused', () => {
  const payments = createFlowPayments();
  const logout = jest.fn();
  const session = createDelayedLogout(payments, logout);
  let isSending = true;
  payments.flow.addPayment({ isSending: () => isSending, getOutcome: () => (isSending ? undefined : 'refused') });
  session.logout('home');
  session.onSendingChange(true);
  expect(logout).not.toHaveBeenCalled();
  isSending = false;
  session.onSendingChange(false);
  expect(logout).toHaveBeenCalledTimes(1);
});

test('does not log the user out until the payment receipt is closed', () => {
  const payments = createFlowPayments();
  const logout = jest.fn();
  const session = createDelayedLogout(payments, logout);
  addPaymentInState(payments, 'done')();
  session.logout('home');
  const leaveReceipt = payments.flow.addReceipt();
  session.onSendingChange(false);
  expect(logout).not.toHaveBeenCalled();
  leaveReceipt();
  expect(logout).toHaveBeenCalledTimes(1);
});
